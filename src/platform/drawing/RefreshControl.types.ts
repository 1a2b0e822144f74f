import type { ViewProps } from 'react-native';

/** What a scroll view takes as its `refreshControl`; it hands over its style and, in browsers, itself. */
export interface RefreshControlProps extends Pick<ViewProps, 'style' | 'children'> {
  isEnabled: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  /** What the browser's button says and how it is drawn. */
  label: string;
  color: string;
}
