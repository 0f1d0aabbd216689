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
  /** The HTML of the page's body. */
  html: Html;
  /** The page title, which screen readers announce. */
  title: string;
  /** Additional CSS, which overrides the default styles. */
  css?: string;
  /** The path of the web view options in the theme, such as "screens.page.webview". */
  optionsPath: string;
  /** Whether the page fills its parent and scrolls. Otherwise, it is as tall as its content. */
  fillsParent?: boolean;
  onOpenUrl: (url: string) => void;
}

/** Loads images over https even if their URL begins with http, because phones block http requests. */
const UPGRADE_INSECURE_REQUESTS =
  '<meta http-equiv="Content-Security-Policy" content="upgrade-insecure-requests">';

/** Omits the referrer, because some image hosts reject requests from other sites. */
const NO_REFERRER = '<meta name="referrer" content="no-referrer">';

/**
 * Renders HTML from the server in a sandboxed web view. Shows a spinner until the page reports its height.
 */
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
  // Use an http URL if the API URL uses http, as in development. An https page would block images that are
  // served over http.
  const usesHttps = !/^http:/i.test(getApiUrl());
  const siteUrl = getAppUrl(usesHttps ? 'https' : 'http');
  // Add a path, because links to the site's root would otherwise match this URL and load inside the web view.
  const baseUrl = `${siteUrl}page`;
  const onShouldStartLoad = usePageLinks(
    // Relative links resolve to URLs on this site. Pass on only their path, which the app can open.
    (url) => onOpenUrl(url.startsWith(siteUrl) ? url.slice(siteUrl.length - 1) : url),
    baseUrl,
  );
  const getThemeOption = createThemeConfigReader(optionsPath);
  const isMeasured = height > 1;

  const onMessage = ({ nativeEvent }: WebMessageEvent) => {
    const reportedHeight = Number(nativeEvent.data);
    if (reportedHeight > 0 && Number.isFinite(reportedHeight)) setHeight(reportedHeight);
  };
  // Include a doctype, because quirks mode would make the page at least as tall as the web view.
  const head = `<!doctype html><html lang="${Locale.currentLocale()}"><title>${escapeHtml(title)}</title>${NO_REFERRER}${usesHttps ? UPGRADE_INSECURE_REQUESTS : ''}`;
  const zoomCss = textZoom === 1 ? '' : `html { -webkit-text-size-adjust: ${Math.round(textZoom * 100)}%; }`;

  return (
    <View style={fillsParent ? styles.fill : isMeasured ? { height } : styles.loading}>
      <View style={isMeasured ? styles.fill : styles.hidden}>
        <CustomWebView
          source={{ html: head + getHtmlPage(html, [zoomCss, css].join('\n')), baseUrl }}
          title={title}
          injectedJavaScript={PAGE_SCRIPT}
          onMessage={onMessage}
          onShouldStartLoadWithRequest={onShouldStartLoad}
          webViewHtmlRerenderIntervalDelay={getThemeOption('htmlRerenderIntervalDelay')}
          enableYoutubeVideoOptimization={getThemeOption('enableYoutubeVideoOptimization', false)}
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
  loading: { height: 120 },
  // Hide the page with `opacity`, because it must still be laid out to report its height.
  hidden: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, opacity: 0 },
});
