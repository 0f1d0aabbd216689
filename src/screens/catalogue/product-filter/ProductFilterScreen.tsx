import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { ProductFilterProvider } from './filter-context';
import styles from './styles';

/** Stands around the pages of the filters: the list behind follows every change, so the button only closes. */
export function ProductFilterScreen({ children }: { children: ReactNode }) {
  const navigator = useNavigator();
  return (
    <ProductFilterProvider>
      <View style={styles().screen}>{children}</View>
      <FooterView title={t('screens.productFilter.viewItems')} onPress={navigator.back} />
    </ProductFilterProvider>
  );
}
