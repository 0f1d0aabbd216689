/*
 * Settles on one article ID, trying `articleId`, then `id`, then the passed article, which also
 * serves as fallback.
 */
import { useRouteParams } from '@/core/navigator';
import { ArticleDetailController } from './ArticleDetailController';

export function ArticleDetailContainer() {
  const { articleId, id, article } = useRouteParams<'ArticleDetail'>();
  return <ArticleDetailController id={articleId || id || article?.id} fallbackArticle={article} />;
}
