/*
 * Shows the order, or its preview, in a bottom sheet that the customer confirms or closes. The
 * view keeps no order state: the controller passes in the sections and flags, and the two
 * callbacks report what the customer does. The sections scroll, while the price summary and the
 * button stay visible below them.
 */
import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LoadingOverlay } from '@/components/feedback/loading-views';
import { useDelayedFlag } from '@/components/hooks/use-delayed-flag';
import { HrLine } from '@/components/layout/hr-line';
import { HTMLView } from '@/components/media/html-view';
import { OrderRowItem } from '@/components/orders/order-line-item/OrderRowItem';
import { PriceSummary } from '@/components/orders/order-total-detail/PriceSummary';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import type { OrderSection } from './order-sections';
import styles, { getTagStyles } from './styles';

export interface CheckoutOrderConfirmationViewProps {
  /**
   * Becomes false as soon as the customer closes the sheet. The screen itself stays mounted until
   * the order has been dealt with.
   */
  modalOpen: boolean;
  /** The created order, or its preview. */
  order: Order;
  /** Whether there is nothing to pay. */
  isFree: boolean;
  /**
   * Built from the same order as `order`, so both have to change together when the created order
   * replaces the preview.
   */
  sections: readonly OrderSection[];
  /**
   * Disables the confirm button and shows its spinner, so that an order can't be confirmed before
   * it exists or confirmed twice.
   */
  isCreatingOrder: boolean;
  onContinue: () => void;
  onModalClose: () => void;
}

const Description = ({ html }: { html: string }) => (
  <HTMLView html={html} tagsStylesOverride={getTagStyles()} containerStyleOverride={styles().block} />
);

export function CheckoutOrderConfirmationView({
  modalOpen,
  order,
  isFree,
  sections,
  isCreatingOrder,
  onContinue,
  onModalClose,
}: CheckoutOrderConfirmationViewProps) {
  const sheet = styles();
  // Declining the order usually takes less than a second. An overlay would only darken the page for a moment.
  const isClosingSlowly = useDelayedFlag(!modalOpen, 1000);
  // The overlay is placed next to the sheet and not inside it, because it is needed when the sheet
  // is no longer visible.
  return (
    <>
      <LoadingOverlay loading={isClosingSlowly} />
      <BottomSheet
        visible={modalOpen}
        title={t('screens.checkoutOrderConfirmation.title')}
        onRequestClose={onModalClose}
        contentStyle={sheet.panel}
      >
        <ScrollView style={sheet.list} tabIndex={0}>
          {/* The description announces the payment page. */}
          {!isFree && <Description html={t('screens.checkoutOrderConfirmation.descriptionHtml')} />}
          {sections.map(({ key, ...section }, index) => (
            <View key={key} style={index > 0 && sheet.sectionGap}>
              <Section {...section} currencyCode={order.currencyCode} />
            </View>
          ))}
        </ScrollView>
        <PriceSummary order={order} />
        <View style={sheet.buttonRow}>
          <Button
            title={t('screens.checkoutOrderConfirmation.buttons.confirm')}
            loading={isCreatingOrder}
            disabled={isCreatingOrder}
            onPress={onContinue}
            fullWidth
          />
        </View>
      </BottomSheet>
    </>
  );
}

/**
 * Renders the rows of a section with dividers between them. The description has three cases:
 * undefined draws a line at the top, a text is rendered as HTML, and an empty one shows neither.
 */
function Section({
  description,
  rows,
  currencyCode,
}: Omit<OrderSection, 'key'> & Pick<Order, 'currencyCode'>) {
  const enableThumbnail = SystemSettingService.getThemeConfig(
    'screens.checkoutOrderConfirmation.item.enableThumbnail',
    true,
  );
  // Dividers are drawn before each row except the first, so three rows get two dividers.
  return (
    <View style={styles().section}>
      {description === undefined && <HrLine />}
      {description ? <Description html={description} /> : null}
      {rows.map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: fee rows have no id, and the rows never change
        <Fragment key={index}>
          {index > 0 && <HrLine style={styles().divider} />}
          <OrderRowItem row={row} enableThumbnail={enableThumbnail} currencyCode={currencyCode} />
        </Fragment>
      ))}
    </View>
  );
}
