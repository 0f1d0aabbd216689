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

export const FULL_SHEET_HEIGHT = 590;
export const INITIAL_SHEET_HEIGHT = 400;
const LOWER_SNAP_POINTS = [INITIAL_SHEET_HEIGHT, 300, 0];
const [FULL_SNAP_INDEX, CLOSED_SNAP_INDEX] = [0, LOWER_SNAP_POINTS.length];

interface PhoneSheetProps {
  phone: PhoneValue;
  isLoginLoading: boolean;
  canSkip: boolean;
  /** Receives the sheet's position, from 0 (fully open) to 1 (closed). */
  position: Animated.Value;
  onChange: (phone: PhoneValue) => void;
  onContinue: () => void;
  onSkip: () => void;
  onClosed: () => void;
}

/**
 * Asks for the phone number in a bottom sheet that opens on mount. Unmount the sheet once it has closed.
 * Otherwise, its hidden controls could still receive focus.
 */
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
  const sheetRef = useRef<DraggableBottomSheetHandle>(null);
  const { height, insets } = useWindow();
  const fullHeight = Math.max(Math.min(FULL_SHEET_HEIGHT, height - insets.top), INITIAL_SHEET_HEIGHT + 1);
  const canContinue = phone.phoneNumber !== '' && !isLoginLoading;

  const closeSheet = useCallback(() => {
    Keyboard.dismiss();
    sheetRef.current?.snapTo(CLOSED_SNAP_INDEX);
    return true;
  }, []);
  useFocusEffect(useCallback(() => onBackKey(closeSheet), [closeSheet]));

  function submit() {
    if (!canContinue) return;
    closeSheet();
    onContinue();
  }

  return (
    <DraggableBottomSheet
      ref={sheetRef}
      snapPoints={[fullHeight, ...LOWER_SNAP_POINTS]}
      initialSnapPoint={INITIAL_SHEET_HEIGHT}
      callbackNode={position}
      enableGradientCover={false}
      onCloseEnd={onClosed}
      headerContainerStyle={styles().sheetHeader}
      renderHeader={
        <PressableView
          role="button"
          aria-label={t('ui.alert.close')}
          style={styles().sheetCloseArea}
          onPress={closeSheet}
        />
      }
      renderContent={
        <View style={styles().sheetContent}>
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
            onFocus={() => sheetRef.current?.snapTo(FULL_SNAP_INDEX)}
          />
          <Button title={t('screens.loginRegister.continue')} disabled={!canContinue} onPress={submit} />
          {canSkip && <LinkButton title={t('screens.loginRegister.continueAsGuest')} onPress={onSkip} />}
        </View>
      }
    />
  );
}
