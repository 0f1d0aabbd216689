/*
 * Loads one article by ID and decides whether the view shows loading, failure, an empty screen or
 * the article. A fetched article takes precedence over the one handed in by the caller. Whichever
 * is in use also supplies the share text, and the share handler goes out through the route params
 * together with a flag that says whether sharing is possible.
 */
import { useEffect } from 'react';
import { fetchArticle } from '@/api/endpoints/content';
import { useRequest } from '@/components/hooks/request';
import { useShare } from '@/components/hooks/use-share';
import { isNotFound } from '@/core/api-error';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { useNavigator } from '@/core/navigator';
import type { Article } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { useLatest } from '@/platform/use-latest';
import { NavigatorService } from '@/services/linking/navigator-service';
import { ArticleDetailView } from './ArticleDetailView';

interface ArticleDetailControllerProps {
  id?: number | string;
  /** The article as it appeared in the article list. Shown only if the request fails. */
  fallbackArticle?: Article;
}

/**
 * Missing fields become empty strings, so an absent article still yields valid share content. The
 * message then just lacks its link.
 */
function getShareContent({ title, excerpt, canonicalHref }: Partial<Article> = {}) {
  const siteName = SystemSettingService.get('frontend.site_name', '');
  const subject = t('screens.articleDetail.share.subject', { storeName: siteName, title: title ?? '' });
  const text = t('screens.articleDetail.share.message', { storeName: siteName, excerpt: excerpt ?? '' });
  return { title: subject, subject, message: `${text} ${canonicalHref ?? ''}` };
}

export function ArticleDetailController({ id, fallbackArticle }: ArticleDetailControllerProps) {
  const navigator = useNavigator<'ArticleDetail'>();
  const share = useShare();
  // Without an ID nothing is fetched and the request succeeds with `undefined`, which leads to the
  // empty screen unless there is a fallback.
  const request = useRequest(
    async (scope) => (id ? (await fetchArticle({ id }, scope)).article : undefined),
    {
      query: String(id),
    },
  );
  const article = request.data ?? fallbackArticle;
  // A missing article does not count as a failure, so it ends on the empty screen, without a retry
  // button or an alert.
  const failure = isNotFound(request.failure) ? undefined : request.failure;

  // The ref lets `onShare` read the current article at press time. The effect below can then leave
  // the article out of its dependencies and set the params only when the ID or the flag changes.
  const shareRef = useLatest({ article, share });
  const enableShareButton = !!article?.canonicalHref;
  useEffect(() => {
    const onShare = () => shareRef.current.share(getShareContent(shareRef.current.article));
    // Always set `id`, because the page's URL needs it. The link may have used `articleId` or `article`
    // instead.
    navigator.setParams({ id, onShare, enableShareButton });
  }, [navigator, id, enableShareButton]);

  const hasFallbackArticle = fallbackArticle !== undefined;
  // With a fallback the page looks normal, so an alert has to report the failure. Without one, the
  // failed status below shows it.
  useEffect(() => {
    if (hasFallbackArticle) alertErrorMessage(failure);
  }, [failure, hasFallbackArticle]);

  function onOpenUrl(url: string) {
    NavigatorService.openURL(url).catch((error) => logger.warn('Could not open a link in an article', error));
  }

  if (request.status === 'loading') return <ArticleDetailView status="loading" />;
  if (!article && failure)
    return <ArticleDetailView status="failed" failure={failure} onRetry={request.reload} />;
  if (!article) return <ArticleDetailView status="empty" />;
  // A fallback article that has no `content` key gets the native layout, whatever the theme
  // setting says.
  return (
    <ArticleDetailView
      status="ready"
      article={article}
      ratio={SystemSettingService.getThemeConfig('ratioArticleDetail', '1:1')}
      isWebViewEnabled={
        'content' in article && SystemSettingService.getThemeConfig('ui.htmlContent.useWebView', true)
      }
      onOpenUrl={onOpenUrl}
    />
  );
}
