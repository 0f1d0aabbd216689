export { ArticleFilterController as ArticleFilterHomeScreen } from './ArticleFilterController';
export { ArticleFilterProvider as ArticleFilterScreen } from './ArticleFilterProvider';
