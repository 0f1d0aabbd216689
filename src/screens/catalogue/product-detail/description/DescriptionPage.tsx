/*
 * Shows the product description in a web view that grows to the height of its contents, so the
 * surrounding page does the scrolling. The web view starts out hidden behind a loading view, and
 * its messages carry the height that then sizes the container and reveals it. Navigation away from
 * the description is handed to onOpenUrl.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { LoadingView } from '@/components/feedback/loading-views';
import CustomWebView, { type WebMessageEvent } from '@/components/media/custom-web-view';
import type { Html } from '@/core/records';
import { themeConfigAt } from '@/core/settings';
import { color } from '@/theme';
import { getHtmlPage } from '@/theme/html-page';
import { PAGE_SCRIPT } from './page-script';
import styles from './styles';

/**
 * A function, so that the theme colours are read on each render and not once when the module
 * loads.
 */
const pageStyles = () => `
html, body { margin: 0; padding: 0; color: ${color('card.content') ?? '#222222'}; }
body { padding-bottom: 20px; }
p, li, td { font-size: 14px; margin-bottom: 18px; }
ul, ol { padding-left: 1.5em; }
h1, h2, h3 {
  color: ${color('card.title') ?? '#222222'};
  font-size: 18px;
  line-height: 22px;
  margin-bottom: 10px;
}
h3 { font-size: 16px; }
body > :first-child { margin-top: 0; }
body > :last-child { margin-bottom: 0; }`;

/**
 * Doubles as the starting height and the threshold: a reported height of 1 or less leaves the
 * loading view in place.
 */
const UNKNOWN = 1;

const option = themeConfigAt('screens.productDetail.descriptions.webview');

interface DescriptionPageProps {
  details?: Html | null;
  onOpenUrl: (url: string) => void;
}

/** A description as a page of its own, as high as its contents. */
export function DescriptionPage({ details, onOpenUrl }: DescriptionPageProps) {
  const [reportedHeight, setReportedHeight] = useState(UNKNOWN);
  const isKnown = reportedHeight > UNKNOWN;

  const hear = ({ nativeEvent }: WebMessageEvent) => {
    const height = Number(nativeEvent.data);
    // Message data is text. Empty text converts to 0 and other words to NaN, so both are ignored
    // and the last good height stays.
    if (height > 0 && Number.isFinite(height)) setReportedHeight(height);
  };
  // Besides the document only the frames within it load in place.
  const request = ({ url, mainDocumentURL }: { url: string; mainDocumentURL?: string }) => {
    // The description itself loads as about:blank, and its frames name that as their main
    // document. Any other address is opened outside, and false cancels the load here.
    if ([url, mainDocumentURL].includes('about:blank')) return true;
    onOpenUrl(url);
    return false;
  };

  // The web view must be mounted even while hidden, because the height only arrives in a message
  // from the loaded page. Rendering it only once the height is known would leave the loading view
  // up forever.
  return (
    <View style={isKnown ? { height: reportedHeight } : styles().waiting}>
      <View style={[styles().page, !isKnown && styles().hidden]}>
        <CustomWebView
          // Without the type the page would be at least as high as its view.
          source={{ html: `<!doctype html>${getHtmlPage(details?.trim() ?? '', pageStyles())}` }}
          injectedJavaScript={PAGE_SCRIPT}
          onMessage={hear}
          onShouldStartLoadWithRequest={request}
          webViewHtmlRerenderIntervalDelay={option('htmlRerenderIntervalDelay')}
          enableYoutubeVideoOptimization={option('enableYoutubeVideoOptimization', false)}
          startInLoadingState={false}
          bounces={false}
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          showsVerticalScrollIndicator={false}
        />
      </View>
      {!isKnown && <LoadingView />}
    </View>
  );
}
