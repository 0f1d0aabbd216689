/*
 * Hands the route's parameters to the controller as plain props.
 */
import { useRouteParams } from '@/core/navigator';
import { MaintenanceController } from './MaintenanceController';

export function MaintenanceContainer() {
  return <MaintenanceController {...useRouteParams<'Maintenance'>()} />;
}
