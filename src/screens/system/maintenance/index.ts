export { MaintenanceContainer as MaintenanceScreen } from './MaintenanceContainer';
