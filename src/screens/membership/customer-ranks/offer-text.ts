import { t } from '@/core/locale';
import type { Sku } from '@/core/records';
import type { DialogOptions } from '@/core/routes';
import { formatPeriod } from '@/helpers/dates';
import { type Amount, compareAmounts, isAmount, subtractAmounts } from '@/helpers/decimal';
import { escapeHtml } from '@/helpers/html';
import { formatNumber } from '@/helpers/money';
import { PriceFormatService } from '@/services/price-format-service';
import { getTierLogic, type RankCard } from './rank-cards';

/** Returns the price in points, or `undefined` if the SKU is paid for with money. */
function getPointsPrice(sku: Sku) {
  const points = getTierLogic(sku).trigger?.loyaltyPoints;
  return isAmount(points) ? points : undefined;
}

const formatMoneyPrice = (sku: Sku) => PriceFormatService.f(sku.sellPrice, { code: sku.currencyCode });

const formatExtensionPeriod = (sku: Sku) => formatPeriod(getTierLogic(sku).reward?.extendPeriod) ?? '';

function formatPrice(sku: Sku) {
  const points = getPointsPrice(sku);
  if (points !== undefined) return t('screens.customerRanks.price.points', { points: formatNumber(points) });
  const isFree = isAmount(sku.sellPrice) && compareAmounts(sku.sellPrice, 0) === 0;
  return isFree ? t('screens.customerRanks.price.zero') : formatMoneyPrice(sku);
}

/**
 * Formats the prices on a rank card, separated by slashes. The zero-width space allows a line break after
 * each slash.
 */
export const formatPriceLine = ({ payload }: RankCard) => (payload ?? []).map(formatPrice).join('/\u200b');

export const formatPeriodLine = ({ payload }: RankCard) =>
  (payload ?? []).map(formatExtensionPeriod).filter(Boolean).join('/');

const KEY_PREFIX = 'screens.customerRanks.modalDialog.extendWithOptions';

function createPurchaseOption(sku: Sku, index: number, pointsAvailable: Amount) {
  const period = formatExtensionPeriod(sku);
  const textValues = { index: index + 1, period: escapeHtml(period) };
  const pointsPrice = getPointsPrice(sku);
  if (pointsPrice === undefined) {
    const formattedPrice = formatMoneyPrice(sku);
    return {
      html: t(`${KEY_PREFIX}.html.pay`, { ...textValues, amount: escapeHtml(formattedPrice) }),
      button: { text: t(`${KEY_PREFIX}.buttons.pay`, { amount: formattedPrice, period }) },
    };
  }
  const formattedPoints = formatNumber(pointsPrice);
  const hasTooFewPoints = compareAmounts(pointsAvailable, pointsPrice) < 0;
  const remainingPoints = formatNumber(
    hasTooFewPoints ? pointsAvailable : subtractAmounts(pointsAvailable, pointsPrice),
  );
  return {
    html: t(`${KEY_PREFIX}.html.usePoints.${hasTooFewPoints ? 'negative' : 'positive'}`, {
      ...textValues,
      points: formattedPoints,
      remaining: remainingPoints,
    }),
    button: {
      text: t(`${KEY_PREFIX}.buttons.usePoints`, { points: formattedPoints, period }),
      disabled: hasTooFewPoints,
    },
  };
}

/**
 * Creates the dialog in which the customer confirms the purchase. If the rank card has several SKUs, the
 * dialog has a button for each SKU.
 */
export function createPurchaseDialog(
  card: RankCard,
  pointsAvailable: Amount,
  onBuy: (sku: Sku) => void,
): DialogOptions {
  const skus = card.payload ?? [];
  if (skus.length > 1) {
    const options = skus.map((sku, index) => ({ sku, ...createPurchaseOption(sku, index, pointsAvailable) }));
    return {
      title: t(`${KEY_PREFIX}.title`),
      html: t(`${KEY_PREFIX}.html.prefix`) + options.map(({ html }) => html).join(t(`${KEY_PREFIX}.html.or`)),
      htmlTagsStylesOverride: { p: { textAlign: 'center', marginBottom: 0, padding: 0 } },
      buttons: options.map(({ sku, button }) => ({ ...button, onPress: () => onBuy(sku) })),
    };
  }
  const keyPrefix =
    `screens.customerRanks.modalDialog.${card.type === 'extend' ? 'extend' : 'upgrade'}` as const;
  return {
    title: t(`${keyPrefix}.title`),
    html: t(`${keyPrefix}.html`, { rank: escapeHtml(card.name) }),
    buttons: [
      { text: t(`${keyPrefix}.buttons.ok`), onPress: () => skus[0] && onBuy(skus[0]) },
      { text: t(`${keyPrefix}.buttons.dismiss`), outlined: true },
    ],
  };
}
