import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { ProductDetailBody } from './ProductDetailBody';
import { QuickAddBody } from './QuickAddBody';
import type { ProductDetailViewProps } from './view-props';

function ProductDetailContent(props: ProductDetailViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
    case 'empty':
      return <EmptyScreen title={t('screens.productDetail.emptyScreen.title')} />;
    case 'ready':
      return props.displayMode === 'quickAdd' ? (
        <QuickAddBody page={props} />
      ) : (
        <ProductDetailBody page={props} />
      );
  }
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
