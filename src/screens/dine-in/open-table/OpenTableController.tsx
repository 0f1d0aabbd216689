import { useEffect } from 'react';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { useNavigator } from '@/core/navigator';
import { openTable } from './open-table';
import type { TableParams } from './table-link';

export function OpenTableController({ params }: { params: TableParams }) {
  const navigator = useNavigator();
  // A link that arrives while the screen is open brings new parameters, even if it names the same table.
  useEffect(() => openTable(params, navigator), [params, navigator]);
  return <OpenTableView />;
}
