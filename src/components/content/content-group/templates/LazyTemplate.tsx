import { SilentFailure } from '@/components/feedback/failure-view';
import { useRequest } from '@/components/hooks/request';
import { useAppSelector } from '@/core/store';
import type { TemplateProps } from '../types';

const FOR_MEMBERS = ['MembershipCard', 'CouponList', 'ReservationList'];
const FOR_EVERYBODY = ['Text', 'StoreBrandLogoList'];

/** Whether this customer sees a template whose code is not part of the first page. */
export const isLazyTemplate = (template: TemplateProps['template'], isLoggedIn: boolean) =>
  FOR_EVERYBODY.includes(template ?? '') || (isLoggedIn && FOR_MEMBERS.includes(template ?? ''));

let templates: typeof import('./lazy-templates') | undefined;

export async function loadLazyTemplates() {
  templates ??= await import('./lazy-templates');
}

/** Renders a template that a new visitor seldom sees first, as soon as its code has loaded. */
export function LazyTemplate(props: TemplateProps) {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const { status, reload } = useRequest(loadLazyTemplates, {
    ready: !templates && isLazyTemplate(props.template, isLoggedIn),
  });
  if (templates) return templates.renderTemplate(props);
  return status === 'failed' ? <SilentFailure onRetry={reload} /> : null;
}
