import { useCallback, useRef } from 'react';
import { type Animated, Keyboard, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { PressableView } from '@/components/buttons/pressable-view';
import { PhoneInput, type PhoneValue } from '@/components/forms/phone-input';
import { Text } from '@/components/layout/text';
import {
  DraggableBottomSheet,
  type DraggableBottomSheetHandle,
} from '@/components/overlays/draggable-bottom-sheet';
import { t } from '@/core/locale';
import { useFocusEffect } from '@/core/navigator';
import { onBackKey } from '@/platform/back';
import { useWindow } from '@/platform/window';
import styles from './styles';

export const FULL_SHEET = 590;
export const FIRST_STOP = 400;
const LOWER_STOPS = [FIRST_STOP, 300, 0];
const [FULL, CLOSED] = [0, LOWER_STOPS.length];

interface PhoneSheetProps {
  phone: PhoneValue;
  isLoginLoading: boolean;
  canSkip: boolean;
  /** Follows the sheet: 0 when fully open, 1 when closed. */
  position: Animated.Value;
  onChange: (phone: PhoneValue) => void;
  onContinue: () => void;
  onSkip: () => void;
  onClosed: () => void;
}

/** Opens when it is mounted; a closed sheet is removed, so that its controls cannot take the focus. */
export function PhoneSheet({
  phone,
  isLoginLoading,
  canSkip,
  position,
  onChange,
  onContinue,
  onSkip,
  onClosed,
}: PhoneSheetProps) {
  const sheet = useRef<DraggableBottomSheetHandle>(null);
  const { height, insets } = useWindow();
  const fullHeight = Math.max(Math.min(FULL_SHEET, height - insets.top), FIRST_STOP + 1);
  const canContinue = phone.phoneNumber !== '' && !isLoginLoading;

  const close = useCallback(() => {
    Keyboard.dismiss();
    sheet.current?.snapTo(CLOSED);
    return true;
  }, []);
  useFocusEffect(useCallback(() => onBackKey(close), [close]));

  function submit() {
    if (!canContinue) return;
    close();
    onContinue();
  }

  return (
    <DraggableBottomSheet
      ref={sheet}
      snapPoints={[fullHeight, ...LOWER_STOPS]}
      initialSnapPoint={FIRST_STOP}
      callbackNode={position}
      enableGradientCover={false}
      onCloseEnd={onClosed}
      headerContainerStyle={styles().sheetHeader}
      renderHeader={
        <PressableView
          role="button"
          aria-label={t('ui.alert.close')}
          style={styles().sheetCloser}
          onPress={close}
        />
      }
      renderContent={
        <View style={styles().sheet}>
          <Text role="heading" style={styles().sheetTitle}>
            {t('screens.loginRegister.title')}
          </Text>
          <Text style={styles().sheetMessage}>{t('screens.loginRegister.message')}</Text>
          <PhoneInput
            required
            label={t('screens.loginRegister.phone.label')}
            {...phone}
            phoneNumberInputProps={{ returnKeyType: 'go', onSubmitEditing: submit }}
            onChange={onChange}
            onFocus={() => sheet.current?.snapTo(FULL)}
          />
          <Button title={t('screens.loginRegister.continue')} disabled={!canContinue} onPress={submit} />
          {canSkip && <LinkButton title={t('screens.loginRegister.continueAsGuest')} onPress={onSkip} />}
        </View>
      }
    />
  );
}
