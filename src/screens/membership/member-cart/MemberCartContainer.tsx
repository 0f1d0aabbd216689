import { useRouteParams } from '@/core/navigator';
import { useFollowSettings } from '@/core/store/follow';
import { MemberCartController } from './MemberCartController';

export function MemberCartContainer() {
  useFollowSettings();
  return <MemberCartController rank={useRouteParams<'MemberCheckoutHome'>().rank ?? {}} />;
}
