/*
 * Passes the route's parameters on to the controller, which opens the table.
 */
import { useRouteParams } from '@/core/navigator';
import { OpenTableController } from './OpenTableController';

export function OpenTableContainer() {
  return <OpenTableController params={useRouteParams<'OpenTableModal'>()} />;
}
