import { useState } from 'react';
import { CustomisedDatePicker } from '@/components/pickers/customised-date-picker';
import { CustomisedDropdown } from '@/components/pickers/customised-dropdown';
import { DateOfBirthPicker, DatePicker } from '@/components/pickers/date-picker';
import { ModalDropdownPicker } from '@/components/pickers/modal-dropdown-picker';
import { SelectorDialogPicker } from '@/components/pickers/selector-dialog-picker';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import { Sample } from '../Sample';

const gap = { gap: 12 };
const numbers = Array.from({ length: 9999 }, (_, index) => ({ id: index + 1, name: String(index + 1) }));

export function Pickers() {
  const [chosen, setChosen] = useState(-1);
  const [quantity, setQuantity] = useState(500);
  const [text, setText] = useState('');
  const [date, setDate] = useState('1990-05-20');
  const shops = [t('ui.shop.main_shop'), t('ui.shop.second_shop'), 'Central', 'Kowloon', 'Sha Tin', 'Tai Po'];
  const picker = {
    title: t('ui.bottomTabBar.label.stores'),
    placeholder: t('screens.register.formField.locale.placeholder'),
    dataSource: shops.map((name, id) => ({ id, name, disabled: id === 3 })),
    selectedId: chosen,
    onSelect: setChosen,
  };
  return (
    <>
      <Sample name="SelectorDialogPicker: to clear, with an error, disabled" style={gap}>
        <SelectorDialogPicker {...picker} enableClear />
        <SelectorDialogPicker {...picker} error />
        <SelectorDialogPicker {...picker} disabled />
      </Sample>
      <Sample name="SelectorDialogPicker: 9999 options">
        <SelectorDialogPicker
          title={t('screens.cart.item.chooseQuantity')}
          dataSource={numbers}
          selectedId={quantity}
          onSelect={(index) => setQuantity(index + 1)}
        />
      </Sample>
      <Sample name="ModalDropdownPicker" style={gap}>
        <ModalDropdownPicker
          value={text}
          options={shops}
          placeholder={picker.placeholder}
          onSelect={(_, value) => setText(value)}
        />
      </Sample>
      <Sample name="CustomisedDropdown, over SelectionDialog: highlighted, disabled" style={gap}>
        {[{}, { highlight: true }, { disabled: true }].map((look) => (
          <CustomisedDropdown
            key={JSON.stringify(look)}
            {...look}
            title={picker.title}
            list={shops}
            value={text || undefined}
            callback={(index) => setText(shops[index]!)}
          />
        ))}
      </Sample>
      <Sample name="CustomisedDatePicker" style={gap}>
        <CustomisedDatePicker inputFormat={['DD', 'MMMM', 'YYYY']} defaultDate={date} onChange={setDate} />
        <CustomisedDatePicker inputFormat={['YYYY', 'M', 'Do']} defaultDate={date} disabled />
      </Sample>
      <Sample name="DatePicker, DateOfBirthPicker" style={gap}>
        <DatePicker defaultDate={date} onChange={(day) => setDate(dayjs(day).format('YYYY-MM-DD'))} />
        <DateOfBirthPicker placeholder={picker.placeholder} />
        <DateOfBirthPicker placeholder={picker.placeholder} error />
      </Sample>
    </>
  );
}
