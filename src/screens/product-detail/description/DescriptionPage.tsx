import { useState } from 'react';
import { View } from 'react-native';
import { LoadingView } from '@/components/loading-views';
import type { Html } from '@/core/records';
import { WebView } from '@/platform/web-view';
import { color } from '@/theme';
import { getHtmlPage } from '@/theme/html-page';
import { PAGE_SCRIPT } from './page-script';
import styles from './styles';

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

const UNKNOWN = 1;

interface DescriptionPageProps {
  details?: Html | null;
  onOpenUrl: (url: string) => void;
}

/** A description as a page of its own, as high as its contents. */
export function DescriptionPage({ details, onOpenUrl }: DescriptionPageProps) {
  const [reportedHeight, setReportedHeight] = useState(UNKNOWN);
  const isKnown = reportedHeight > UNKNOWN;

  const hear = (message: string) => {
    const height = Number(message);
    if (height > 0 && Number.isFinite(height)) setReportedHeight(height);
  };
  // Besides the document only the frames within it load in place.
  const request = ({ url, mainUrl }: { url: string; mainUrl?: string }) => {
    if (url === 'about:blank' || mainUrl === 'about:blank') return true;
    onOpenUrl(url);
    return false;
  };

  return (
    <View style={isKnown ? { height: reportedHeight } : styles().waiting}>
      <View style={[styles().page, !isKnown && styles().hidden]}>
        <WebView
          source={{ html: getHtmlPage(details?.trim() ?? '', pageStyles()) }}
          script={PAGE_SCRIPT}
          onMessage={hear}
          onRequest={request}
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
