import { createContext, memo, type ReactNode, use, useCallback, useEffect, useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { afterFirstScreen } from '@/core/first-screen';
import type { ContentGroupLine } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { useSubscribeToOrderMethod, useSubscribeToSettings } from '@/core/store/subscriptions';
import { ProductGroupWidget } from '../widgets/product-group/ProductGroupWidget';
import { resolveConfigOptions } from './config-options';
import { getLineRoute } from './line-routes';
import { countFirstScreenLines } from './load-content-group';
import { ContentGroupTemplate, isImageTemplate, TemplatePlaceholder } from './templates/ContentGroupTemplate';
import type { PerLine, ResolvedLine, TemplateProps, TemplateStyles } from './types';
import { type RefreshOptions, useContentGroup } from './use-content-group';

export interface ContentGroupRendererProps
  extends RefreshOptions,
    Pick<TemplateProps, 'name' | 'attachment' | 'route' | 'isActive' | 'code' | 'renderFailure'> {
  /** The group's ID. If this is not a number, `code` is used instead. */
  id?: number | string | null;
  /** The template for the whole group, or "ContentGroup" to render each line with its own template. */
  template: string | null | undefined;
  configOptions?: Record<string, unknown> | null;
  contentContainerStyle?: StyleProp<ViewStyle>;
  contentGroupLineStyle?: PerLine<StyleProp<ViewStyle>>;
  templateStyles?: PerLine<TemplateStyles | undefined>;
  /** Delays rendering the offscreen lines until the home screen has loaded. */
  defersOffscreenLines?: boolean;
  /** Shown while the group is loading. */
  placeholder?: ReactNode;
  /**
   * Called on mount, and whenever the group becomes empty or is no longer empty. A group that failed to load
   * counts as empty.
   */
  onEmptyChange?: (isEmpty: boolean) => void;
}

/**
 * IDs of all groups that contain the current group. Prevents infinite recursion if a group contains itself.
 */
const AncestorGroupsContext = createContext<readonly number[]>([]);

function useResolvedLines(lines: readonly ContentGroupLine[] | null | undefined): readonly ResolvedLine[] {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  return useMemo(
    () =>
      (lines ?? []).map((line) => ({
        ...line,
        configOptions: resolveConfigOptions(line.configOptions),
        route: getLineRoute(line, isLoggedIn),
      })),
    [lines, isLoggedIn],
  );
}

/** Loads and renders a content group: banners, text and widgets that the shop edits on the server. */
export function ContentGroupRenderer(props: ContentGroupRendererProps) {
  const { id, code, template, templateStyles } = props;
  const groupReference = typeof id === 'number' ? id : (code ?? '') === '' ? undefined : String(code);
  const request = useContentGroup(groupReference, props);
  const ancestorIds = use(AncestorGroupsContext);
  const groupId = request.data?.id;
  const nestedAncestorIds = useMemo(
    () => (groupId === undefined ? ancestorIds : [...ancestorIds, groupId]),
    [ancestorIds, groupId],
  );
  const lines = useResolvedLines(request.data?.contentGroupLines);

  const hasNoLines = request.status === 'ready' && !request.data.contentGroupLines?.length;
  const isEmpty =
    request.status === 'failed' || (hasNoLines && !props.attachment && isImageTemplate(template));
  // biome-ignore lint/correctness/useExhaustiveDependencies: report changes only, not new callbacks
  useEffect(() => {
    props.onEmptyChange?.(isEmpty);
  }, [isEmpty]);

  if (groupReference === undefined) return null;
  if (request.status === 'loading') return props.placeholder;
  if (request.status === 'failed') {
    return (
      props.renderFailure?.(request.failure, request.reload) ?? <RetryOnReconnect onRetry={request.reload} />
    );
  }
  const { data: contentGroup, version } = request;
  if (ancestorIds.includes(contentGroup.id)) return null;

  return (
    <AncestorGroupsContext key={`${template} ${version}`} value={nestedAncestorIds}>
      {template === 'ContentGroup' ? (
        <TemplateContentGroup {...props} lines={lines} />
      ) : (
        <ContentGroupTemplate
          {...props}
          lines={lines}
          body={contentGroup.body}
          configOptions={resolveConfigOptions(props.configOptions)}
          templateStyles={typeof templateStyles === 'function' ? undefined : templateStyles}
        />
      )}
    </AncestorGroupsContext>
  );
}

const isTitleLine = ({ template, configOptions }: ResolvedLine) =>
  template === 'Text' && configOptions.display === 'title';

/**
 * Returns whether a line may contain coupons, which are refreshed when `isActive` becomes true. Other lines
 * don't receive `isActive`, because they would rerender on every change.
 */
const mayContainCoupons = ({ template }: ResolvedLine) =>
  template === 'CouponList' || template === 'ContentGroup';

function TemplateContentGroup({
  lines,
  ...props
}: ContentGroupRendererProps & { lines: readonly ResolvedLine[] }) {
  const { contentGroupLineStyle: lineStyle, templateStyles, defersOffscreenLines = false } = props;
  const [isDeferring, setDeferring] = useState(defersOffscreenLines);
  useEffect(() => {
    if (isDeferring) void afterFirstScreen.then(() => setDeferring(false));
  }, [isDeferring]);

  // Section titles are separate lines. Track the empty sections to hide their titles, which would otherwise
  // appear above the next section.
  const [emptyLines, setEmptyLines] = useState<Record<number, boolean>>({});
  const setLineEmpty = useCallback(
    (id: number, isEmpty: boolean) =>
      setEmptyLines((previousLines) =>
        Boolean(previousLines[id]) === isEmpty ? previousLines : { ...previousLines, [id]: isEmpty },
      ),
    [],
  );
  const renderedLineCount = isDeferring ? countFirstScreenLines(lines) : lines.length;
  const lastRenderedLine = renderedLineCount < lines.length && lines[renderedLineCount - 1];
  const visibleLines = lines
    .slice(0, renderedLineCount)
    .filter((line, index) => !(isTitleLine(line) && emptyLines[lines[index + 1]?.id ?? Number.NaN]));

  return (
    <View style={props.contentContainerStyle}>
      {visibleLines.map((line) => (
        <View key={line.id} style={typeof lineStyle === 'function' ? lineStyle(line) : lineStyle}>
          <ContentGroupLineView
            {...line}
            isActive={mayContainCoupons(line) ? props.isActive : undefined}
            firstRowOnly={isDeferring && line === lastRenderedLine}
            onLineEmptyChange={setLineEmpty}
            templateStyles={typeof templateStyles === 'function' ? templateStyles(line) : templateStyles}
          />
        </View>
      ))}
    </View>
  );
}

type ContentGroupLineViewProps = ResolvedLine &
  Pick<TemplateProps, 'isActive' | 'templateStyles'> & {
    /**
     * Whether to render only the first row of a product group. True for the last visible line until the lines
     * below it are rendered.
     */
    firstRowOnly: boolean;
    onLineEmptyChange: (id: number, isEmpty: boolean) => void;
  };

const ContentGroupLineView = memo(function ContentGroupLineView({
  linkTargetType,
  linkTargetId: targetId,
  firstRowOnly,
  onLineEmptyChange,
  ...line
}: ContentGroupLineViewProps) {
  useSubscribeToSettings();
  useSubscribeToOrderMethod();
  switch (linkTargetType) {
    case 'ProductGroup':
      return (
        <ProductGroupWidget
          code={targetId}
          title={line.name}
          route={line.route}
          firstRowOnly={firstRowOnly}
        />
      );
    case 'ContentGroup':
      return (
        <ContentGroupRenderer
          {...line}
          id={targetId}
          code={targetId}
          template={line.template}
          onEmptyChange={(isEmpty) => onLineEmptyChange(line.id, isEmpty)}
          placeholder={<TemplatePlaceholder {...line} />}
        />
      );
    default:
      return <ContentGroupTemplate {...line} lines={[]} />;
  }
});
