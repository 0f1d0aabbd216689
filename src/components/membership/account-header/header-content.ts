import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { LoyaltyInformation, Time, User } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { serverNow } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import type { Amount } from '@/helpers/decimal';
import { escapeHtml } from '@/helpers/html';
import { parseLoyaltyPoints } from '@/helpers/money';
import { PriceFormatService } from '@/services/price-format-service';
import type { PointsExpiryData } from '../points-expiry';

export interface AccountHeaderOptions {
  nextTierProgress?: boolean;
  mostRecentPointsExpiry?: boolean;
  points?: boolean;
  pointsDisplayMode?: string;
  spending?: boolean;
  infoPage?: boolean;
  membershipCardDisplayMode?: 'default' | 'statusBar';
  pointsOnCard?: boolean;
  pointsOnCardDisplayMode?: string;
  marginTop?: number | string;
  marginBottom?: number | string;
}

const KEY_PREFIX = 'screens.account.accountHeader';

/**
 * Returns whether to show the points in the given display mode. The name of a mode contains the amount that
 * the mode checks. For example, `hideWhenZeroTotalLoyaltyPoints` shows the points only if the total loyalty
 * points are above zero. Unknown modes always hide the points.
 */
function shouldShowPoints(mode: string | undefined, amountsByMode: Record<string, Amount>) {
  if (!mode) return true;
  const normalisedMode = camelCase(String(mode));
  return Object.hasOwn(amountsByMode, normalisedMode) && Number(amountsByMode[normalisedMode]) > 0;
}

function getPointsHtml(loyaltyInformation: LoyaltyInformation, totalSpendingFromDate: string) {
  const { currentCustomerRank: rank, nextCustomerRank: nextRank } = loyaltyInformation;
  const formatExpiryDate = (time?: Time | null) =>
    time ? formatDate(time) : t(`${KEY_PREFIX}.loyaltyPoints.rankExpiryDateFallback`, { defaultValue: '' });
  return t(
    [
      `${KEY_PREFIX}.loyaltyPoints.${camelCase(rank?.code || 'default')}.html`,
      `${KEY_PREFIX}.loyaltyPoints.default.html`,
    ],
    {
      currentCustomerRank: escapeHtml(rank?.name),
      currentCustomerRankExpiresAt: formatExpiryDate(loyaltyInformation.currentCustomerRankExpiresAt),
      currentCustomerRankPoints: parseLoyaltyPoints(rank?.points),
      currentCustomerRankPointsAccumulated: parseLoyaltyPoints(
        loyaltyInformation.currentCustomerRankPointsAccumulated,
      ),
      nextCustomerRank: escapeHtml(nextRank?.name),
      nextCustomerRankExpiresAt: formatExpiryDate(loyaltyInformation.nextCustomerRankExpiresAt),
      nextCustomerRankPoints: parseLoyaltyPoints(nextRank?.points),
      nextCustomerRankPointsAccumulated: parseLoyaltyPoints(
        loyaltyInformation.nextCustomerRankPointsAccumulated,
      ),
      nextCustomerRankPointsRequired: parseLoyaltyPoints(loyaltyInformation.nextCustomerRankPointsRequired),
      totalLoyaltyPoints: parseLoyaltyPoints(loyaltyInformation.totalLoyaltyPoints),
      totalSpendingFromDate,
    },
  );
}

/** Returns the content of a member's header. Rows that the options hide are undefined. */
export function getHeaderContent(
  user: Pick<User, 'orderPriceInformation'>,
  loyaltyInformation: LoyaltyInformation,
  options: AccountHeaderOptions,
  pointsExpiry?: PointsExpiryData | null,
) {
  const priceInformation = user.orderPriceInformation?.[0];
  const arePointsEnabled = !SystemSettingService.getThemeConfig('hideLoyaltyPoints', false);
  const {
    points = arePointsEnabled,
    pointsOnCard = arePointsEnabled,
    spending = Boolean(priceInformation),
  } = options;
  const balanceByMode = { hideWhenZeroTotalLoyaltyPoints: loyaltyInformation.totalLoyaltyPoints };
  const spendingFromDate = formatDate(priceInformation?.orderConfirmedAtGteq ?? serverNow());

  const isExpiryNoteVisible =
    arePointsEnabled && options.mostRecentPointsExpiry && Number(loyaltyInformation.totalLoyaltyPoints) > 0;
  const isPointsTextVisible =
    points &&
    shouldShowPoints(options.pointsDisplayMode, {
      ...balanceByMode,
      hideWhenZeroCurrentCustomerRankPoints: loyaltyInformation.currentCustomerRank?.points,
      hideWhenZeroCurrentCustomerRankPointsAccumulated:
        loyaltyInformation.currentCustomerRankPointsAccumulated,
      hideWhenZeroNextCustomerRankPointsAccumulated: loyaltyInformation.nextCustomerRankPointsAccumulated,
      hideWhenZeroNextCustomerRankPointsRequired: loyaltyInformation.nextCustomerRankPointsRequired,
    });
  return {
    showLoyaltyPoints:
      Boolean(pointsOnCard) && shouldShowPoints(options.pointsOnCardDisplayMode, balanceByMode),
    expiryNote:
      isExpiryNoteVisible && pointsExpiry?.points
        ? t(`${KEY_PREFIX}.pointsExpiryNote`, pointsExpiry)
        : undefined,
    pointsHtml: isPointsTextVisible ? getPointsHtml(loyaltyInformation, spendingFromDate) : undefined,
    spending: spending
      ? {
          amount: PriceFormatService.f(priceInformation?.confirmedOrderTotalPrice ?? 0),
          fromDate: spendingFromDate,
        }
      : undefined,
  };
}
