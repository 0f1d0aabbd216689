import type { Ref } from 'react';
import { View, type ViewInstance } from 'react-native';
import { CountDownButton } from '@/components/buttons/count-down-button';
import { LinkButton } from '@/components/buttons/link-button/LinkButton';
import { FieldFrame, getErrorText } from '@/components/forms/form-input';
import type { FieldRecord } from './types';

// The titles are long, and a browser cannot shrink them to fit.
const TITLE = { fontSize: 14 };

/** The buttons that request a code for the recipient in `value`; another recipient gets fresh count-downs. */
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
            textStyle={TITLE}
            disabled={!value}
          />
        ))}
      </View>
    </FieldFrame>
  );
}
