import { t } from '@/core/locale';
import type { Sku } from '@/core/records';
import type { DialogFields } from '@/core/routes';
import { formatPeriod } from '@/helpers/dates';
import { type Amount, compareAmounts, isAmount, subtractAmounts } from '@/helpers/decimal';
import { escapeHtml } from '@/helpers/html';
import { formatNumber } from '@/helpers/money';
import { PriceFormatService } from '@/services/price-format-service';
import { type RankCard, tierOf } from './rank-cards';

/** Absent for a sku that is paid with money. */
function pointsPriceOf(sku: Sku) {
  const points = tierOf(sku).trigger?.loyaltyPoints;
  return isAmount(points) ? points : undefined;
}

const moneyPriceOf = (sku: Sku) => PriceFormatService.f(sku.sellPrice, { code: sku.currencyCode });

const periodOf = (sku: Sku) => formatPeriod(tierOf(sku).reward?.extendPeriod) ?? '';

function priceOf(sku: Sku) {
  const points = pointsPriceOf(sku);
  if (points !== undefined) return t('screens.customerRanks.price.points', { points: formatNumber(points) });
  const isFree = isAmount(sku.sellPrice) && compareAmounts(sku.sellPrice, 0) === 0;
  return isFree ? t('screens.customerRanks.price.zero') : moneyPriceOf(sku);
}

/** The space without a width lets long prices break after the stroke. */
export const priceLineOf = ({ payload }: RankCard) => (payload ?? []).map(priceOf).join('/\u200b');

export const periodLineOf = ({ payload }: RankCard) =>
  (payload ?? []).map(periodOf).filter(Boolean).join('/');

const OPTIONS = 'screens.customerRanks.modalDialog.extendWithOptions';

function optionOf(sku: Sku, index: number, pointsAvailable: Amount) {
  const period = periodOf(sku);
  const numbered = { index: index + 1, period: escapeHtml(period) };
  const price = pointsPriceOf(sku);
  if (price === undefined) {
    const amount = moneyPriceOf(sku);
    return {
      html: t(`${OPTIONS}.html.pay`, { ...numbered, amount: escapeHtml(amount) }),
      button: { text: t(`${OPTIONS}.buttons.pay`, { amount, period }) },
    };
  }
  const points = formatNumber(price);
  const isShort = compareAmounts(pointsAvailable, price) < 0;
  const remaining = formatNumber(isShort ? pointsAvailable : subtractAmounts(pointsAvailable, price));
  return {
    html: t(`${OPTIONS}.html.usePoints.${isShort ? 'negative' : 'positive'}`, {
      ...numbered,
      points,
      remaining,
    }),
    button: { text: t(`${OPTIONS}.buttons.usePoints`, { points, period }), disabled: isShort },
  };
}

/** The dialog before a purchase: a confirmation, or one button for each way to extend. */
export function purchaseDialogOf(
  card: RankCard,
  pointsAvailable: Amount,
  onBuy: (sku: Sku) => void,
): DialogFields {
  const skus = card.payload ?? [];
  if (skus.length > 1) {
    const options = skus.map((sku, index) => ({ sku, ...optionOf(sku, index, pointsAvailable) }));
    return {
      title: t(`${OPTIONS}.title`),
      html: t(`${OPTIONS}.html.prefix`) + options.map(({ html }) => html).join(t(`${OPTIONS}.html.or`)),
      htmlTagsStylesOverride: { p: { textAlign: 'center', marginBottom: 0, padding: 0 } },
      buttons: options.map(({ sku, button }) => ({ ...button, onPress: () => onBuy(sku) })),
    };
  }
  const texts = `screens.customerRanks.modalDialog.${card.type === 'extend' ? 'extend' : 'upgrade'}` as const;
  return {
    title: t(`${texts}.title`),
    html: t(`${texts}.html`, { rank: escapeHtml(card.name) }),
    buttons: [
      { text: t(`${texts}.buttons.ok`), onPress: () => skus[0] && onBuy(skus[0]) },
      { text: t(`${texts}.buttons.dismiss`), outlined: true },
    ],
  };
}
