import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { type Amount, compareAmounts } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import { showDialog } from '@/helpers/show-dialog';
import { getTotalPrice } from '@/services/payment/order-status';
import { PriceFormatService } from '@/services/price-format-service';

/** A cart or an order. */
type PricedRecord = Pick<Order, 'priceDetails' | 'currencyCode'>;

const getTotalPoints = ({ priceDetails }: PricedRecord) => priceDetails?.totalLoyaltyPoints;

/** Returns whether an amount has changed. A missing amount counts as unchanged. */
const hasChanged = (previousAmount: Amount, currentAmount: Amount) =>
  Math.abs(compareAmounts(previousAmount, currentAmount)) > 0;

function formatTotal(record: PricedRecord) {
  const priceText = PriceFormatService.f(getTotalPrice(record), { code: record.currencyCode });
  if (!(compareAmounts(getTotalPoints(record), 0) > 0)) return priceText;
  const pointsText = t('screens.pointsHistory.pointUnit', {
    points: parseLoyaltyPoints(getTotalPoints(record)),
  });
  return compareAmounts(getTotalPrice(record), 0) === 0 ? pointsText : `${pointsText} + ${priceText}`;
}

/**
 * If the total has changed, shows a dialog with the previous and the current total, and waits until the
 * customer dismisses it.
 */
export async function showPriceChangeDialog(
  navigator: Pick<Navigator, 'navigate'>,
  previousRecord: PricedRecord,
  currentRecord: PricedRecord,
) {
  if (
    !hasChanged(getTotalPrice(previousRecord), getTotalPrice(currentRecord)) &&
    !hasChanged(getTotalPoints(previousRecord), getTotalPoints(currentRecord))
  )
    return;
  const keyPrefix = 'screens.checkout.modalDialog.totalChanged';
  await showDialog(
    {
      title: t(`${keyPrefix}.title`),
      html: t(`${keyPrefix}.html`, { before: formatTotal(previousRecord), now: formatTotal(currentRecord) }),
      buttons: [{ text: t(`${keyPrefix}.buttons.dismiss`), answer: 'continue' }],
    },
    navigator,
  );
}
