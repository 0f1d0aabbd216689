export { ArticlesController as ArticlesScreen } from './ArticlesController';
