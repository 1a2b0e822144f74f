import { useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { watchFrameEntries } from '../presses/backButton.web';
import { openURL } from './links';
import { toSystemLink as toSystemLinkByDefault } from './webAddress';
import type { WebPageProps } from './webView.types';

/** Asks for a page by POST, as a form of the page would. */
function submitForm(url: string, form: string, target: string) {
  const element = document.createElement('form');
  Object.assign(element, { method: 'post', action: url, target, hidden: true });
  for (const [name, value] of new URLSearchParams(form)) {
    element.append(Object.assign(document.createElement('input'), { name, value }));
  }
  document.body.append(element);
  element.submit();
  element.remove();
}

const originOf = (address: string) => new URL(address, globalThis.location.href).origin;

/** A frame of the browser, which hands mail and call links to the system by itself. */
export function WebPage(props: WebPageProps) {
  const {
    url,
    form,
    title,
    onAddress,
    onLoadEnd,
    toSystemLink = toSystemLinkByDefault,
    tellingPages,
  } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const name = useId();
  const [isLoading, setIsLoading] = useState(true);
  // Until its form is sent, a frame shows an empty page, which loads, too.
  const isAsked = useRef(form === undefined);

  useEffect(() => {
    if (form === undefined) return;
    isAsked.current = true;
    submitForm(url, form, name);
  }, [url, form, name]);

  useEffect(() => {
    const origins = tellingPages?.map(originOf) ?? [];
    // Any window can send a message to this one.
    const hear = ({ source, origin, data }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || !origins.includes(origin)) return;
      if (typeof data?.address !== 'string') return;
      const link = toSystemLink(data.address);
      if (link === undefined) onAddress?.(data.address);
      else openURL(link).catch(() => undefined);
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [tellingPages, toSystemLink, onAddress]);

  useLayoutEffect(watchFrameEntries, []);

  const endLoad = () => {
    if (!isAsked.current) return;
    setIsLoading(false);
    onLoadEnd?.();
  };

  return (
    <View style={styles.page}>
      <iframe
        ref={frame}
        name={name}
        src={form === undefined ? url : undefined}
        title={title}
        onLoad={endLoad}
        style={{ flex: 1, border: 0 }}
      />
      {isLoading && <ActivityIndicator size="large" color="#8F9AA3" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
