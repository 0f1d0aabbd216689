import { fetchContentGroupByCode } from '@/api/endpoints/content';
import type { RequestScope } from '@/api/scope';
import { useRequest } from '@/components/hooks/request';
import { isNotFound } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import { type MenuEntry, MoreMenuView } from './MoreMenuView';

async function loadEntries(scope: RequestScope): Promise<MenuEntry[]> {
  const { contentGroup } = await fetchContentGroupByCode({ code: 'mobile_menu_more' }, scope);
  return (contentGroup.contentGroupLines ?? []).flatMap((line) =>
    line?.linkTargetType === 'Page' && line.linkTargetId
      ? [{ id: line.linkTargetId, label: line.name ?? '' }]
      : [],
  );
}

export function MoreMenuController() {
  const navigator = useNavigator();
  const { status, data, failure, reload } = useRequest(loadEntries);

  if (status === 'loading') return <MoreMenuView status="loading" />;
  // A brand without this group has no entries.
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
