/*
 * Shows the errors that concern the whole cart in one panel, each as an alert of its own, and
 * renders nothing if there are none.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import type { CartError } from './cart-validation';
import styles from './styles';

export function CartErrors({ cartErrors }: { cartErrors?: readonly CartError[] | null }) {
  if (!cartErrors?.length) return null;
  return (
    <View style={styles().errors}>
      <View style={styles().errorPanel}>
        {cartErrors.map(({ id, error }) => (
          <Text key={id} role="alert" testID={`cart_error_${id}`} style={styles().error}>
            {error}
          </Text>
        ))}
      </View>
    </View>
  );
}
