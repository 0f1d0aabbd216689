import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { device } from '@/platform/device';
import styles from './styles';

export interface FieldFrameProps {
  label?: string | null;
  required?: boolean;
  /** ID of the asterisk that marks a required field, for the control's `aria-describedby`. */
  asteriskId?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** Called when the label is clicked in a browser. */
  onLabelPress?: () => void;
  /** The error or hint below the control. */
  message?: FieldMessage | null;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export interface FieldMessage {
  /** ID of the message, for the control's `aria-describedby`. */
  id?: string;
  kind: 'error' | 'hint';
  text: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Renders the label above a form control, and the error or hint below it. */
export function FieldFrame(props: FieldFrameProps) {
  const { label, required, asteriskId, labelStyle, onLabelPress, message, style, children } = props;
  return (
    <View style={style}>
      {label ? (
        <View style={styles().labelBox}>
          <Text style={[styles().label, labelStyle]} onPress={device.os === 'web' ? onLabelPress : undefined}>
            {label}
          </Text>
          {required && (
            <Text id={asteriskId} spokenText={t('ui.accessibility.required')} style={styles().asterisk}>
              *
            </Text>
          )}
        </View>
      ) : null}
      {children}
      {message?.text ? (
        <View style={message.style}>
          <Text
            key={message.kind}
            id={message.id}
            role={message.kind === 'error' ? 'alert' : undefined}
            style={[styles()[message.kind], message.textStyle]}
          >
            {message.text}
          </Text>
        </View>
      ) : null}
    </View>
  );
}
