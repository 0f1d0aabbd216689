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
 * Returns whether the display mode allows the points to be shown. The mode names the amount that has to be
 * above zero. Unknown modes hide the points.
 */
function canShowPoints(mode: string | undefined, amounts: Record<string, Amount>) {
  if (!mode) return true;
  const name = camelCase(String(mode));
  return Object.hasOwn(amounts, name) && Number(amounts[name]) > 0;
}

function getPointsHtml(information: LoyaltyInformation, totalSpendingFromDate: string) {
  const { currentCustomerRank: rank, nextCustomerRank: nextRank } = information;
  const formatExpiryDate = (time?: Time | null) =>
    time ? formatDate(time) : t(`${KEY_PREFIX}.loyaltyPoints.rankExpiryDateFallback`, { defaultValue: '' });
  return t(
    [
      `${KEY_PREFIX}.loyaltyPoints.${camelCase(rank?.code || 'default')}.html`,
      `${KEY_PREFIX}.loyaltyPoints.default.html`,
    ],
    {
      currentCustomerRank: escapeHtml(rank?.name),
      currentCustomerRankExpiresAt: formatExpiryDate(information.currentCustomerRankExpiresAt),
      currentCustomerRankPoints: parseLoyaltyPoints(rank?.points),
      currentCustomerRankPointsAccumulated: parseLoyaltyPoints(
        information.currentCustomerRankPointsAccumulated,
      ),
      nextCustomerRank: escapeHtml(nextRank?.name),
      nextCustomerRankExpiresAt: formatExpiryDate(information.nextCustomerRankExpiresAt),
      nextCustomerRankPoints: parseLoyaltyPoints(nextRank?.points),
      nextCustomerRankPointsAccumulated: parseLoyaltyPoints(information.nextCustomerRankPointsAccumulated),
      nextCustomerRankPointsRequired: parseLoyaltyPoints(information.nextCustomerRankPointsRequired),
      totalLoyaltyPoints: parseLoyaltyPoints(information.totalLoyaltyPoints),
      totalSpendingFromDate,
    },
  );
}

/** Returns the optional rows of a member's header. Rows that the options hide are undefined. */
export function getHeaderContent(
  user: Pick<User, 'orderPriceInformation'>,
  information: LoyaltyInformation,
  options: AccountHeaderOptions,
  pointsExpiry?: PointsExpiryData | null,
) {
  const priceInformation = user.orderPriceInformation?.[0];
  const hasPoints = !SystemSettingService.getThemeConfig('hideLoyaltyPoints', false);
  const { points = hasPoints, pointsOnCard = hasPoints, spending = Boolean(priceInformation) } = options;
  const totalAmount = { hideWhenZeroTotalLoyaltyPoints: information.totalLoyaltyPoints };
  const fromDate = formatDate(priceInformation?.orderConfirmedAtGteq ?? serverNow());

  const showsExpiry =
    hasPoints && options.mostRecentPointsExpiry && Number(information.totalLoyaltyPoints) > 0;
  const showsPoints =
    points &&
    canShowPoints(options.pointsDisplayMode, {
      ...totalAmount,
      hideWhenZeroCurrentCustomerRankPoints: information.currentCustomerRank?.points,
      hideWhenZeroCurrentCustomerRankPointsAccumulated: information.currentCustomerRankPointsAccumulated,
      hideWhenZeroNextCustomerRankPointsAccumulated: information.nextCustomerRankPointsAccumulated,
      hideWhenZeroNextCustomerRankPointsRequired: information.nextCustomerRankPointsRequired,
    });
  return {
    showLoyaltyPoints: Boolean(pointsOnCard) && canShowPoints(options.pointsOnCardDisplayMode, totalAmount),
    expiryNote:
      showsExpiry && pointsExpiry?.points ? t(`${KEY_PREFIX}.pointsExpiryNote`, pointsExpiry) : undefined,
    pointsHtml: showsPoints ? getPointsHtml(information, fromDate) : undefined,
    spending: spending
      ? { amount: PriceFormatService.f(priceInformation?.confirmedOrderTotalPrice ?? 0), fromDate }
      : undefined,
  };
}
