/*
 * Draws the cart screen as loading, failed, empty or filled. The status selects the branch and
 * narrows the props, so only the filled cart has lines, errors and pending changes. There, presses
 * go up through callbacks and their effects come back as props: a change stays in the pending map
 * under its line ID while it is being saved, which updates the row and marks the prices as
 * outdated. The footer is a sibling of the scroll view, so it doesn't scroll away with the lines.
 */
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { Skeleton } from '@/components/feedback/skeleton';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { useDelayedFlag } from '@/components/hooks/use-delayed-flag';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { FooterView } from '@/components/layout/footer-view';
import { HrLine } from '@/components/layout/hr-line';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { OrderMethod } from '@/core/order-method';
import type { Cart, Store } from '@/core/records';
import { CartErrors } from './CartErrors';
import { CartItemSkeleton, CartItemView } from './CartItemView';
import { CartOrderMethod } from './CartOrderMethod';
import { CartPriceFooter } from './CartPriceFooter';
import type { CartLine } from './cart-lines';
import type { CartValidation } from './cart-validation';
import { DeliveryDisclaimer } from './DeliveryDisclaimer';
import styles from './styles';
import type { LineChange } from './use-line-changes';
import { useMovedLines } from './use-moved-lines';

/** Milliseconds before the placeholders appear. Most refreshes finish sooner. */
const PLACEHOLDER_DELAY = 500;

interface RefreshProps {
  refreshing: boolean;
  onRefresh: () => void;
}

interface FilledCartProps extends RefreshProps, CartValidation {
  status: 'ready';
  shoppingCart: Cart;
  lines: readonly CartLine[];
  /** The changes that are being saved, by line ID. */
  pendingChanges: Record<number, LineChange>;
  /**
   * Whether the cart is being reloaded because the screen received the focus. A refresh by the
   * customer sets `refreshing` instead.
   */
  focusLoading: boolean;
  /**
   * Also disables the checkout button, so that a second press can't start the same step again.
   */
  nextScreenLoading: boolean;
  isTester: boolean;
  orderMethod: OrderMethod;
  stores: readonly Store[];
  showCartOrderMethod: boolean;
  onChangeOrderMethod: () => void;
  onContinue: () => void;
  onDeleteItem: (line: CartLine) => void;
  onEditItemQuantity: (line: CartLine, quantity: number) => void;
  onProductPress: (line: CartLine) => void;
}

export type CartViewProps =
  LoadingOrFailedProps | ({ status: 'empty'; onShopNow: () => void } & RefreshProps) | FilledCartProps;

export function CartView(props: CartViewProps) {
  switch (props.status) {
    case 'empty':
      return (
        <RefreshableScrollView
          refreshing={props.refreshing}
          onRefresh={props.onRefresh}
          contentContainerStyle={styles().grow}
        >
          <EmptyScreen
            icon={<Icon name="LogoNotExist" />}
            title={t('screens.cart.emptyScreen.title')}
            subtitle={t('screens.cart.emptyScreen.subtitle')}
            buttons={[{ title: t('screens.cart.emptyScreen.button'), onPress: props.onShopNow }]}
          />
        </RefreshableScrollView>
      );
    case 'ready':
      return <FilledCart {...props} />;
    // Only the loading and failed states are left here, which is why the props fit the status
    // view.
    default:
      return <StatusView {...props} />;
  }
}

/**
 * Needs to be a component of its own, because its hooks must not be called in a branch of the
 * switch. The button's label depends on the first cart error: `storeClosed` selects the text
 * `screens.cart.footerView.storeClosed`, with the general label as the fallback.
 */
function FilledCart(props: FilledCartProps) {
  const { shoppingCart, lines, cartErrors, pendingChanges, nextScreenLoading } = props;
  // A reload on focus that takes 300 ms shows no placeholders, while one of 800 ms does. The
  // existing lines stay visible above them.
  const arePlaceholdersVisible = useDelayedFlag(props.focusLoading, PLACEHOLDER_DELAY);
  // When a line disappears, the next one moves up into its place, where a second tap meant for the
  // old line would delete the wrong product. The hook gets the rows through the refs set below.
  const { getRowRef, hasJustMoved } = useMovedLines(lines);
  const handleDeleteItem = useStableCallback((line: CartLine) => {
    // Ignore the press if another line was in this place just before.
    if (!hasJustMoved(line.id)) props.onDeleteItem(line);
  });
  const sheet = styles();
  return (
    <View style={sheet.screen}>
      <RefreshableScrollView refreshing={props.refreshing} onRefresh={props.onRefresh}>
        <CartErrors cartErrors={cartErrors} />
        {props.showCartOrderMethod && (
          <CartOrderMethod
            orderMethod={props.orderMethod}
            stores={props.stores}
            onChangeOrderMethod={props.onChangeOrderMethod}
          />
        )}
        {lines.map((line, index) => (
          <View key={line.id} ref={getRowRef(line.id)}>
            {index > 0 && <HrLine style={sheet.separator} />}
            <CartItemView
              cartLine={line}
              currencyCode={shoppingCart.currencyCode}
              pendingQuantity={pendingChanges[line.id]?.quantity}
              errors={props.cartLineErrors.filter(({ id }) => id === line.id)}
              isTester={props.isTester}
              onPressItem={props.onProductPress}
              onPressEditQuantity={props.onEditItemQuantity}
              onDeleteItem={handleDeleteItem}
            />
          </View>
        ))}
        {arePlaceholdersVisible &&
          (lines.length ? [1, 2, 3] : [1]).map((row) => <CartItemSkeleton key={row} />)}
        <DeliveryDisclaimer />
      </RefreshableScrollView>
      {arePlaceholdersVisible && <Skeleton style={sheet.loadingBar} />}
      <FooterView
        title={t([`screens.cart.footerView.${cartErrors[0]?.id}`, 'screens.cart.footerView.button'])}
        disabled={props.disableCheckout || nextScreenLoading}
        loading={nextScreenLoading}
        onPress={props.onContinue}
        containerStyle={sheet.footer}
      >
        <CartPriceFooter cart={shoppingCart} isOutdated={Object.keys(pendingChanges).length > 0} />
      </FooterView>
    </View>
  );
}
