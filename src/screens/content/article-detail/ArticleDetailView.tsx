/*
 * Renders the article screen for each status its props can carry. Loading, failed and empty go to
 * the shared status view, while a ready article becomes a scrolling page with an image carousel on
 * top. Below the carousel, title, date and content appear either together in one web page or as
 * native text followed by an HTML view.
 */
import { ScrollView, View } from 'react-native';
import { MeasuredPage } from '@/components/content/measured-page/MeasuredPage';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { Text } from '@/components/layout/text';
import Carousel from '@/components/lists/carousel';
import { HTMLView } from '@/components/media/html-view';
import { t } from '@/core/locale';
import type { Article } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { escapeHtml } from '@/helpers/html';
import { useWindow } from '@/platform/window';
import { ratioToDecimal } from '@/theme';
import styles from './styles';

export type ArticleDetailViewProps =
  | LoadingOrFailedProps
  | { status: 'empty' }
  | {
      status: 'ready';
      article: Article;
      ratio: string;
      isWebViewEnabled: boolean;
      onOpenUrl: (url: string) => void;
    };

export function ArticleDetailView(props: ArticleDetailViewProps) {
  if (props.status === 'ready') return <ArticlePage {...props} />;
  return <StatusView {...props} emptyTitle={t('screens.articleDetail.emptyScreen.title')} />;
}

function ArticlePage({
  article,
  ratio,
  isWebViewEnabled,
  onOpenUrl,
}: Extract<ArticleDetailViewProps, { status: 'ready' }>) {
  const { width, insets } = useWindow();
  const title = article.title ?? '';
  const date = formatDate(article.publishStartDate);
  // An image without a `mobileLarge` version adds nothing to the list, so three images of which
  // one lacks it give two slides.
  const images = (article.images ?? []).flatMap(({ versions }) => versions?.mobileLarge ?? []);
  // Title and date are plain text and must be escaped before they become part of the markup, so
  // that `A & B` turns into `A &amp; B`. The article's content is already HTML and is appended
  // unchanged.
  const headingHtml = `<h1 class="article-title">${escapeHtml(title)}</h1><div class="article-publish-date">${escapeHtml(date)}</div>`;

  // The carousel's height follows from the window width: at a ratio of 1:1, a width of 390 gives a
  // height of 390. The bottom inset is added as padding so that the last lines can scroll clear of
  // it.
  return (
    <ScrollView
      style={styles().screen}
      contentContainerStyle={[styles().content, { paddingBottom: insets.bottom }]}
    >
      <View style={{ width, height: width / ratioToDecimal(ratio) }}>
        <Carousel images={images} ratio={ratio} />
      </View>
      {isWebViewEnabled ? (
        <MeasuredPage
          html={headingHtml + (article.content ?? '')}
          title={title}
          optionsPath="screens.articleDetail.webview"
          onOpenUrl={onOpenUrl}
        />
      ) : (
        <View style={styles().body}>
          <Text role="heading" style={styles().title}>
            {title}
          </Text>
          <Text style={styles().date}>{date}</Text>
          <HTMLView html={article.content} />
        </View>
      )}
    </ScrollView>
  );
}
