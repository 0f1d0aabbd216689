import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { stripHtml } from '@/helpers/html';
import { productDetailStyles } from '../styles';
import styles from './styles';

interface LoadFailureProps {
  failure: unknown;
  onRetry: () => void;
}

/** Stands where the button is when the page lacks what it needs to sell. */
export function LoadFailure({ failure, onRetry }: LoadFailureProps) {
  return (
    <View style={styles().block}>
      <Text role="alert" style={productDetailStyles().descriptionText}>
        {stripHtml(filterMessage(handleErrorMsg(failure)), ' ')}
      </Text>
      <Button fullWidth outlined title={t('ui.alert.retry')} onPress={onRetry} />
    </View>
  );
}
