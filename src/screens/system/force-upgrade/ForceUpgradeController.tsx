import type { AppVersionCheck as VersionCheck } from '@/core/records';
import { AppVersionCheck } from '@/services/system/app-version-check';
import { ForceUpgradeView } from './ForceUpgradeView';

/** Shows an upgrade prompt instead of the app when the installed version is no longer supported. */
export function ForceUpgradeController({ appVersionCheck }: { appVersionCheck?: VersionCheck }) {
  const { description, links, appLink } = appVersionCheck ?? {};
  const upgradeLinks = [links?.[0]?.link, appLink].filter(Boolean).map((link) => ({ link }));
  return (
    <ForceUpgradeView
      description={description}
      onButtonPress={upgradeLinks.length ? () => AppVersionCheck.gotoLink(upgradeLinks) : undefined}
    />
  );
}
