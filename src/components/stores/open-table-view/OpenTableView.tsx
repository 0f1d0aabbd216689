import { StyleSheet, View } from 'react-native';
import { LoadingSpinner } from '@/components/feedback/loading-views';

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });

/** The spinner of the screens that only act on a scanned code. */
export function OpenTableView() {
  return (
    <View style={styles.screen}>
      <LoadingSpinner spinnerColor="#ddd" />
    </View>
  );
}
