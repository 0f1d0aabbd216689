import { fetchMobileVersion } from '@/api/endpoints/reference-data';
import { logger } from '@/core/logger';
import type { AppVersionCheck as AppVersionResponse } from '@/core/records';
import { links } from '@/platform/links';

const ONE_DAY = 24 * 60 * 60 * 1000;

/**
 * When the customer last dismissed the update alert. Kept in memory only, so that the alert can appear again
 * after every launch.
 */
let alertDismissedAt: number | null = null;

/** The version check and helpers for the update alert. */
export const AppVersionCheck = {
  Run: () => fetchMobileVersion(),

  AlertDismissTimeExpired: () => alertDismissedAt === null || Date.now() - alertDismissedAt >= ONE_DAY,

  SetAlertDismissTime() {
    alertDismissedAt = Date.now();
  },

  /** Opens the first upgrade link. Returns false if there is none. */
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
