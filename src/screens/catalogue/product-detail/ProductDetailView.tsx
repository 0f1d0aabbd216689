/*
 * Chooses the container and the body of the product page. The display mode is checked twice, first
 * for the sheet around the content and then for the body inside it, so a status other than 'ready'
 * also appears within the sheet.
 */
import { StatusView } from '@/components/feedback/status-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { ProductDetailBody } from './ProductDetailBody';
import { QuickAddBody } from './QuickAddBody';
import type { ProductDetailViewProps } from './view-props';

function ProductDetailContent(props: ProductDetailViewProps) {
  // Past this return the status is 'ready', and both bodies receive the whole props object as
  // their page.
  if (props.status !== 'ready')
    return <StatusView {...props} emptyTitle={t('screens.productDetail.emptyScreen.title')} />;
  return props.displayMode === 'quickAdd' ? (
    <QuickAddBody page={props} />
  ) : (
    <ProductDetailBody page={props} />
  );
}

/** Renders the product page full screen or in the quick-add sheet. */
export function ProductDetailView(props: ProductDetailViewProps) {
  if (props.displayMode === 'default') return <ProductDetailContent {...props} />;
  return (
    <BottomSheet
      avoidKeyboard
      visible={props.bottomSheetVisible}
      onRequestClose={props.onBottomSheetClose}
      onHidden={props.onBottomSheetHidden}
    >
      <ProductDetailContent {...props} />
    </BottomSheet>
  );
}
