import { ScrollView, View } from 'react-native';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { ReturnOrderSheet } from '@/components/orders/returns/ReturnOrderSheet';
import {
  ReturnErrorScreen,
  ReturnInstruction,
  ReturnLinks,
  ReturnNote,
} from '@/components/orders/returns/return-parts';
import type { ReturnHelpProps } from '@/components/orders/returns/use-return-page';
import { t } from '@/core/locale';
import type { FiledReturn } from './filed-returns';
import { ReturnDetailLineItem } from './ReturnDetailLineItem';
import styles from './styles';

export type ReturnDetailViewProps =
  | { status: 'loading' }
  | { status: 'failed'; onRetry: () => void }
  | (ReturnHelpProps & {
      status: 'ready';
      returnRequests: readonly FiledReturn[];
      currencyCode?: string | null;
    });

export function ReturnDetailView(props: ReturnDetailViewProps) {
  if (props.status === 'loading') return <LoadingView />;
  if (props.status === 'failed')
    return <ReturnErrorScreen keyPrefix="screens.returnDetail" onRetry={props.onRetry} />;

  const sheet = styles();
  return (
    <View style={sheet.screen}>
      <ScrollView contentContainerStyle={sheet.content}>
        <View style={sheet.header}>
          <Text role="heading" aria-level={2} style={[sheet.text, sheet.bold]}>
            {t('screens.returnDetail.header.returns')}
          </Text>
          <ReturnLinks keyPrefix="screens.returnDetail" {...props} />
          <ReturnInstruction
            title={t('screens.returnDetail.returnTo.warehouse.title')}
            text={props.returnToInstructionWarehouse}
          />
          <ReturnInstruction
            title={t('screens.returnDetail.returnTo.store.title')}
            text={props.returnToInstructionStore}
          />
        </View>
        {props.returnRequests.map(({ id, referenceNumber, status, packageNumber, lines }) => (
          <View key={id}>
            <View style={sheet.request}>
              <Text role="heading" aria-level={3} style={sheet.requestTitle}>
                {t('screens.returnDetail.item.returnRef', { value: referenceNumber })}
              </Text>
              <Text style={sheet.requestText}>
                {t('screens.returnDetail.item.returnStatus', {
                  value: t(`screens.returnDetail.returnPackageStatus.${status}`),
                })}
              </Text>
              {packageNumber !== undefined && (
                <Text style={sheet.requestText}>
                  {t('screens.returnDetail.item.package', { value: packageNumber })}
                </Text>
              )}
            </View>
            {lines.map((line) => (
              <ReturnDetailLineItem key={line.id} item={line} currencyCode={props.currencyCode} />
            ))}
          </View>
        ))}
        <ReturnNote text={props.returnOrderNote} />
      </ScrollView>
      <ReturnOrderSheet
        {...props}
        isOpen={props.isOpenReturnOrderModal}
        handleCloseModal={props.onModalClose}
      />
    </View>
  );
}
