import { createRoot } from 'react-dom/client';
import { Kit } from './Kit';

const root = document.getElementById('root');
if (root) createRoot(root).render(<Kit />);
