/*
 * Contains the row components of the profile screen: plain text, a link to another screen, a
 * switch for a social account and an address. They hold no state and make no requests. The values
 * arrive ready to display, and presses go back to the caller through callbacks.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Switch } from '@/components/forms/switch/Switch';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import type { DeliveryAddress } from '@/core/records';
import { nameOrderHelper } from '@/helpers/names';
import profileStyles from './styles';

interface LabelledItemProps {
  label: string;
  value?: string | null;
}

/**
 * A missing or empty value leaves out the second line entirely, so the row shows just its label
 * without a gap below it.
 */
function LabelAndValue({ label, value }: LabelledItemProps) {
  const styles = profileStyles();
  return (
    <View style={styles.column}>
      <Text style={styles.label}>{label}</Text>
      {value ? <Text style={styles.value}>{value}</Text> : null}
    </View>
  );
}

export function UserItem({ label, value }: LabelledItemProps) {
  return (
    <View style={profileStyles().row}>
      <LabelAndValue label={label} value={value} />
    </View>
  );
}

export function ProfileNavItem({ label, value, onPress }: LabelledItemProps & { onPress: () => void }) {
  return (
    <PressableView role="button" activeOpacity={0.5} style={profileStyles().row} onPress={onPress}>
      <LabelAndValue label={label} value={value} />
      <Icon name="IconDisclosureRight" style={profileStyles().disclosureIcon} />
    </PressableView>
  );
}

interface SocialLoginItemProps {
  label: string;
  isConnect: boolean;
  toggleSwitch: () => void;
}

/**
 * The callback takes no argument, so the new switch position isn't passed on. The switch shows
 * `isConnect`, which changes when the caller renders the row again with new data.
 */
export function ProfileSocialLoginItemView({ label, isConnect, toggleSwitch }: SocialLoginItemProps) {
  return (
    <View style={profileStyles().row}>
      <Text style={profileStyles().text}>{label}</Text>
      <Switch label={label} value={isConnect} onValueChange={toggleSwitch} />
    </View>
  );
}

/**
 * Renders nothing for a missing or empty address. The separator of the last address spans the full
 * width, because it belongs to the outer view. For other addresses it belongs to the inner view,
 * which the outer padding of 20 indents on both sides.
 */
export function ProfileAddressItem({ address, last = false }: { address?: DeliveryAddress; last?: boolean }) {
  if (!address || isEmpty(address)) return null;
  const styles = profileStyles();
  // The phone number goes on the last line, formatted if possible. Missing entries are dropped
  // before joining, so two address lines without a phone number give two lines of text and no
  // blank one.
  const lines = [...(address.formattedAddressLines ?? []), address.phoneData?.formatted || address.phone];
  // An address can have both labels, one or none. The "delivery" label depends on `isPrimary`, and
  // "billing" comes first because the order follows this array.
  const addressTypes = (['billing', 'delivery'] as const).filter((type) =>
    type === 'billing' ? address.isBilling : address.isPrimary,
  );
  return (
    <View style={[styles.address, last && styles.underlined]}>
      <View style={[styles.addressContent, !last && styles.underlined]}>
        <Text style={[styles.addressText, styles.addressName]}>
          {nameOrderHelper.orderString(address.firstName, address.lastName)}
        </Text>
        <Text style={styles.addressText}>{lines.filter(Boolean).join('\n')}</Text>
        <View style={styles.addressTypes}>
          {addressTypes.map((type) => (
            <View key={type} style={styles.addressType}>
              <Icon name="IconTick" width={14} height={14} style={styles.tick} />
              <Text style={styles.addressTypeText}>{t(`screens.profile.addressItem.type.${type}`)}</Text>
            </View>
          ))}
        </View>
      </View>
    </View>
  );
}
