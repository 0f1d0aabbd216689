import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingView } from '@/components/feedback/loading-views';
import CustomWebView, { type WebMessageEvent } from '@/components/media/custom-web-view';
import { Locale } from '@/core/locale';
import type { Html } from '@/core/records';
import { themeConfigAt } from '@/core/settings';
import { escapeHtml } from '@/helpers/html';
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
  fills?: boolean;
  onOpenUrl: (url: string) => void;
}

/** The server's HTML in a sandboxed web view, behind a spinner until the page has reported its height. */
export function MeasuredPage({ html, title, css, optionsPath, fills = false, onOpenUrl }: MeasuredPageProps) {
  const [height, setHeight] = useState(0);
  const onRequest = usePageLinks(onOpenUrl);
  const option = themeConfigAt(optionsPath);
  const isMeasured = height > 1;

  const onMessage = ({ nativeEvent }: WebMessageEvent) => {
    const reported = Number(nativeEvent.data);
    if (reported > 0 && Number.isFinite(reported)) setHeight(reported);
  };
  // Without the doctype the page would be at least as high as its view.
  const head = `<!doctype html><html lang="${Locale.currentLocale()}"><title>${escapeHtml(title)}</title>`;

  return (
    <View style={fills ? styles.fill : isMeasured ? { height } : styles.waiting}>
      <View style={isMeasured ? styles.fill : styles.hidden}>
        <CustomWebView
          source={{ html: head + getHtmlPage(html, css) }}
          title={title}
          injectedJavaScript={PAGE_SCRIPT}
          onMessage={onMessage}
          onShouldStartLoadWithRequest={onRequest}
          webViewHtmlRerenderIntervalDelay={option('htmlRerenderIntervalDelay')}
          enableYoutubeVideoOptimization={option('enableYoutubeVideoOptimization', false)}
          startInLoadingState={false}
          bounces={false}
          scrollEnabled={fills}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={fills}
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
