export { PortalHost } from './PortalHost';
export { PortalView, type PortalViewProps } from './PortalView';
