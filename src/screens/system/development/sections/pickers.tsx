import { useState } from 'react';
import { CustomisedDatePicker } from '@/components/pickers/customised-date-picker';
import { CustomisedDropdown } from '@/components/pickers/customised-dropdown';
import { DateOfBirthPicker, DatePicker } from '@/components/pickers/date-picker';
import { ModalDropdownPicker } from '@/components/pickers/modal-dropdown-picker';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import { Sample } from '../Sample';

const gapStyle = { gap: 12 };
const quantityOptions = Array.from({ length: 9999 }, (_, index) => ({
  id: index + 1,
  name: String(index + 1),
}));

export function PickersSection() {
  const [selectedShopId, setSelectedShopId] = useState(-1);
  const [quantity, setQuantity] = useState(500);
  const [text, setText] = useState('');
  const [date, setDate] = useState('1990-05-20');
  const shopNames = [
    t('ui.shop.main_shop'),
    t('ui.shop.second_shop'),
    'Central',
    'Kowloon',
    'Sha Tin',
    'Tai Po',
  ];
  const pickerProps = {
    title: t('ui.bottomTabBar.label.stores'),
    placeholder: t('screens.register.formField.locale.placeholder'),
    dataSource: shopNames.map((name, id) => ({ id, name, disabled: id === 3 })),
    selectedId: selectedShopId,
    onSelect: setSelectedShopId,
  };
  return (
    <>
      <Sample name="SelectorDialogPicker: clearable, with an error, disabled" style={gapStyle}>
        <SelectorDialogPicker {...pickerProps} enableClear />
        <SelectorDialogPicker {...pickerProps} error />
        <SelectorDialogPicker {...pickerProps} disabled />
      </Sample>
      <Sample name="SelectorDialogPicker: 9999 options">
        <SelectorDialogPicker
          title={t('screens.cart.item.chooseQuantity')}
          dataSource={quantityOptions}
          selectedId={quantity}
          onSelect={(index) => setQuantity(index + 1)}
        />
      </Sample>
      <Sample name="ModalDropdownPicker" style={gapStyle}>
        <ModalDropdownPicker
          value={text}
          options={shopNames}
          placeholder={pickerProps.placeholder}
          onSelect={(_, value) => setText(value)}
        />
      </Sample>
      <Sample
        name="CustomisedDropdown with a SelectionDialog: default, highlighted, disabled"
        style={gapStyle}
      >
        {[{}, { highlight: true }, { disabled: true }].map((variantProps) => (
          <CustomisedDropdown
            key={JSON.stringify(variantProps)}
            {...variantProps}
            title={pickerProps.title}
            list={shopNames}
            value={text || undefined}
            callback={(index) => setText(shopNames[index]!)}
          />
        ))}
      </Sample>
      <Sample name="CustomisedDatePicker" style={gapStyle}>
        <CustomisedDatePicker inputFormat={['DD', 'MMMM', 'YYYY']} defaultDate={date} onChange={setDate} />
        <CustomisedDatePicker inputFormat={['YYYY', 'M', 'Do']} defaultDate={date} disabled />
      </Sample>
      <Sample name="DatePicker, DateOfBirthPicker" style={gapStyle}>
        <DatePicker defaultDate={date} onChange={(day) => setDate(dayjs(day).format('YYYY-MM-DD'))} />
        <DateOfBirthPicker placeholder={pickerProps.placeholder} />
        <DateOfBirthPicker placeholder={pickerProps.placeholder} error />
      </Sample>
    </>
  );
}
