import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import { ImageBase64 } from '@/components/media/image-base64';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { type ConfigOptions, parseSize } from '../../content-group/config-options';
import { widgetStyles } from '../styles';
import { WidgetHeader } from '../widget-parts';
import { type BrandItem, getLogoColumns, getStoreBrands } from './brand-logos';

interface StoreBrandLogoListWidgetProps {
  title?: string | null;
  configOptions: ConfigOptions;
}

/** Shows the logos of all store brands. Pressing a logo opens the store locator with that brand's stores. */
export function StoreBrandLogoListWidget({ title, configOptions }: StoreBrandLogoListWidgetProps) {
  const navigator = useNavigator();
  const stores = useAppSelector((state) => state.stores.stores);
  const definitions = useAppSelector(({ metaDefinitions }) => metaDefinitions.metaDefinitions);
  const [isBrandSheetVisible, setBrandSheetVisible] = useState(false);
  const numRows = Math.trunc(parseSize(configOptions.numRows, 1));
  const brands = useMemo(() => getStoreBrands(definitions), [definitions]);
  const logoColumns = useMemo(() => getLogoColumns(stores, brands, numRows), [stores, brands, numRows]);
  if (logoColumns.length === 0) return null;

  function openBrandStores({ name, value }: BrandItem) {
    setBrandSheetVisible(false);
    navigator.navigate('StoreLocatorHome', { filters: { metaBrandEq: [{ name, code: value }] } });
  }

  const sharedStyles = widgetStyles();
  const tileStyle = [sharedStyles.raised, styles.tile];
  const logoSize = {
    width: parseSize(configOptions.itemWidth, 60),
    height: parseSize(configOptions.itemHeight, 60),
  };
  const logos = logoColumns.flat();
  return (
    <View style={sharedStyles.widget}>
      <WidgetHeader
        title={title}
        moreText={t('ui.contentGroup.couponList.more')}
        onPressMore={() => setBrandSheetVisible(true)}
        style={sharedStyles.inset}
      />
      <HorizontalScrollView contentContainerStyle={sharedStyles.strip}>
        {logoColumns.map((column) => (
          <View key={column[0]?.brand} style={styles.column}>
            {column.map(({ brand, brandLogo, item }) =>
              item ? (
                <PressableView
                  key={brand}
                  role="link"
                  aria-label={item.name ?? brand}
                  activeOpacity={0.8}
                  onPress={() => openBrandStores(item)}
                  style={tileStyle}
                >
                  <ImageBase64 uri={brandLogo} {...logoSize} />
                </PressableView>
              ) : (
                <View key={brand} style={tileStyle}>
                  <ImageBase64 uri={brandLogo} {...logoSize} />
                </View>
              ),
            )}
          </View>
        ))}
      </HorizontalScrollView>
      <BottomSheet
        visible={isBrandSheetVisible}
        onRequestClose={() => setBrandSheetVisible(false)}
        title={title ?? undefined}
        headerStyle={styles.sheetHeader}
      >
        <ScrollView contentContainerStyle={styles.sheetList}>
          {brands.map((item) => {
            const logo = logos.find(({ brand }) => brand === item.value);
            return (
              <PressableView
                key={item.value}
                role="link"
                activeOpacity={0.5}
                onPress={() => openBrandStores(item)}
                style={styles.row}
              >
                {logo && (
                  <View style={tileStyle}>
                    <ImageBase64 uri={logo.brandLogo} width={50} height={50} />
                  </View>
                )}
                <Text style={sharedStyles.name}>{item.name}</Text>
              </PressableView>
            );
          })}
        </ScrollView>
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10 },
  tile: { padding: 8 },
  sheetHeader: { borderBottomWidth: 0 },
  sheetList: { paddingBottom: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
});
