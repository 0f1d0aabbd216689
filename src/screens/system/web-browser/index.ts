export { WebBrowserController as WebBrowserScreen } from './WebBrowserController';
