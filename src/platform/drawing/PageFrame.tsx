import type { PageFrameProps } from './PageFrame.types';

/** Around each page. Phones lead their screen readers by themselves. */
export const PageFrame = ({ children }: PageFrameProps) => children;
