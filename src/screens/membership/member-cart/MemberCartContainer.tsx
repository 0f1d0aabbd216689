import { useRouteParams } from '@/core/navigator';
import { MemberCartController } from './MemberCartController';

export function MemberCartContainer() {
  return <MemberCartController rank={useRouteParams<'MemberCheckoutHome'>().rank ?? {}} />;
}
