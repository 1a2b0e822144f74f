import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebPageProps } from './webView.types';

/** A frame of the browser, which hands mail and call links to the system by itself. */
export function WebPage({ url, title }: WebPageProps) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <View style={styles.page}>
      <iframe src={url} title={title} onLoad={() => setIsLoading(false)} style={{ flex: 1, border: 0 }} />
      {isLoading && <ActivityIndicator size="large" color="#8F9AA3" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
