import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ContentGroup, ContentGroupLine } from '@/core/records';
import type { ConfigOptions } from './config-options';
import type { LineRoute } from './line-routes';

/** A content group line with its parsed options and the route that it links to. */
export type ResolvedLine = Omit<ContentGroupLine, 'configOptions'> & {
  configOptions: ConfigOptions;
  route?: LineRoute;
};

export type TemplateStyles = Partial<
  Record<'bannerImageContainer' | 'bannerImage' | 'banner2ColItem' | 'item', StyleProp<ViewStyle>>
>;

/** A value for all lines of a group, or a function that returns the value for each line. */
export type PerLine<Value> = Value | ((line: ResolvedLine) => Value);

/**
 * The group or line that a template renders. A nested group also has the fields of the line that links to it.
 */
export interface TemplateProps extends Pick<ResolvedLine, 'name' | 'attachment' | 'route' | 'template'> {
  configOptions: ConfigOptions;
  lines: readonly ResolvedLine[];
  body?: ContentGroup['body'];
  /** The code or ID with which the group was requested. */
  code?: string | number | null;
  isActive?: boolean;
  templateStyles?: TemplateStyles;
  /** Renders an error if the group or its template's code fails to load. By default, nothing is shown. */
  renderFailure?: (failure: unknown, onRetry: () => void) => ReactNode;
}
