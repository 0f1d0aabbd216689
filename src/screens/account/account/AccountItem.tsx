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
  const sheet = accountListStyles();
  return (
    <PressableView
      role="button"
      aria-label={loading ? t('ui.accessibility.loading') : undefined}
      activeOpacity={0.5}
      style={sheet.row}
      onPress={onPress}
    >
      <View style={sheet.textContainer}>
        <Text numberOfLines={2} style={sheet.label}>
          {label || t(labelTranslationKey, { defaultValue: '' })}
        </Text>
        {subtitle ? <Text style={sheet.subtitle}>{subtitle}</Text> : null}
      </View>
      <View style={sheet.badges}>
        {badges?.map((name) =>
          name === 'NotificationsBadge' ? (
            <BadgeView key={name} count={unreadCount} />
          ) : (
            <Icon key={name} name={name} width={18} height={18} style={sheet.badge} />
          ),
        )}
        <View aria-hidden style={sheet.trailingIcon}>
          {loading ? (
            <ActivityIndicator aria-hidden size="small" color="#000000" />
          ) : (
            <Icon name="IconDisclosureRight" style={sheet.disclosureIcon} />
          )}
        </View>
      </View>
    </PressableView>
  );
}
