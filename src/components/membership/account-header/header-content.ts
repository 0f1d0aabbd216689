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

const KEYS = 'screens.account.accountHeader';

/** A display mode names the amount that must be above zero; an unknown mode hides the points. */
function allows(mode: string | undefined, amounts: Record<string, Amount>) {
  if (!mode) return true;
  const name = camelCase(String(mode));
  return Object.hasOwn(amounts, name) && Number(amounts[name]) > 0;
}

function pointsHtml(information: LoyaltyInformation, totalSpendingFromDate: string) {
  const { currentCustomerRank: rank, nextCustomerRank: next } = information;
  const date = (time?: Time | null) =>
    time ? formatDate(time) : t(`${KEYS}.loyaltyPoints.rankExpiryDateFallback`, { defaultValue: '' });
  return t(
    [
      `${KEYS}.loyaltyPoints.${camelCase(rank?.code || 'default')}.html`,
      `${KEYS}.loyaltyPoints.default.html`,
    ],
    {
      currentCustomerRank: escapeHtml(rank?.name),
      currentCustomerRankExpiresAt: date(information.currentCustomerRankExpiresAt),
      currentCustomerRankPoints: parseLoyaltyPoints(rank?.points),
      currentCustomerRankPointsAccumulated: parseLoyaltyPoints(
        information.currentCustomerRankPointsAccumulated,
      ),
      nextCustomerRank: escapeHtml(next?.name),
      nextCustomerRankExpiresAt: date(information.nextCustomerRankExpiresAt),
      nextCustomerRankPoints: parseLoyaltyPoints(next?.points),
      nextCustomerRankPointsAccumulated: parseLoyaltyPoints(information.nextCustomerRankPointsAccumulated),
      nextCustomerRankPointsRequired: parseLoyaltyPoints(information.nextCustomerRankPointsRequired),
      totalLoyaltyPoints: parseLoyaltyPoints(information.totalLoyaltyPoints),
      totalSpendingFromDate,
    },
  );
}

/** The optional rows of a member's header; a row that the options hide is left undefined. */
export function headerContent(
  user: Pick<User, 'orderPriceInformation'>,
  information: LoyaltyInformation,
  options: AccountHeaderOptions,
  expiry?: PointsExpiryData | null,
) {
  const spent = user.orderPriceInformation?.[0];
  const hasPoints = !SystemSettingService.getThemeConfig('hideLoyaltyPoints', false);
  const { points = hasPoints, pointsOnCard = hasPoints, spending = Boolean(spent) } = options;
  const total = { hideWhenZeroTotalLoyaltyPoints: information.totalLoyaltyPoints };
  const fromDate = formatDate(spent?.orderConfirmedAtGteq ?? serverNow());

  const showsExpiry =
    hasPoints && options.mostRecentPointsExpiry && Number(information.totalLoyaltyPoints) > 0;
  const showsPoints =
    points &&
    allows(options.pointsDisplayMode, {
      ...total,
      hideWhenZeroCurrentCustomerRankPoints: information.currentCustomerRank?.points,
      hideWhenZeroCurrentCustomerRankPointsAccumulated: information.currentCustomerRankPointsAccumulated,
      hideWhenZeroNextCustomerRankPointsAccumulated: information.nextCustomerRankPointsAccumulated,
      hideWhenZeroNextCustomerRankPointsRequired: information.nextCustomerRankPointsRequired,
    });
  return {
    showLoyaltyPoints: Boolean(pointsOnCard) && allows(options.pointsOnCardDisplayMode, total),
    expiryNote: showsExpiry && expiry?.points ? t(`${KEYS}.pointsExpiryNote`, expiry) : undefined,
    pointsHtml: showsPoints ? pointsHtml(information, fromDate) : undefined,
    spending: spending
      ? { amount: PriceFormatService.f(spent?.confirmedOrderTotalPrice ?? 0), fromDate }
      : undefined,
  };
}
