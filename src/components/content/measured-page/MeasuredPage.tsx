import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getApiUrl } from '@/api/client';
import { LoadingView } from '@/components/feedback/loading-views';
import CustomWebView, { type WebMessageEvent } from '@/components/media/custom-web-view';
import { Locale } from '@/core/locale';
import type { Html } from '@/core/records';
import { createThemeConfigReader } from '@/core/settings';
import { escapeHtml } from '@/helpers/html';
import { getAppUrl } from '@/helpers/url';
import { useTextZoom } from '@/platform/web-view';
import '@/theme/html-fonts';
import { getHtmlPage } from '@/theme/html-page';
import { PAGE_SCRIPT } from './page-script';
import { usePageLinks } from './use-page-links';

export interface MeasuredPageProps {
  /** The body of the page. */
  html: Html;
  /** Names the page for screen readers. */
  title: string;
  /** CSS that overrides the page shell's. */
  css?: string;
  /** Where the theme keeps this page's web view options, such as "screens.page.webview". */
  optionsPath: string;
  /** Fills its parent and scrolls by itself. Otherwise it is as high as its content. */
  fillsParent?: boolean;
  onOpenUrl: (url: string) => void;
}

/** Makes the page ask by https for pictures whose URL begins with http, which phones refuse. */
const SECURE = '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">';

/** Picture hosts may refuse requests that name another site's page. */
const NO_REFERRER = '<meta name="referrer" content="no-referrer">';

/** The server's HTML in a sandboxed web view, behind a spinner until the page has reported its height. */
export function MeasuredPage({
  html,
  title,
  css,
  optionsPath,
  fillsParent = false,
  onOpenUrl,
}: MeasuredPageProps) {
  const [height, setHeight] = useState(0);
  const textZoom = useTextZoom();
  // In development the pictures come by http, and a page with a secure URL would refuse them.
  const isSecure = !/^http:/i.test(getApiUrl());
  const site = getAppUrl(isSecure ? 'https' : 'http');
  // Not the site's root, which a link in the page may name.
  const baseUrl = `${site}page`;
  const onRequest = usePageLinks(
    // Relative links are paths of the application.
    (url) => onOpenUrl(url.startsWith(site) ? url.slice(site.length - 1) : url),
    baseUrl,
  );
  const option = createThemeConfigReader(optionsPath);
  const isMeasured = height > 1;

  const onMessage = ({ nativeEvent }: WebMessageEvent) => {
    const reported = Number(nativeEvent.data);
    if (reported > 0 && Number.isFinite(reported)) setHeight(reported);
  };
  // Without the doctype the page would be at least as high as its view.
  const head = `<!doctype html><html lang="${Locale.currentLocale()}"><title>${escapeHtml(title)}</title>${NO_REFERRER}${isSecure ? SECURE : ''}`;
  const zoom = textZoom === 1 ? '' : `html { -webkit-text-size-adjust: ${Math.round(textZoom * 100)}%; }`;

  return (
    <View style={fillsParent ? styles.fill : isMeasured ? { height } : styles.waiting}>
      <View style={isMeasured ? styles.fill : styles.hidden}>
        <CustomWebView
          source={{ html: head + getHtmlPage(html, [zoom, css].join('\n')), baseUrl }}
          title={title}
          injectedJavaScript={PAGE_SCRIPT}
          onMessage={onMessage}
          onShouldStartLoadWithRequest={onRequest}
          webViewHtmlRerenderIntervalDelay={option('htmlRerenderIntervalDelay')}
          enableYoutubeVideoOptimization={option('enableYoutubeVideoOptimization', false)}
          startInLoadingState={false}
          bounces={false}
          scrollEnabled={fillsParent}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={fillsParent}
        />
      </View>
      {!isMeasured && <LoadingView />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  waiting: { height: 120 },
  // Laid out all the same, so that its height can be measured.
  hidden: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, opacity: 0 },
});
