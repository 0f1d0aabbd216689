/*
 * Adds optional HTML to the plain `EmptyView`, which receives it as children and draws it between
 * the subtitle and the buttons.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { EmptyView, type EmptyViewProps } from './EmptyView';
import styles from './styles';

export interface EmptyScreenProps extends Omit<EmptyViewProps, 'children'> {
  html?: string | null;
  htmlOverride?: StyleProp<ViewStyle>;
  htmlTagsStylesOverride?: HTMLViewProps['tagsStylesOverride'];
}

/** Shows the empty state of a screen or list. The route's `params` override the props. */
export function EmptyScreen({ params, ...props }: EmptyScreenProps & { params?: EmptyScreenProps }) {
  // Separates the HTML props from those that `EmptyView` understands. As `params` are spread last,
  // a key they contain wins even if its value is undefined.
  const { html, htmlOverride, htmlTagsStylesOverride, ...view } = { ...props, ...params };
  return (
    <EmptyView {...view}>
      {Boolean(html) && (
        <HTMLView
          html={html}
          tagsStylesOverride={{ p: styles().paragraph, ...htmlTagsStylesOverride }}
          containerStyleOverride={htmlOverride}
        />
      )}
    </EmptyView>
  );
}
