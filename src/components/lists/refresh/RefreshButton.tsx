import { ActivityIndicator } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import { color, createStyleFactory } from '@/theme';

export interface RefreshProps {
  refreshing?: boolean | null;
  onRefresh?: (() => void) | null;
}

/** The button that replaces pull to refresh in browsers. */
export function RefreshButton({ refreshing, onRefresh }: RefreshProps) {
  if (!onRefresh || device.os !== 'web') return null;
  return (
    <PressableView
      role="button"
      aria-busy={Boolean(refreshing)}
      // Don't disable the button while refreshing, because it would lose the focus.
      onPress={refreshing ? undefined : onRefresh}
      activeOpacity={0.5}
      style={styles().button}
    >
      {refreshing ? (
        <ActivityIndicator aria-hidden size={14} color={styles().icon.color} />
      ) : (
        <Icon name="IconRefresh" style={styles().icon} />
      )}
      <Text style={styles().text}>{t('ui.refreshButton.text')}</Text>
    </PressableView>
  );
}

const styles = createStyleFactory(() => ({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingHorizontal: 12,
  },
  icon: { color: color('textInfo') },
  text: { fontSize: 12, color: color('textInfo') },
}));
