export { ResultPage, type ResultPageProps } from './ResultPage';
