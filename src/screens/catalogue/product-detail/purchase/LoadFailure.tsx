import { View, type ViewProps } from 'react-native';
import { Button } from '@/components/buttons/button';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { stripHtml } from '@/helpers/html';
import { productDetailStyles } from '../styles';
import type { ProductPageProps } from '../view-props';
import styles from './styles';

const FailureMessage = ({ failure }: { failure: unknown }) => (
  <Text role="alert" style={productDetailStyles().descriptionText}>
    {stripHtml(filterMessage(handleErrorMsg(failure)), ' ')}
  </Text>
);

/** Replaces the add-to-cart button if prices, stock or add-ons failed to load. */
export const LoadFailure = ({ page }: { page: ProductPageProps }) => (
  <View style={styles().block}>
    <FailureMessage failure={page.failure} />
    <Button fullWidth outlined title={t('ui.alert.retry')} onPress={page.onRetry} />
  </View>
);

/** Shows the failure in the sticky footer, so that customers see it without scrolling past the add-ons. */
export const StickyLoadFailure = ({
  page,
  onLayout,
}: { page: ProductPageProps } & Pick<ViewProps, 'onLayout'>) => (
  <FooterView
    title={t('ui.alert.retry')}
    onPress={page.onRetry}
    onLayout={onLayout}
    containerStyle={styles().panel}
    buttonProps={{ outlined: true }}
    AboveButtonComponent={<FailureMessage failure={page.failure} />}
  />
);
