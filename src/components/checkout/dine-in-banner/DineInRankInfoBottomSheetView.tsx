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

const KEY = 'ui.dineInRankInfoBottomSheet';

const styles = createStyleFactory((screenHeight: number) => {
  const header = device.os === 'android' ? ThemeConst.navigatorHeightAndroid : ThemeConst.navigatorHeightIos;
  return {
    sheet: { maxHeight: screenHeight - header - 44 },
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
  const kind = !rankName ? 'noRank' : isHighestRank ? 'forMe' : 'forOthers';
  const row = (label: string, value: string) => (
    <View style={sheet.row}>
      <Text style={sheet.label}>{label}</Text>
      <Text style={sheet.value}>{value}</Text>
    </View>
  );
  return (
    <BottomSheet
      visible={visible}
      title={t(`${KEY}.title`)}
      hideHeaderCloseIcon
      contentStyle={sheet.sheet}
      bodyStyle={sheet.body}
      onRequestClose={onRequestClose}
    >
      <ScrollView>
        {rankName ? row(t(`${KEY}.rank.label`), rankName) : null}
        {row(t(`${KEY}.details.label`), t(`${KEY}.details.${kind}`))}
      </ScrollView>
      <View style={sheet.footer}>
        <Button fullWidth title={t(`${KEY}.button.dismiss`)} onPress={onRequestClose} />
      </View>
    </BottomSheet>
  );
}
