/*
 * Shows a spinner while `loading` is true, and otherwise an empty view.
 */
import { View } from 'react-native';
import { LoadingSpinner } from './LoadingSpinner';

export function ListLoadingFooter({ loading }: { loading?: boolean }) {
  return loading ? <LoadingSpinner /> : <View />;
}
