import { useEffect } from 'react';
import { OpenTableView } from '@/components/stores/open-table-view/OpenTableView';
import { useNavigator } from '@/core/navigator';
import { openTable } from './open-table';
import type { TableParams } from './table-link';

export function OpenTableController({ params }: { params: TableParams }) {
  const navigator = useNavigator();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the screen opens the table that it was opened for, once
  useEffect(() => openTable(params, navigator), []);
  return <OpenTableView />;
}
