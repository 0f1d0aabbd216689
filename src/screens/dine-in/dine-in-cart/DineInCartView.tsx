/*
 * Renders the dine-in basket from props alone, either as an empty screen or as a scrollable list
 * with a footer button. `status` selects the variant and thereby the props that exist. Row events
 * are passed back together with their line, so the parent knows which dish is meant. While an
 * order is being placed, all rows are locked and the button shows that it is loading.
 */
import { View } from 'react-native';
import { DineInBanner } from '@/components/checkout/dine-in-banner/DineInBanner';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { DineInCartLine } from './basket-lines';
import { DineInCartItemRow } from './DineInCartItemRow';
import styles from './styles';

export type DineInCartViewProps =
  | { status: 'empty'; onShopNow: () => void }
  | {
      status: 'ready';
      cartItems: DineInCartLine[];
      /**
       * An empty string hides the table section.
       */
      dineInTable: string;
      /**
       * A pre-order shows the banner and has no footer, so it cannot be placed from this view.
       */
      isDineInPreOrder: boolean;
      isTester: boolean;
      addToCartInProgress: boolean;
      /**
       * Keeps the footer button in its loading state while the SKUs behind the checks are being
       * fetched.
       */
      skusLoading: boolean;
      refreshing: boolean;
      buttonTitle: string;
      onRefresh: () => void;
      onContinue: () => void;
      onPressItem: (line: DineInCartLine) => void;
      onRemoveItem: (line: DineInCartLine, done?: () => void) => void;
    };

export function DineInCartView(props: DineInCartViewProps) {
  // Narrows the union: below this block TypeScript knows that the `ready` props are present.
  if (props.status === 'empty') {
    return (
      <EmptyScreen
        icon={<Icon name="LogoNotExist" />}
        title={t('screens.cart.emptyScreen.title')}
        subtitle={t('screens.cart.emptyScreen.subtitle')}
        buttons={[{ title: t('screens.cart.emptyScreen.button'), onPress: props.onShopNow }]}
      />
    );
  }
  const { cartItems, dineInTable, isDineInPreOrder, addToCartInProgress } = props;
  // The props after `{...line}` must stay after it, because `inlineError` replaces the line's own
  // value. An unconfirmed dish shows the unconfirmed notice, except while an order is being
  // placed, when its own error is shown. The footer tests the original `inlineError` and not the
  // notice, so an unconfirmed dish alone does not disable the button and the customer can retry.
  // One dish with a failed check or an error of its own disables it for the whole basket.
  return (
    <View style={styles().screen}>
      <RefreshableScrollView refreshing={props.refreshing} onRefresh={props.onRefresh}>
        <DineInBanner visible={isDineInPreOrder} />
        {dineInTable ? (
          <View style={styles().table}>
            <Text style={styles().tableTitle}>{t('screens.cart.dineIn.table.title')}</Text>
            <Text style={styles().tableLabel}>{dineInTable}</Text>
          </View>
        ) : null}
        {cartItems.map((line) => (
          <DineInCartItemRow
            key={line.uuid}
            {...line}
            editable
            removable
            // Prevent changes to a dish that may already have reached the kitchen.
            isLocked={line.isUnconfirmed || addToCartInProgress}
            inlineError={
              line.isUnconfirmed && !addToCartInProgress
                ? t('screens.cart.dineIn.unconfirmed.line')
                : line.inlineError
            }
            isTester={props.isTester}
            onPress={() => props.onPressItem(line)}
            onRemove={(done) => props.onRemoveItem(line, done)}
          />
        ))}
      </RefreshableScrollView>
      {!isDineInPreOrder && (
        <FooterView
          title={props.buttonTitle}
          disabled={cartItems.some(({ errors, inlineError }) => errors.length > 0 || inlineError)}
          loading={addToCartInProgress || props.skusLoading}
          onPress={props.onContinue}
        />
      )}
    </View>
  );
}
