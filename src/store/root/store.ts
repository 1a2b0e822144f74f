import { configureStore } from './configureStore';

/** The application's one store. */
export const store = configureStore();
