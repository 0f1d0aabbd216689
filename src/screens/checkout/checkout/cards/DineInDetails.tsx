/*
 * Shows the details of a dine-in cart: a thank-you message or a QR code, then the store with the
 * table, the time of the order, and an empty state if there is nothing in the cart. The thank-you
 * card takes precedence over the QR code, so the two never appear together. `DineInDetails` works
 * out the table label once and shares it with `CashierQrCode`, and an empty label hides the table
 * in both places.
 */
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { Text } from '@/components/layout/text';
import { QrCode } from '@/components/media/qr-code';
import { OrderNumber } from '@/components/orders/OrderNumber';
import { StoreAddress } from '@/components/stores/store-address';
import { t } from '@/core/locale';
import type { Cart, Store } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { formatAddress } from '@/helpers/address';
import { formatDate } from '@/helpers/dates';
import { getCustomerOrderNo, getTableLabel } from '@/helpers/order-labels';
import { checkoutStyles as styles } from '../styles';
import { Card } from './Card';

export interface DineInProps {
  cart: Cart;
  dineInStore?: Store;
  /**
   * Has an effect only while `showDineInThankyouMessage` is false.
   */
  enableDineInQrCodeCheckout: boolean;
  showDineInThankyouMessage: boolean;
  onDineInShopNow: () => void;
}

const KEY_PREFIX = 'screens.checkout.dineInDetails';

/**
 * The QR code contains `cart/` and the cart's id, so a cart with the id `c` gives `cart/c`.
 * Whatever scans it has to expect this form. The colors are fixed instead of taken from the theme,
 * because scanners need dark modules on a light background, also in a dark theme. Without a
 * reference number, the order number and its label are left out.
 */
function CashierQrCode({ cart, table }: { cart: Cart; table: string }) {
  return (
    <Card>
      {table ? (
        <Text style={styles().tableName}>{t(`${KEY_PREFIX}.qrCodeCheckout.table`, { table })}</Text>
      ) : null}
      <View style={styles().qrCode}>
        <QrCode
          value={`cart/${cart.id}`}
          size={168}
          quietZone={5}
          color="#000000"
          backgroundColor="#ffffff"
        />
      </View>
      {cart.referenceNumber ? (
        <>
          <Text style={styles().centredText}>{t(`${KEY_PREFIX}.qrCodeCheckout.orderNumberLabel`)}</Text>
          <OrderNumber style={styles().orderNumber}>{getCustomerOrderNo(cart.referenceNumber)}</OrderNumber>
        </>
      ) : null}
      <Text style={styles().centredText}>{t(`${KEY_PREFIX}.qrCodeCheckout.instructions`)}</Text>
    </Card>
  );
}

/**
 * The parent decides what counts as empty through `isEmpty`. The empty screen is added below the
 * other cards and doesn't replace them, so the store, the table and the time stay visible.
 */
export function DineInDetails({ cart, dineInStore, isEmpty, ...props }: DineInProps & { isEmpty: boolean }) {
  const table = getTableLabel(cart.meta);
  // A cart without a creation time shows the current server time, which is read again on each
  // render. The date and the time are both formatted from this one value, so they can't end up on
  // different sides of midnight.
  const createdAt = cart.createdAt ?? serverNow();
  return (
    <>
      {props.showDineInThankyouMessage ? (
        <Card>
          <Text role="heading" aria-level={2} style={styles().thankYouTitle}>
            {t(`${KEY_PREFIX}.thankYou.title`)}
          </Text>
          <Text style={styles().centredText}>{t(`${KEY_PREFIX}.thankYou.message`)}</Text>
        </Card>
      ) : (
        props.enableDineInQrCodeCheckout && <CashierQrCode cart={cart} table={table} />
      )}
      <Card title={t(`${KEY_PREFIX}.location.title`)}>
        <Text style={styles().name}>{formatAddress(dineInStore?.name)}</Text>
        <StoreAddress store={dineInStore} />
        {table ? <Text style={styles().text}>{t(`${KEY_PREFIX}.table.value`, { table })}</Text> : null}
      </Card>
      <Card title={t(`${KEY_PREFIX}.time.title`)}>
        <Text style={styles().text}>
          {t(`${KEY_PREFIX}.time.value`, {
            date: formatDate(createdAt, 'LL'),
            time: formatDate(createdAt, 'LT'),
          })}
        </Text>
      </Card>
      {isEmpty && (
        <EmptyScreen
          title={t(`${KEY_PREFIX}.emptyScreen.title`)}
          subtitle={t(`${KEY_PREFIX}.emptyScreen.subtitle`)}
          buttons={[{ title: t(`${KEY_PREFIX}.emptyScreen.button`), onPress: props.onDineInShopNow }]}
          containerOverride={styles().emptyScreen}
          contentViewOverride={styles().emptyScreenContent}
        />
      )}
    </>
  );
}
