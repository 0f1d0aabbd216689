import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '@/components/feedback/loading-views';

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });

/** Shows a spinner on dine-in screens that have no content of their own, such as `OpenTable`. */
export function OpenTableView() {
  return (
    <View style={styles.screen}>
      <LoadingSpinner spinnerColor="#ddd" />
    </View>
  );
}
