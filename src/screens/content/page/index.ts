export { PageContainer as PageScreen } from './PageContainer';
