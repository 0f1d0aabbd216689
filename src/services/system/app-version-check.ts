import { fetchMobileVersion } from '@/api/endpoints/reference-data';
import { logger } from '@/core/logger';
import type { AppVersionCheck as AppVersionResponse } from '@/core/records';
import { links } from '@/platform/links';

const ONE_DAY = 24 * 60 * 60 * 1000;

/**
 * When the customer last dismissed the update alert. Kept in memory only, so every launch can show the alert
 * again.
 */
let dismissedAt: number | null = null;

/** Checks whether this version of the app is still supported, and opens the link to the update. */
export const AppVersionCheck = {
  Run: () => fetchMobileVersion(),

  AlertDismissTimeExpired: () => dismissedAt === null || Date.now() - dismissedAt >= ONE_DAY,

  SetAlertDismissTime() {
    dismissedAt = Date.now();
  },

  /** Opens the first link. Returns whether there is one. */
  gotoLink(upgradeLinks?: AppVersionResponse['links']): boolean {
    const url = upgradeLinks?.[0]?.link;
    if (!url) return false;
    const openLink = async () => {
      if (!(await links.canOpen(url))) logger.warn(`Can't handle url: ${url}`);
      else if (!(await links.open(url))) logger.warn(`An error occurred: ${url} does not open`);
    };
    void openLink();
    return true;
  },
};
