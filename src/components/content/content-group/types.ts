import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ContentGroup, ContentGroupLine } from '@/core/records';
import type { ConfigOptions } from './config-options';
import type { LineRoute } from './line-routes';

/** A line with its route worked out and its options coerced. */
export type ResolvedLine = Omit<ContentGroupLine, 'configOptions'> & {
  configOptions: ConfigOptions;
  route?: LineRoute;
};

export type TemplateStyles = Partial<
  Record<'bannerImageContainer' | 'bannerImage' | 'banner2ColItem' | 'item', StyleProp<ViewStyle>>
>;

export type PerLine<Value> = Value | ((line: ResolvedLine) => Value);

/** What a template renders: a group, or a single line. A nested group also has the fields of its line. */
export interface TemplateProps extends Pick<ResolvedLine, 'name' | 'attachment' | 'route' | 'template'> {
  configOptions: ConfigOptions;
  lines: readonly ResolvedLine[];
  body?: ContentGroup['body'];
  /** What the group was asked for by. */
  code?: string | number | null;
  isActive?: boolean;
  templateStyles?: TemplateStyles;
  /** Shown when the group or its template's code cannot be loaded; by default nothing is. */
  renderFailure?: (failure: unknown, onRetry: () => void) => ReactNode;
}
