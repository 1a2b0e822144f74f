export { Result, ResultPage, type ResultPageProps } from './ResultPage';
