import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { Order } from '@/core/records';
import { type Amount, compareAmounts } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import { showDialog } from '@/helpers/show-dialog';
import { getTotal } from '@/services/payment/order-status';
import { PriceFormatService } from '@/services/price-format-service';

/** A cart or an order. */
type Priced = Pick<Order, 'priceDetails' | 'currencyCode'>;

const pointsOf = ({ priceDetails }: Priced) => priceDetails?.totalLoyaltyPoints;

/** A missing amount tells nothing. */
const differ = (one: Amount, other: Amount) => Math.abs(compareAmounts(one, other)) > 0;

function totalText(record: Priced) {
  const price = PriceFormatService.f(getTotal(record), { code: record.currencyCode });
  if (!(compareAmounts(pointsOf(record), 0) > 0)) return price;
  const points = t('screens.pointsHistory.pointUnit', { points: parseLoyaltyPoints(pointsOf(record)) });
  return compareAmounts(getTotal(record), 0) === 0 ? points : `${points} + ${price}`;
}

/** Tells the customer when the total is no longer the one that the screen has shown, and waits until it is read. */
export async function showPriceChangeDialog(
  navigator: Pick<Navigator, 'navigate'>,
  shown: Priced,
  now: Priced,
) {
  if (!differ(getTotal(shown), getTotal(now)) && !differ(pointsOf(shown), pointsOf(now))) return;
  const key = 'screens.checkout.modalDialog.totalChanged';
  await showDialog(
    {
      title: t(`${key}.title`),
      html: t(`${key}.html`, { before: totalText(shown), now: totalText(now) }),
      buttons: [{ text: t(`${key}.buttons.dismiss`), answer: 'continue' }],
    },
    navigator,
  );
}
