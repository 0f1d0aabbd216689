import type { AppVersionCheck as VersionCheck } from '@/core/records';
import { AppVersionCheck } from '@/services/system/app-version-check';
import { ForceUpgradeView } from './ForceUpgradeView';

/** Replaces the whole application when this version may no longer be used. */
export function ForceUpgradeController({ appVersionCheck }: { appVersionCheck?: VersionCheck }) {
  const { description, links, appLink } = appVersionCheck ?? {};
  const offered = [links?.[0]?.link, appLink].filter(Boolean).map((link) => ({ link }));
  return (
    <ForceUpgradeView
      description={description}
      onButtonPress={offered.length ? () => AppVersionCheck.gotoLink(offered) : undefined}
    />
  );
}
