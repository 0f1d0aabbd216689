import { useState } from 'react';
import { fetchUserAffiliationData } from '@/api/endpoints/users';
import { withTimeout } from '@/api/with-timeout';
import { prefetchContentGroup } from '@/components/content/content-group/load-content-group';
import { useRequest } from '@/components/hooks/request';
import { useShare } from '@/components/hooks/use-share';
import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { alertErrorMessage } from '@/helpers/errors';
import { copyText } from '@/platform/clipboard';
import { ReferralView } from './ReferralView';
import { createReferralSections } from './referral-sections';

/** Milliseconds after which the screen opens without its banner. */
const BANNER_TIMEOUT = 5000;

export function ReferralController({ user }: { user: Partial<User> & { isLoggedIn?: boolean } }) {
  const navigator = useNavigator();
  const toast = useToast();
  const share = useShare();
  const { id, isLoggedIn = false } = user;
  const referralRequest = useRequest((scope) => fetchUserAffiliationData({ id }, scope), {
    query: id,
    enabled: isLoggedIn,
  });
  const banner = SystemSettingService.getContentGroupCode('screens.referral');
  const hasBanner = Boolean(banner.contentGroup);
  const bannerRequest = useRequest(
    () => withTimeout(BANNER_TIMEOUT, prefetchContentGroup(String(banner.contentGroup))),
    { enabled: hasBanner },
  );

  // When the screen opens, wait for the banner and the referral data. Otherwise, the banner would push the
  // rest of the page down. Without a banner, show the page immediately.
  const isLoading =
    hasBanner && (bannerRequest.status === 'loading' || (isLoggedIn && referralRequest.status === 'loading'));
  const [isOpening, setOpening] = useState(isLoading);
  if (isOpening && !isLoading) setOpening(false);
  if (isOpening) return <ReferralView status="loading" />;

  if (!isLoggedIn) {
    const attemptedPathAndParams = { routeName: 'Referral' };
    return (
      <ReferralView
        status="guest"
        banner={banner}
        onPressLogin={() => navigator.navigate('LoginRegisterModal', { attemptedPathAndParams })}
      />
    );
  }

  const membershipCode = user.membershipCode ?? '';
  const memberProps = {
    banner,
    code: membershipCode,
    async onCopy() {
      if (await copyText(membershipCode)) toast.show(t('screens.referral.shareCode.copySuccessMessage'));
      else alertErrorMessage(t('ui.alert.defaultError'));
    },
    onShare() {
      const subject = t('screens.referral.shareCode.shareSubject');
      const url = SystemSettingService.get('frontend.app_url', '');
      void share({
        message: t('screens.referral.shareCode.shareMessage', { code: membershipCode, url }),
        title: subject,
        subject,
      });
    },
  };
  if (referralRequest.status === 'failed') {
    return (
      <ReferralView
        status="failed"
        {...memberProps}
        failure={referralRequest.failure}
        onRetry={referralRequest.reload}
      />
    );
  }
  const enableSpendings =
    SystemSettingService.getThemeConfig('screens.referral.enableSpendings', true) !== false;
  return (
    <ReferralView
      status="ready"
      {...memberProps}
      sections={createReferralSections(referralRequest.data?.affiliationData, enableSpendings)}
      refreshing={referralRequest.refreshing}
      onRefresh={() => referralRequest.status === 'ready' && referralRequest.refresh()}
    />
  );
}
