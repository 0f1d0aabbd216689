import { useSyncExternalStore } from 'react';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { useRequest } from '@/components/hooks/request';
import { useAppSelector } from '@/core/store';
import { createSignal } from '@/helpers/signal';
import type { TemplateProps } from '../types';

const FOR_MEMBERS = ['MembershipCard', 'CouponList', 'ReservationList'];
const FOR_EVERYBODY = ['Text', 'StoreBrandLogoList'];

/** Whether this customer sees a template whose code is not part of the first page. */
export const isLazyTemplate = (template: TemplateProps['template'], isLoggedIn: boolean) =>
  FOR_EVERYBODY.includes(template ?? '') || (isLoggedIn && FOR_MEMBERS.includes(template ?? ''));

let templates: typeof import('./lazy-templates') | undefined;
const hasLoaded = createSignal();

export async function loadLazyTemplates() {
  templates ??= await import('./lazy-templates');
  // Lines whose own attempt has failed render now too.
  hasLoaded.notify();
}

/** Renders a template that a new visitor seldom sees first, as soon as its code has loaded. */
export function LazyTemplate(props: TemplateProps) {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const loaded = useSyncExternalStore(hasLoaded.subscribe, () => templates);
  const { status, reload } = useRequest(loadLazyTemplates, {
    enabled: !loaded && isLazyTemplate(props.template, isLoggedIn),
  });
  if (loaded) return loaded.renderTemplate(props);
  if (status !== 'failed') return null;
  return props.renderFailure?.(undefined, reload) ?? <RetryOnReconnect onRetry={reload} />;
}
