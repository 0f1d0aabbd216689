import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

interface RankInfoProps {
  visible: boolean;
  rankName: string;
  isHighestRank: boolean;
  onRequestClose: () => void;
}

const KEY_PREFIX = 'ui.dineInRankInfoBottomSheet';

const styles = createStyleFactory((screenHeight: number) => {
  const headerHeight =
    device.os === 'android' ? ThemeConst.navigatorHeightAndroid : ThemeConst.navigatorHeightIos;
  return {
    container: { maxHeight: screenHeight - headerHeight - 44 },
    body: { minHeight: 100 },
    row: { gap: 4, padding: 16, borderBottomWidth: 1, borderColor: color('list.item.separator') },
    label: { fontSize: 14, fontWeight: 'bold', color: color('bottomSheet.body.title') },
    value: { fontSize: 14, color: color('bottomSheet.body.content') },
    footer: { padding: 16 },
  };
});

export function DineInRankInfoBottomSheetView({
  visible,
  rankName,
  isHighestRank,
  onRequestClose,
}: RankInfoProps) {
  const sheet = styles(ScreenHeight());
  const detailsKey = !rankName ? 'noRank' : isHighestRank ? 'forMe' : 'forOthers';
  const renderRow = (label: string, value: string) => (
    <View style={sheet.row}>
      <Text style={sheet.label}>{label}</Text>
      <Text style={sheet.value}>{value}</Text>
    </View>
  );
  return (
    <BottomSheet
      visible={visible}
      title={t(`${KEY_PREFIX}.title`)}
      hideHeaderCloseIcon
      contentStyle={sheet.container}
      bodyStyle={sheet.body}
      onRequestClose={onRequestClose}
    >
      <ScrollView>
        {rankName ? renderRow(t(`${KEY_PREFIX}.rank.label`), rankName) : null}
        {renderRow(t(`${KEY_PREFIX}.details.label`), t(`${KEY_PREFIX}.details.${detailsKey}`))}
      </ScrollView>
      <View style={sheet.footer}>
        <Button fullWidth title={t(`${KEY_PREFIX}.button.dismiss`)} onPress={onRequestClose} />
      </View>
    </BottomSheet>
  );
}
