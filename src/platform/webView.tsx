import { ActivityIndicator, StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { openURL } from './links';
import type { WebPageProps } from './webView.types';

const PAGE = /^(https?|about):/i;

/** Pages stay in the view; a mail, a call or another application's link goes to the system. */
function shouldLoad({ url }: { url: string }): boolean {
  if (PAGE.test(url)) return true;
  openURL(url).catch(() => undefined);
  return false;
}

/** A page of the web inside a screen. */
export const WebPage = ({ url, title }: WebPageProps) => (
  <WebView
    accessibilityLabel={title}
    source={{ uri: url }}
    originWhitelist={['*']}
    startInLoadingState
    renderLoading={() => <ActivityIndicator size="large" color="#8F9AA3" style={StyleSheet.absoluteFill} />}
    onShouldStartLoadWithRequest={shouldLoad}
    style={styles.page}
  />
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'transparent' } });
