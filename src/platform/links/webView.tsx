import { useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { openURL } from './links';
import { toSystemLink as toSystemLinkByDefault } from './webAddress';
import type { WebPageProps } from './webView.types';

const FORM_HEADERS = { 'Content-Type': 'application/x-www-form-urlencoded' };

/** A page of the web inside a screen. */
export function WebPage(props: WebPageProps) {
  const {
    url,
    form,
    title,
    onAddress,
    onLoadEnd,
    renderFailure,
    toSystemLink = toSystemLinkByDefault,
  } = props;
  /** The native view can't send a form again: another one does. */
  const [attempt, setAttempt] = useState(0);
  // Another object would load the page anew.
  const source = useMemo(
    () =>
      form === undefined ? { uri: url } : { uri: url, method: 'POST', headers: FORM_HEADERS, body: form },
    [url, form],
  );

  const shouldLoad = (request: { url: string }): boolean => {
    const link = toSystemLink(request.url);
    if (link === undefined) return true;
    openURL(link).catch(() => undefined);
    return false;
  };

  return (
    <WebView
      key={attempt}
      accessibilityLabel={title}
      source={source}
      originWhitelist={['*']}
      // A link that opens a new window does nothing on Android otherwise: a bank may ask there for its confirmation.
      setSupportMultipleWindows={false}
      // Whoever signs in next must not meet the bank's pages as the one before has left them.
      incognito
      startInLoadingState
      renderLoading={() => <ActivityIndicator size="large" color="#8F9AA3" style={StyleSheet.absoluteFill} />}
      renderError={() => <View style={styles.failure}>{renderFailure(() => setAttempt(attempt + 1))}</View>}
      onShouldStartLoadWithRequest={shouldLoad}
      onNavigationStateChange={(page) => onAddress?.(page.url)}
      onLoadEnd={onLoadEnd}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
  failure: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: '#FFFFFF' },
});
