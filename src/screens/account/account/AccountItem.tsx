import { ActivityIndicator, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { BadgeView } from '@/components/feedback/badge-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { AccountMenuRow } from './account-menu';
import accountListStyles from './styles';

interface AccountItemProps {
  row: AccountMenuRow;
  unreadCount: number;
  onPress: () => void;
}

export function AccountItem({ row, unreadCount, onPress }: AccountItemProps) {
  const { label, labelTranslationKey = '', subtitle, badges, loading } = row;
  const styles = accountListStyles();
  return (
    <PressableView
      role="button"
      aria-label={loading ? t('ui.accessibility.loading') : undefined}
      activeOpacity={0.5}
      style={styles.row}
      onPress={onPress}
    >
      <View style={styles.textContainer}>
        <Text numberOfLines={2} style={styles.label}>
          {label || t(labelTranslationKey, { defaultValue: '' })}
        </Text>
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      <View style={styles.badges}>
        {badges?.map((name) =>
          name === 'NotificationsBadge' ? (
            <BadgeView key={name} count={unreadCount} />
          ) : (
            <Icon key={name} name={name} width={18} height={18} style={styles.badge} />
          ),
        )}
        <View aria-hidden style={styles.trailingIcon}>
          {loading ? (
            <ActivityIndicator aria-hidden size="small" color="#000000" />
          ) : (
            <Icon name="IconDisclosureRight" style={styles.disclosureIcon} />
          )}
        </View>
      </View>
    </PressableView>
  );
}
