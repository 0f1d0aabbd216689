import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { RadioButton } from '@/components/forms/radio-button';
import { Tick } from '@/components/forms/tick';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { DeliveryAddress } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { getTextFromHtml } from '@/helpers/html';
import { nameOrderHelper } from '@/helpers/names';
import type { DefaultAddressField } from '@/services/address/default-address';
import styles from './styles';

/** Props that have the same value for every row of the list. */
export interface AddressRowProps {
  selectable: boolean;
  isBillingEnabled: boolean;
  isSavingDefault: boolean;
  onSelectItem: (address: DeliveryAddress) => void;
  onPressItem: (address: DeliveryAddress) => void;
  onToggleDefault: (field: DefaultAddressField, address: DeliveryAddress) => void;
}

interface AddressListItemProps extends AddressRowProps {
  address: DeliveryAddress;
  selected: boolean;
}

export function AddressListItem({
  address,
  selected,
  selectable,
  isBillingEnabled,
  isSavingDefault,
  ...handlers
}: AddressListItemProps) {
  const addressText = formatAddress(
    getTextFromHtml(address.description, 'address') || address.formattedAddressLines,
    ', ',
  );
  const defaultFields: DefaultAddressField[] = isBillingEnabled ? ['isBilling', 'isPrimary'] : ['isPrimary'];
  return (
    <View style={styles().row}>
      <View style={styles().column}>
        <PressableView
          role={selectable ? 'radio' : 'link'}
          aria-checked={selectable ? selected : undefined}
          activeOpacity={0.5}
          onPress={() => (selectable ? handlers.onSelectItem(address) : handlers.onPressItem(address))}
          style={[styles().content, !selectable && styles().aboveTicks]}
        >
          {selectable && <RadioButton selected={selected} />}
          <View style={styles().column}>
            <Text style={styles().name}>
              {nameOrderHelper.orderString(address.firstName, address.lastName)}
            </Text>
            <Text
              style={styles().address}
            >{`${addressText}\n${address.phoneData?.formatted || address.phone || ''}`}</Text>
          </View>
        </PressableView>
        {!selectable && (
          <View style={[styles().ticks, !defaultFields.some((field) => address[field]) && styles().unticked]}>
            {defaultFields.map((field) => (
              <Tick
                key={field}
                value={address[field]}
                label={t(`screens.addressEdit.formField.${field}.label`)}
                disabled={isSavingDefault}
                labelStyle={styles().tickLabel}
                labelActiveStyle={styles().tickLabelActive}
                onValueChange={() => handlers.onToggleDefault(field, address)}
              />
            ))}
          </View>
        )}
      </View>
      <PressableView
        role="button"
        aria-label={`${t('screens.addressEdit.bottomSheetTitle.edit')}: ${addressText}`}
        activeOpacity={0.5}
        onPress={() => handlers.onPressItem(address)}
        style={styles().disclosureButton}
      >
        <Icon name="IconDisclosureRight" style={styles().disclosureIcon} />
      </PressableView>
    </View>
  );
}
