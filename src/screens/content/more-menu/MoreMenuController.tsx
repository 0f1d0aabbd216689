import { fetchContentGroupByCode } from '@/api/endpoints/content';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { isNotFound } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { type MenuItem, MoreMenuView } from './MoreMenuView';

async function loadMenuItems(scope: RequestScope): Promise<MenuItem[]> {
  const { contentGroup } = await fetchContentGroupByCode({ code: 'mobile_menu_more' }, scope);
  return (contentGroup.contentGroupLines ?? []).flatMap((line) =>
    line?.linkTargetType === 'Page' && line.linkTargetId
      ? [{ id: line.linkTargetId, label: line.name ?? '' }]
      : [],
  );
}

export function MoreMenuController() {
  const navigator = useNavigator();
  const { status, data, failure, reload } = useRequest(loadMenuItems);

  if (status === 'loading') return <MoreMenuView status="loading" />;
  // Show an empty menu if the content group is missing, because not every brand has one.
  if (status === 'failed' && !isNotFound(failure))
    return <MoreMenuView status="failed" failure={failure} onRetry={reload} />;
  if (!data?.length) return <MoreMenuView status="empty" />;
  return (
    <MoreMenuView
      status="ready"
      dataSource={data}
      onPress={({ id }) => navigator.navigate('MoreMenuItem', { id })}
    />
  );
}
