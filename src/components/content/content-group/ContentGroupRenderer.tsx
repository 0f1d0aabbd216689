import { createContext, memo, type ReactNode, use, useCallback, useEffect, useMemo, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RetryOnReconnect } from '@/components/feedback/failure-view';
import { afterFirstScreen } from '@/core/first-screen';
import type { ContentGroupLine } from '@/core/records';
import { useAppSelector } from '@/core/store';
import { useSubscribeToOrderMethod, useSubscribeToSettings } from '@/core/store/subscriptions';
import { ProductGroupWidget } from '../widgets/product-group/ProductGroupWidget';
import { resolveConfigOptions } from './config-options';
import { routeOfLine } from './line-routes';
import { countFirstScreenful } from './load';
import { ContentGroupTemplate, showsPictures, TemplatePlaceholder } from './templates/ContentGroupTemplate';
import type { PerLine, ResolvedLine, TemplateProps, TemplateStyles } from './types';
import { type RefreshOptions, useContentGroup } from './use-content-group';

export interface ContentGroupRendererProps
  extends RefreshOptions,
    Pick<TemplateProps, 'name' | 'attachment' | 'route' | 'isActive' | 'code' | 'renderFailure'> {
  /** Wins over `code` when it is a number. */
  id?: number | string | null;
  /** "ContentGroup" renders every line by its own template. */
  template: string | null | undefined;
  configOptions?: Record<string, unknown> | null;
  contentContainerStyle?: StyleProp<ViewStyle>;
  contentGroupLineStyle?: PerLine<StyleProp<ViewStyle>>;
  templateStyles?: PerLine<TemplateStyles | undefined>;
  /** For the start screen: lines below the first screenful wait until that one has loaded. */
  defersOffscreenLines?: boolean;
  /** Shown until the group has arrived. */
  placeholder?: ReactNode;
  /** Reports whether the group has failed to load or has no content. */
  onBlankChange?: (isBlank: boolean) => void;
}

/** The ids of the groups around a nested one, so that a group cannot contain itself without end. */
const EnclosingGroups = createContext<readonly number[]>([]);

function useResolvedLines(lines: readonly ContentGroupLine[] | null | undefined): readonly ResolvedLine[] {
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn);
  return useMemo(
    () =>
      (lines ?? []).map((line) => ({
        ...line,
        configOptions: resolveConfigOptions(line.configOptions),
        route: routeOfLine(line, isLoggedIn),
      })),
    [lines, isLoggedIn],
  );
}

/** Shows a content group that the shop curates on its server. */
export function ContentGroupRenderer(props: ContentGroupRendererProps) {
  const { id, code, template, templateStyles } = props;
  const reference = typeof id === 'number' ? id : (code ?? '') === '' ? undefined : String(code);
  const request = useContentGroup(reference, props);
  const enclosing = use(EnclosingGroups);
  const groupId = request.data?.id;
  const withOwn = useMemo(
    () => (groupId === undefined ? enclosing : [...enclosing, groupId]),
    [enclosing, groupId],
  );
  const lines = useResolvedLines(request.data?.contentGroupLines);

  const hasNoLines = request.status === 'ready' && !request.data.contentGroupLines?.length;
  const isBlank = request.status === 'failed' || (hasNoLines && !props.attachment && showsPictures(template));
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each change, whatever the callback
  useEffect(() => {
    props.onBlankChange?.(isBlank);
  }, [isBlank]);

  if (reference === undefined) return null;
  if (request.status === 'loading') return props.placeholder;
  if (request.status === 'failed') {
    return (
      props.renderFailure?.(request.failure, request.reload) ?? <RetryOnReconnect onRetry={request.reload} />
    );
  }
  const { data: contentGroup, version } = request;
  if (enclosing.includes(contentGroup.id)) return null;

  return (
    <EnclosingGroups key={`${template} ${version}`} value={withOwn}>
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
    </EnclosingGroups>
  );
}

const isTitle = ({ template, configOptions }: ResolvedLine) =>
  template === 'Text' && configOptions.display === 'title';

/** Only coupon lists care whether the page is active, so leaving the page need not render the other lines. */
const mayHoldCoupons = ({ template }: ResolvedLine) =>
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

  // A title is a line of its own, and would otherwise head whatever follows a section that is missing.
  const [blanks, setBlanks] = useState<Record<number, boolean>>({});
  const setBlank = useCallback(
    (id: number, isBlank: boolean) =>
      setBlanks((last) => (Boolean(last[id]) === isBlank ? last : { ...last, [id]: isBlank })),
    [],
  );
  const count = isDeferring ? countFirstScreenful(lines) : lines.length;
  const screenfulEnd = count < lines.length && lines[count - 1];
  const shown = lines
    .slice(0, count)
    .filter((line, index) => !(isTitle(line) && blanks[lines[index + 1]?.id ?? Number.NaN]));

  return (
    <View style={props.contentContainerStyle}>
      {shown.map((line) => (
        <View key={line.id} style={typeof lineStyle === 'function' ? lineStyle(line) : lineStyle}>
          <ContentGroupLineView
            {...line}
            isActive={mayHoldCoupons(line) ? props.isActive : undefined}
            isCutOff={isDeferring && line === screenfulEnd}
            onLineBlankChange={setBlank}
            templateStyles={typeof templateStyles === 'function' ? templateStyles(line) : templateStyles}
          />
        </View>
      ))}
    </View>
  );
}

type LineViewProps = ResolvedLine &
  Pick<TemplateProps, 'isActive' | 'templateStyles'> & {
    /** Whether the line runs past the bottom of the first screenful, with nothing rendered below it yet. */
    isCutOff: boolean;
    onLineBlankChange: (id: number, isBlank: boolean) => void;
  };

const ContentGroupLineView = memo(function ContentGroupLineView({
  linkTargetType,
  linkTargetId: target,
  isCutOff,
  onLineBlankChange,
  ...line
}: LineViewProps) {
  useSubscribeToSettings();
  useSubscribeToOrderMethod();
  switch (linkTargetType) {
    case 'ProductGroup':
      return (
        <ProductGroupWidget code={target} title={line.name} route={line.route} firstRowOnly={isCutOff} />
      );
    case 'ContentGroup':
      return (
        <ContentGroupRenderer
          {...line}
          id={target}
          code={target}
          template={line.template}
          onBlankChange={(isBlank) => onLineBlankChange(line.id, isBlank)}
          placeholder={<TemplatePlaceholder {...line} />}
        />
      );
    default:
      return <ContentGroupTemplate {...line} lines={[]} />;
  }
});
