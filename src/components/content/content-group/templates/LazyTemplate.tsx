import { useSyncExternalStore } from 'react';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { useRequest } from '@/components/hooks/request';
import { useAppSelector } from '@/core/store';
import { createSignal } from '@/platform/signal';
import type { TemplateProps } from '../types';

const LAZY_MEMBER_TEMPLATES = ['MembershipCard', 'CouponList', 'ReservationList'];
const LAZY_PUBLIC_TEMPLATES = ['Text', 'StoreBrandLogoList'];

/**
 * Returns whether the template's code has to be loaded on demand. Returns false for member templates if the
 * customer is a guest, because guests can't see them.
 */
export const isLazyTemplate = (template: TemplateProps['template'], isLoggedIn: boolean) =>
  LAZY_PUBLIC_TEMPLATES.includes(template ?? '') ||
  (isLoggedIn && LAZY_MEMBER_TEMPLATES.includes(template ?? ''));

let lazyTemplates: typeof import('./lazy-templates') | undefined;
const templatesLoadedSignal = createSignal();

export async function loadLazyTemplates() {
  lazyTemplates ??= await import('./lazy-templates');
  // Notify all mounted templates, so that a template renders even if its own attempt to load the code has
  // failed.
  templatesLoadedSignal.notify();
}

/** Renders a template whose code is loaded on demand, which keeps the initial bundle small. */
export function LazyTemplate(props: TemplateProps) {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  const loadedTemplates = useSyncExternalStore(templatesLoadedSignal.subscribe, () => lazyTemplates);
  const { status, reload } = useRequest(loadLazyTemplates, {
    enabled: !loadedTemplates && isLazyTemplate(props.template, isLoggedIn),
  });
  if (loadedTemplates) return loadedTemplates.renderTemplate(props);
  if (status !== 'failed') return null;
  return props.renderFailure?.(undefined, reload) ?? <RetryOnReconnect onRetry={reload} />;
}
