import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LoadingOverlay } from '@/components/feedback/loading-views';
import { Skeleton, type SkeletonBar } from '@/components/feedback/skeleton';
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

export type CheckoutOrderConfirmationViewProps = { modalOpen: boolean; onModalClose: () => void } & (
  | { status: 'loading' }
  | {
      status: 'ready';
      order: Order;
      sections: readonly OrderSection[];
      /** Whether the customer has confirmed and the order is being created. */
      isPlacing: boolean;
      onContinue: () => void;
    }
);

const SKELETON_BARS: SkeletonBar[] = [
  { y: 0, width: '90%', height: 20 },
  { y: 25, width: '75%', height: 20 },
  { y: 60, width: '50%', height: 14 },
];

const Description = ({ html }: { html: string }) => (
  <HTMLView html={html} tagsStylesOverride={getTagStyles()} containerStyleOverride={styles().block} />
);

export function CheckoutOrderConfirmationView(props: CheckoutOrderConfirmationViewProps) {
  const sheet = styles();
  const readyProps = props.status === 'ready' ? props : undefined;
  return (
    <>
      <LoadingOverlay loading={!props.modalOpen} />
      <BottomSheet
        visible={props.modalOpen}
        title={t('screens.checkoutOrderConfirmation.title')}
        onRequestClose={props.onModalClose}
        contentStyle={sheet.panel}
      >
        <ScrollView style={sheet.list} tabIndex={0}>
          <Description html={t('screens.checkoutOrderConfirmation.descriptionHtml')} />
          {readyProps ? (
            readyProps.sections.map(({ key, ...section }, index) => (
              <View key={key} style={index > 0 && sheet.sectionGap}>
                <Section {...section} currencyCode={readyProps.order.currencyCode} />
              </View>
            ))
          ) : (
            <View style={sheet.block}>
              <Skeleton bars={SKELETON_BARS} style={sheet.skeleton} />
            </View>
          )}
        </ScrollView>
        {readyProps && <PriceSummary order={readyProps.order} />}
        <View style={sheet.buttonRow}>
          <Button
            title={t('screens.checkoutOrderConfirmation.buttons.confirm')}
            loading={!readyProps || readyProps.isPlacing}
            disabled={!readyProps || readyProps.isPlacing}
            onPress={readyProps?.onContinue}
            fullWidth
          />
        </View>
      </BottomSheet>
    </>
  );
}

function Section({
  description,
  rows,
  currencyCode,
}: Omit<OrderSection, 'key'> & Pick<Order, 'currencyCode'>) {
  const enableThumbnail = SystemSettingService.getThemeConfig(
    'screens.checkoutOrderConfirmation.item.enableThumbnail',
    true,
  );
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
