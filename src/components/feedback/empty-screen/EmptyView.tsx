import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button, type ButtonEntry, tertiaryByDefault } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import styles from './styles';

export interface EmptyViewProps {
  icon?: ReactNode;
  title?: string;
  /** The title is an error message, which screen readers announce at once. */
  isAlert?: boolean;
  subtitle?: string;
  /** Rendered between the texts and the buttons. */
  children?: ReactNode;
  buttons?: ButtonEntry[] | false | null;
  containerOverride?: StyleProp<ViewStyle>;
  contentViewOverride?: StyleProp<ViewStyle>;
  iconContainerOverride?: StyleProp<ViewStyle>;
  titleTextOverride?: StyleProp<TextStyle>;
  subtitleTextOverride?: StyleProp<TextStyle>;
  buttonContainerOverride?: StyleProp<ViewStyle>;
}

/** The layout of an empty state. It knows no HTML, so the first page can show a failure without the parser. */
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
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons keep their places
                key={`empty-button-${index}`}
                {...tertiaryByDefault(button)}
              />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}
