import { fetchMobileVersion } from '@/api/endpoints/reference-data';
import { logger } from '@/core/logger';
import type { AppVersionCheck as Reply } from '@/core/records';
import { links } from '@/platform/links';

const DAY = 24 * 60 * 60 * 1000;

/** In memory only: each launch may offer a new version once. */
let dismissedAt: number | null = null;

/** Whether this version of the application may still be used, and where to get the next one. */
export const AppVersionCheck = {
  Run: () => fetchMobileVersion(),

  AlertDismissTimeExpired: () => dismissedAt === null || Date.now() - dismissedAt >= DAY,

  SetAlertDismissTime() {
    dismissedAt = Date.now();
  },

  /** Opens the first of the links; tells whether there is one. */
  gotoLink(offered?: Reply['links']): boolean {
    const url = offered?.[0]?.link;
    if (!url) return false;
    const open = async () => {
      if (!(await links.canOpen(url))) logger.warn(`Can't handle url: ${url}`);
      else if (!(await links.open(url))) logger.warn(`An error occurred: ${url} does not open`);
    };
    void open();
    return true;
  },
};
