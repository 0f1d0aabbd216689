import type { Ref } from 'react';
import { View, type ViewInstance } from 'react-native';
import { CountDownButton } from '@/components/buttons/count-down-button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { FieldFrame, getErrorText } from '@/components/forms/form-input';
import type { FieldRecord } from './types';

// Use a small font for these long titles, because browsers don't support `adjustsFontSizeToFit`.
const TITLE_STYLE = { fontSize: 14 };

/**
 * Shows buttons that send a verification code to the phone number or e-mail address in `value`. Resets their
 * countdowns when `value` changes.
 */
export function SendTokenButtons({
  value,
  sendButtons = [],
  errors,
  controlRef,
}: FieldRecord & { controlRef: Ref<ViewInstance> }) {
  return (
    <FieldFrame message={{ kind: 'error', text: getErrorText(errors) }}>
      <View key={value}>
        {sendButtons.map(({ isLink, ...button }, index) => (
          <CountDownButton
            {...button}
            key={button.textSend ?? ''}
            ref={index === 0 ? controlRef : undefined}
            Component={isLink ? LinkButton : undefined}
            outlined
            numberOfLines={2}
            adjustsFontSizeToFit
            textStyle={TITLE_STYLE}
            disabled={!value}
          />
        ))}
      </View>
    </FieldFrame>
  );
}
