export { Loadable, type LoadableProps, LoadState, type LoadStateProps } from './Loadable';
