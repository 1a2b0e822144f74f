export { EndRoom } from './endRoom';
export { Page, type PageProps } from './Page';
export { PageScroll, type PageScrollProps } from './PageScroll';
export { useRefreshControl } from './useRefreshControl';
