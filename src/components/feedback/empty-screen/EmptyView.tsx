import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { type ActionButtonProps, addDefaultVariant, Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface EmptyViewProps {
  icon?: ReactNode;
  title?: string;
  /** Whether the title is an error message, which screen readers announce immediately. */
  isAlert?: boolean;
  subtitle?: string;
  /** Rendered between the text and the buttons. */
  children?: ReactNode;
  buttons?: ActionButtonProps[] | false | null;
  containerOverride?: StyleProp<ViewStyle>;
  contentViewOverride?: StyleProp<ViewStyle>;
  iconContainerOverride?: StyleProp<ViewStyle>;
  titleTextOverride?: StyleProp<TextStyle>;
  subtitleTextOverride?: StyleProp<TextStyle>;
  buttonContainerOverride?: StyleProp<ViewStyle>;
}

/** Renders an empty state without HTML support, to keep the HTML parser out of the initial bundle. */
export function EmptyView({
  icon,
  title,
  isAlert,
  subtitle,
  children,
  buttons,
  containerOverride,
  contentViewOverride,
  iconContainerOverride,
  titleTextOverride,
  subtitleTextOverride,
  buttonContainerOverride,
}: EmptyViewProps) {
  return (
    <View style={[styles().container, containerOverride]}>
      <View style={[styles({ hasIcon: Boolean(icon) }).content, contentViewOverride]}>
        {Boolean(icon) && <View style={[styles().icon, iconContainerOverride]}>{icon}</View>}
        {Boolean(title) && (
          <Text role={isAlert ? 'alert' : 'heading'} style={[styles().title, titleTextOverride]}>
            {title}
          </Text>
        )}
        {Boolean(subtitle) && <Text style={[styles().subtitle, subtitleTextOverride]}>{subtitle}</Text>}
        {children}
        {Array.isArray(buttons) && buttons.length > 0 && (
          <View style={[styles().buttons, buttonContainerOverride]}>
            {buttons.map((button, index) => (
              <Button
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons are never reordered
                key={`empty-button-${index}`}
                {...addDefaultVariant(button)}
              />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}
