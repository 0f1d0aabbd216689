/*
 * Renders development samples of the text inputs in their main states: empty, filled, with an
 * error, disabled, with an icon and as a button. The editable text samples are controlled by one
 * shared string, so a change in one shows up in the others. The PIN sample keeps its own value.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CustomTextInput } from '@/components/forms/custom-text-input';
import { FormInput } from '@/components/forms/form-input';
import { PinCodeInput } from '@/components/forms/pin-code-input';
import { TextField } from '@/components/forms/text-field';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { Sample } from '../Sample';

const gapStyle = { gap: 12 };

export function TextFieldsSection() {
  // Shared on purpose across samples: pressing the button-like `FormInput` sets "Ada" in the other
  // fields too. The second `TextField` shows `text || 'Ada'`, so it falls back to "Ada" whenever
  // the shared text is empty.
  const [text, setText] = useState('');
  // Set through `onFulfill` and not on each digit. Backspace resets the whole code to an empty
  // string instead of removing one character.
  const [code, setCode] = useState('');
  const firstNameLabel = t('screens.addressEdit.formField.firstName.label');
  // The translated label is inserted into the error message, so the message names the field in the
  // same language as the label above it.
  const requiredError = t('screens.addressEdit.formField.firstName.errors.required', {
    label: firstNameLabel,
  });
  return (
    <>
      <Sample name="TextField: empty, filled, with an error, disabled" style={gapStyle}>
        <TextField label={firstNameLabel} required value={text} placeholder="Ada" onChange={setText} />
        <TextField label={firstNameLabel} value={text || 'Ada'} onChange={setText} />
        <TextField label={firstNameLabel} required value={text} errors={requiredError} onChange={setText} />
        <TextField label={firstNameLabel} disabled value="Ada" />
      </Sample>
      <Sample name="FormInput: with a hint, as a button, disabled" style={gapStyle}>
        <FormInput
          inputType="textInput"
          aria-label="Note"
          value={text}
          onChangeText={setText}
          displayErrorMessage={false}
          hints={t('screens.sizePicker.selectSize', { defaultValue: 'At most 20 characters' })}
          maxLength={20}
        />
        <FormInput
          inputType="other"
          value={text}
          placeholder={firstNameLabel}
          textIcon="IconCaretDown"
          onInputBoxPress={() => setText('Ada')}
        />
        <FormInput
          inputType="other"
          isEditable={false}
          value="Ada"
          textIcon="IconCaretDown"
          onInputBoxPress={() => {}}
        />
      </Sample>
      <Sample name="CustomTextInput" style={gapStyle}>
        <CustomTextInput
          aria-label="Search"
          icon={() => <Icon name="IconSearch" />}
          value={text}
          onChangeText={setText}
        />
        <CustomTextInput
          aria-label="Search"
          icon={<Icon name="IconSearch" />}
          iconPosition="end"
          value={text}
          onChangeText={setText}
        />
      </Sample>
      <Sample name="PinCodeInput">
        <View style={{ alignItems: 'center' }}>
          <PinCodeInput
            aria-label={t('screens.register.formField.token.label')}
            value={code}
            onFulfill={setCode}
            onBackspace={() => setCode('')}
            cellStyle={{ marginHorizontal: 4 }}
          />
        </View>
      </Sample>
    </>
  );
}
