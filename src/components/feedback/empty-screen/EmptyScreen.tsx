import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button, type ButtonEntry, tertiaryByDefault } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import styles from './styles';

export interface EmptyScreenProps {
  icon?: ReactNode;
  title?: string;
  /** The title is an error message, which screen readers announce at once. */
  isAlert?: boolean;
  subtitle?: string;
  html?: string | null;
  buttons?: ButtonEntry[] | false | null;
  containerOverride?: StyleProp<ViewStyle>;
  contentViewOverride?: StyleProp<ViewStyle>;
  iconContainerOverride?: StyleProp<ViewStyle>;
  titleTextOverride?: StyleProp<TextStyle>;
  subtitleTextOverride?: StyleProp<TextStyle>;
  htmlOverride?: StyleProp<ViewStyle>;
  htmlTagsStylesOverride?: HTMLViewProps['tagsStylesOverride'];
  buttonContainerOverride?: StyleProp<ViewStyle>;
}

function EmptyView({
  icon,
  title,
  isAlert,
  subtitle,
  html,
  buttons,
  containerOverride,
  contentViewOverride,
  iconContainerOverride,
  titleTextOverride,
  subtitleTextOverride,
  htmlOverride,
  htmlTagsStylesOverride,
  buttonContainerOverride,
}: EmptyScreenProps) {
  return (
    <View style={[styles().container, containerOverride]}>
      <View style={[styles().content, contentViewOverride]}>
        {Boolean(icon) && <View style={[styles().icon, iconContainerOverride]}>{icon}</View>}
        {Boolean(title) && (
          <Text role={isAlert ? 'alert' : 'heading'} style={[styles().title, titleTextOverride]}>
            {title}
          </Text>
        )}
        {Boolean(subtitle) && <Text style={[styles().subtitle, subtitleTextOverride]}>{subtitle}</Text>}
        {Boolean(html) && (
          <HTMLView
            html={html}
            tagsStylesOverride={{ p: styles().paragraph, ...htmlTagsStylesOverride }}
            containerStyleOverride={htmlOverride}
          />
        )}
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

/** The empty state of a screen or list. Route `params` override the props. */
export function EmptyScreen({ params, ...props }: EmptyScreenProps & { params?: EmptyScreenProps }) {
  return <EmptyView {...props} {...params} />;
}
