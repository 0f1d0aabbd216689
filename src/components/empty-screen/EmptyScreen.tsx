/*
 * Draws an optional icon, title, subtitle and set of buttons, leaving out each part that has no
 * content. `EmptyScreen` merges its props with the route's `params` and hands the result to
 * `EmptyView`, which keeps no state. The override styles come after the default ones in each style
 * array, so they win.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '@/components/button';
import styles from './styles';

/** Drawn in the tertiary colours unless it names another look. */
export type EmptyScreenButton = ButtonProps & { primary?: boolean };

export interface EmptyScreenProps {
  icon?: ReactNode;
  title?: string;
  subtitle?: string;
  /**
   * `false` and null let a caller write `condition && [...]`; like an empty array, they draw no
   * button container.
   */
  buttons?: EmptyScreenButton[] | false | null;
  containerOverride?: StyleProp<ViewStyle>;
  contentViewOverride?: StyleProp<ViewStyle>;
  iconContainerOverride?: StyleProp<ViewStyle>;
  titleTextOverride?: StyleProp<TextStyle>;
  subtitleTextOverride?: StyleProp<TextStyle>;
  buttonContainerOverride?: StyleProp<ViewStyle>;
}

/**
 * The button props that name a look. Only the presence of a key counts: `{ secondary: false }`
 * also turns off the tertiary default.
 */
const LOOKS = ['primary', 'secondary', 'tertiary'];

function EmptyView({
  icon,
  title,
  subtitle,
  buttons,
  containerOverride,
  contentViewOverride,
  iconContainerOverride,
  titleTextOverride,
  subtitleTextOverride,
  buttonContainerOverride,
}: EmptyScreenProps) {
  // `Boolean(...)` keeps an empty string from becoming a direct child of a `View`, since React
  // Native expects strings inside a `Text`.
  return (
    <View style={[styles().container, containerOverride]}>
      <View style={[styles().content, contentViewOverride]}>
        {Boolean(icon) && <View style={[styles().icon, iconContainerOverride]}>{icon}</View>}
        {Boolean(title) && (
          <Text role="heading" style={[styles().title, titleTextOverride]}>
            {title}
          </Text>
        )}
        {Boolean(subtitle) && <Text style={[styles().subtitle, subtitleTextOverride]}>{subtitle}</Text>}
        {Array.isArray(buttons) && buttons.length > 0 && (
          <View style={[styles().buttons, buttonContainerOverride]}>
            {buttons.map((button, index) => (
              <Button
                // biome-ignore lint/suspicious/noArrayIndexKey: the buttons keep their places
                key={`empty-button-${index}`}
                tertiary={!LOOKS.some((look) => look in button)}
                {...button}
              />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

/** What a screen or list shows when it has nothing else. Where it is a route of its own, `params` win. */
export function EmptyScreen({ params, ...props }: EmptyScreenProps & { params?: EmptyScreenProps }) {
  // A key that is present in `params` wins even if its value is undefined.
  return <EmptyView {...props} {...params} />;
}
