import { useEffect } from 'react';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { useNavigator } from '@/core/navigator';
import { openTable } from './open-table';
import type { TableParams } from './table-link';

export function OpenTableController({ params }: { params: TableParams }) {
  const navigator = useNavigator();
  // Each link creates a new `params` object, so the effect runs again even for the same table.
  useEffect(() => openTable(params, navigator), [params, navigator]);
  return <OpenTableView />;
}
