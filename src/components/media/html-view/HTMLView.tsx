import { createElement, Fragment, type ReactNode, useMemo } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { deepMerge } from '@/core/json';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import { getAppUrl, toSecureUrl } from '@/helpers/url';
import { device } from '@/platform/device';
import { WebView } from '@/platform/web-view';
import { NavigatorService } from '@/services/linking/navigator-service';
import { color, getContrastColor, ScreenWidth } from '@/theme';
import { convertCss } from './css';
import { HTMLImage } from './HTMLImage';
import { type HtmlElement, type HtmlNode, isElement, parseHtml, partBlocks } from './parse';
import styles from './styles';

export interface HtmlPart {
  htmlAttribs: Record<string, string>;
  children: ReactNode;
  /** The element's own `style`. */
  convertedCSSStyles: TextStyle;
  /** The element's parsed children and, in a list, the item's index. */
  passProps: { rawChildren: HtmlNode[]; index: number };
}

export type HtmlRenderer = (part: HtmlPart) => ReactNode;

export interface HTMLLink {
  e: GestureResponderEvent;
  url: string;
  attrs: { target?: string };
}

export interface HTMLViewProps {
  html?: string | null;
  /** Styles by tag name, merged over the defaults; custom tags are allowed. */
  tagsStylesOverride?: Record<string, TextStyle>;
  containerStyleOverride?: StyleProp<ViewStyle>;
  /** Custom renderers by tag name. */
  renderers?: Record<string, HtmlRenderer>;
  button?: HtmlRenderer;
  /** Custom renderers for list bullets and numbers. */
  renderUlBullet?: HtmlRenderer;
  renderOlBullet?: HtmlRenderer;
  bulletStylesOverride?: StyleProp<ViewStyle>;
  /** By default `NavigatorService` opens the URL: on a screen, in the in-app browser or outside the app. */
  onLinkPress?: (link: HTMLLink) => void;
}

/** Shows an HTML text of the server or of the translations with native views. */
export function HTMLView(props: HTMLViewProps) {
  const { html, tagsStylesOverride, containerStyleOverride } = props;
  const nodes = useMemo(() => parseHtml(html), [html]);
  const tags = tagsStylesOverride ? deepMerge(styles(), tagsStylesOverride) : styles();
  const { marginBottom, ...text } = styles().p;
  const renderNodes = createRenderer(props, tags, ScreenWidth() - 32);
  return <View style={containerStyleOverride}>{renderNodes(nodes, text)}</View>;
}

const openLink = ({ url, attrs }: HTMLLink) =>
  void NavigatorService.openURL(url, { params: { ...attrs } }).catch((failure) =>
    logger.warn('A link cannot be opened', failure),
  );

const TEXT_STYLE = /^(color|font|letterSpacing|lineHeight|text|includeFontPadding|writingDirection)/;

/** Splits a style into the text part, which children inherit, and the box part, which they do not. */
function partStyle(style: TextStyle): [text: TextStyle, box: ViewStyle] {
  const entries = Object.entries(style);
  return [
    Object.fromEntries(entries.filter(([key]) => TEXT_STYLE.test(key))),
    Object.fromEntries(entries.filter(([key]) => !TEXT_STYLE.test(key))),
  ];
}

function createRenderer(props: HTMLViewProps, tags: Record<string, TextStyle>, maxWidth: number) {
  const { renderers = {}, button, bulletStylesOverride, onLinkPress = openLink } = props;
  const itemStyle = props.tagsStylesOverride?.li;
  const itemSize = itemStyle?.fontSize ?? 14;

  const styleOf = ({ name, attribs }: HtmlElement): TextStyle => ({
    ...(Object.hasOwn(tags, name) ? tags[name] : null),
    ...convertCss(attribs.style),
  });
  const rendererOf = ({ name }: HtmlElement) =>
    Object.hasOwn(renderers, name) ? renderers[name] : name === 'button' ? button : undefined;

  function linkProps({ name, attribs: { href, target } }: HtmlElement) {
    if (name !== 'a' || !href || isUnsafe(href)) return null;
    return {
      role: 'link' as const,
      onPress: (e: GestureResponderEvent) => {
        e.preventDefault();
        onLinkPress({ e, url: href, attrs: target ? { target } : {} });
      },
      // Makes it a real link in a browser, so that Enter follows it.
      ...(device.os === 'web' && { href }),
    };
  }

  function renderInline(node: HtmlNode): ReactNode {
    if (!isElement(node)) return node.data;
    const children = inOrder(node.children.map(renderInline));
    const render = rendererOf(node);
    if (render) return render(toPart(node, children));
    return (
      <Text style={styleOf(node)} {...linkProps(node)}>
        {children}
      </Text>
    );
  }

  const getFontSizes = (nodes: HtmlNode[]): number[] =>
    nodes
      .filter(isElement)
      .flatMap((element) => [styleOf(element).fontSize ?? 0, ...getFontSizes(element.children)]);

  function renderLine(line: HtmlNode[], text: TextStyle) {
    const { lineHeight = Number.POSITIVE_INFINITY, ...otherStyles } = text;
    // Words that are larger than the line height would overlap the lines above and below.
    const isTooLarge = Math.max(text.fontSize ?? 0, ...getFontSizes(line)) > lineHeight;
    return <Text style={isTooLarge ? otherStyles : text}>{inOrder(line.map(renderInline))}</Text>;
  }

  function renderBullet(list: string, part: HtmlPart) {
    const renderBullet = list === 'ul' ? props.renderUlBullet : props.renderOlBullet;
    if (renderBullet) return renderBullet(part);
    if (list === 'ol') {
      const { fontFamily } = { ...tags.li };
      const look = {
        marginRight: 5,
        fontFamily,
        fontSize: itemSize,
        color: itemStyle?.color ?? getContrastColor(color('background')),
      };
      return <Text style={look}>{`${part.passProps.index + 1}.`}</Text>;
    }
    const diameter = itemSize / 2.8;
    const circle = {
      width: diameter,
      height: diameter,
      borderRadius: diameter,
      marginRight: 10,
      marginTop: itemSize / 2,
      backgroundColor: itemStyle?.color ?? color('text'),
    };
    return <View style={[circle, bulletStylesOverride]} />;
  }

  function renderBlock(element: HtmlElement, outerText: TextStyle, parent: string, index: number): ReactNode {
    const { name, attribs, children } = element;
    const [ownText, box] = partStyle(styleOf(element));
    const contents = renderNodes(children, { ...outerText, ...ownText }, name);
    const render = rendererOf(element);
    if (render) return render(toPart(element, contents, index));
    if (name === 'img') return renderImage(attribs, maxWidth);
    if (name === 'iframe') return renderFrame(attribs);
    if (name === 'li' && isList(parent)) {
      return (
        <View role="listitem" style={[itemRow, box]}>
          {renderBullet(parent, toPart(element, contents, index))}
          <View style={fill}>{contents}</View>
        </View>
      );
    }
    const link = linkProps(element);
    if (link) {
      return (
        <PressableView {...link} activeOpacity={0.5} style={[box, parent === 'p' && flush]}>
          {contents}
        </PressableView>
      );
    }
    return (
      <View style={[box, isList(name) && parent === 'li' && flush]} {...meaningOf(name)}>
        {contents}
      </View>
    );
  }

  function renderNodes(nodes: HtmlNode[], text: TextStyle, parent = ''): ReactNode {
    let items = 0;
    const parts = partBlocks(nodes).map((part) =>
      Array.isArray(part)
        ? renderLine(part, text)
        : renderBlock(part, text, parent, part.name === 'li' ? items++ : 0),
    );
    return inOrder(parts);
  }
  return renderNodes;
}

// Browsers ignore spaces and control characters in a URL.
const isUnsafe = (url: string) => /^(javascript|vbscript|data):/i.test(url.replace(/[^!-~]/g, ''));
const SAFE_PICTURE = /^(https?:)?\/\/|^data:image\//i;

// Parsed nodes never change their order, so they need no keys.
const inOrder = (nodes: ReactNode[]) => createElement(Fragment, null, ...nodes);

const isList = (name: string) => name === 'ul' || name === 'ol';

const fill = { flex: 1 };
// The parent element already has the bottom margin.
const flush = { marginBottom: 0 };
const itemRow = { flexDirection: 'row' } as const;

function meaningOf(name: string) {
  if (isList(name)) return { role: 'list' as const };
  const level = /^h([1-6])$/.exec(name)?.[1];
  return level && { role: 'heading' as const, 'aria-level': Number(level) };
}

function toPart({ attribs, children: rawChildren }: HtmlElement, children: ReactNode, index = 0): HtmlPart {
  const { style, ...htmlAttribs } = attribs;
  return { htmlAttribs, children, convertedCSSStyles: convertCss(style), passProps: { rawChildren, index } };
}

function renderFrame({ src = '', title }: Record<string, string>) {
  const uri = toSecureUrl(src);
  if (!/^https?:/i.test(uri)) return null;
  return (
    <View style={styles().frame}>
      <WebView
        // Video players refuse to play without it.
        source={{ uri, headers: { Referer: getAppUrl() } }}
        title={title || t('ui.webView.title')}
      />
    </View>
  );
}

function renderImage({ src, alt, width, height }: Record<string, string>, maxWidth: number) {
  if (!src || !SAFE_PICTURE.test(src)) return null;
  const size = { width: Number(width), height: Number(height) };
  const isSized = size.width > 0 && size.height > 0;
  return (
    <HTMLImage
      key={src}
      src={toSecureUrl(src)}
      alt={alt}
      maxWidth={maxWidth}
      size={isSized ? size : undefined}
    />
  );
}
