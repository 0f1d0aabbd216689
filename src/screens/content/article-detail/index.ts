export { ArticleDetailContainer as ArticleDetailScreen } from './ArticleDetailContainer';
