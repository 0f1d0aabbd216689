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
import { type HtmlElement, type HtmlNode, isElement, parseHtml, splitIntoBlocks } from './parse-html';
import styles from './styles';

export interface HtmlRendererProps {
  htmlAttribs: Record<string, string>;
  children: ReactNode;
  /** The element's `style` attribute, converted to React Native styles. */
  convertedCSSStyles: TextStyle;
  /** The element's parsed children and, for list items, the index in the list. */
  passProps: { rawChildren: HtmlNode[]; index: number };
}

export type HtmlRenderer = (props: HtmlRendererProps) => ReactNode;

export interface HTMLLink {
  e: GestureResponderEvent;
  url: string;
  attrs: { target?: string };
}

export interface HTMLViewProps {
  html?: string | null;
  /** Styles by tag name, including custom tags. They override the default styles. */
  tagsStylesOverride?: Record<string, TextStyle>;
  containerStyleOverride?: StyleProp<ViewStyle>;
  /** Custom renderers by tag name. */
  renderers?: Record<string, HtmlRenderer>;
  button?: HtmlRenderer;
  /** Custom renderers for list bullets and numbers. */
  renderUlBullet?: HtmlRenderer;
  renderOlBullet?: HtmlRenderer;
  bulletStylesOverride?: StyleProp<ViewStyle>;
  /**
   * Called when a link is pressed. By default, `NavigatorService` opens the URL in a screen, in the in-app
   * browser or outside the app.
   */
  onLinkPress?: (link: HTMLLink) => void;
}

/** Renders HTML from the server or the translations as native views. */
export function HTMLView(props: HTMLViewProps) {
  const { html, tagsStylesOverride, containerStyleOverride } = props;
  const nodes = useMemo(() => parseHtml(html), [html]);
  const tagStyles = tagsStylesOverride ? deepMerge(styles(), tagsStylesOverride) : styles();
  const { marginBottom, ...textStyle } = styles().p;
  const renderNodes = createRenderer(props, tagStyles, ScreenWidth() - 32);
  return <View style={containerStyleOverride}>{renderNodes(nodes, textStyle)}</View>;
}

const openLink = ({ url, attrs }: HTMLLink) =>
  void NavigatorService.openURL(url, { params: { ...attrs } }).catch((failure) =>
    logger.warn('Could not open a link', failure),
  );

const TEXT_STYLE_PROPERTY_PATTERN =
  /^(color|font|letterSpacing|lineHeight|text|includeFontPadding|writingDirection)/;

/**
 * Splits a style into the text styles, which child elements inherit, and the box styles, which they don't.
 */
function splitStyle(style: TextStyle): [text: TextStyle, box: ViewStyle] {
  const entries = Object.entries(style);
  return [
    Object.fromEntries(entries.filter(([key]) => TEXT_STYLE_PROPERTY_PATTERN.test(key))),
    Object.fromEntries(entries.filter(([key]) => !TEXT_STYLE_PROPERTY_PATTERN.test(key))),
  ];
}

function createRenderer(props: HTMLViewProps, tagStyles: Record<string, TextStyle>, maxWidth: number) {
  const { renderers = {}, button, bulletStylesOverride, onLinkPress = openLink } = props;
  const listItemStyle = props.tagsStylesOverride?.li;
  const listItemFontSize = listItemStyle?.fontSize ?? 14;

  const getElementStyle = ({ name, attribs }: HtmlElement): TextStyle => ({
    ...(Object.hasOwn(tagStyles, name) ? tagStyles[name] : null),
    ...convertCss(attribs.style),
  });
  const findRenderer = ({ name }: HtmlElement) =>
    Object.hasOwn(renderers, name) ? renderers[name] : name === 'button' ? button : undefined;

  function getLinkProps({ name, attribs: { href, target } }: HtmlElement) {
    if (name !== 'a' || !href || isScriptUrl(href)) return null;
    return {
      role: 'link' as const,
      onPress: (e: GestureResponderEvent) => {
        e.preventDefault();
        onLinkPress({ e, url: href, attrs: target ? { target } : {} });
      },
      // Render a real link in browsers, so that the Enter key opens it too.
      ...(device.os === 'web' && { href }),
    };
  }

  function renderInline(node: HtmlNode): ReactNode {
    if (!isElement(node)) return node.data;
    const children = toFragment(node.children.map(renderInline));
    const customRenderer = findRenderer(node);
    if (customRenderer) return customRenderer(toRendererProps(node, children));
    return (
      <Text style={getElementStyle(node)} {...getLinkProps(node)}>
        {children}
      </Text>
    );
  }

  const getFontSizes = (nodes: HtmlNode[]): number[] =>
    nodes
      .filter(isElement)
      .flatMap((element) => [getElementStyle(element).fontSize ?? 0, ...getFontSizes(element.children)]);

  function renderLine(line: HtmlNode[], textStyle: TextStyle) {
    const { lineHeight = Number.POSITIVE_INFINITY, ...otherStyles } = textStyle;
    // If a line contains larger text, drop the line height. Otherwise, the text would overlap the lines above
    // and below.
    const exceedsLineHeight = Math.max(textStyle.fontSize ?? 0, ...getFontSizes(line)) > lineHeight;
    return (
      <Text style={exceedsLineHeight ? otherStyles : textStyle}>{toFragment(line.map(renderInline))}</Text>
    );
  }

  function renderBullet(listTag: string, rendererProps: HtmlRendererProps) {
    const customRenderer = listTag === 'ul' ? props.renderUlBullet : props.renderOlBullet;
    if (customRenderer) return customRenderer(rendererProps);
    if (listTag === 'ol') {
      const { fontFamily } = { ...tagStyles.li };
      const numberStyle = {
        marginRight: 5,
        fontFamily,
        fontSize: listItemFontSize,
        color: listItemStyle?.color ?? getContrastColor(color('background')),
      };
      return <Text style={numberStyle}>{`${rendererProps.passProps.index + 1}.`}</Text>;
    }
    const diameter = listItemFontSize / 2.8;
    const bulletStyle = {
      width: diameter,
      height: diameter,
      borderRadius: diameter,
      marginRight: 10,
      marginTop: listItemFontSize / 2,
      backgroundColor: listItemStyle?.color ?? color('text'),
    };
    return <View style={[bulletStyle, bulletStylesOverride]} />;
  }

  function renderBlock(
    element: HtmlElement,
    inheritedTextStyle: TextStyle,
    parentTag: string,
    index: number,
  ): ReactNode {
    const { name, attribs, children } = element;
    const [textStyle, boxStyle] = splitStyle(getElementStyle(element));
    const contents = renderNodes(children, { ...inheritedTextStyle, ...textStyle }, name);
    const customRenderer = findRenderer(element);
    if (customRenderer) return customRenderer(toRendererProps(element, contents, index));
    if (name === 'img') return renderImage(attribs, maxWidth);
    if (name === 'iframe') return renderIframe(attribs);
    if (name === 'li' && isList(parentTag)) {
      return (
        <View role="listitem" style={[listItemRowStyle, boxStyle]}>
          {renderBullet(parentTag, toRendererProps(element, contents, index))}
          <View style={fillStyle}>{contents}</View>
        </View>
      );
    }
    const linkProps = getLinkProps(element);
    if (linkProps) {
      return (
        <PressableView
          {...linkProps}
          activeOpacity={0.5}
          style={[boxStyle, parentTag === 'p' && noMarginStyle]}
        >
          {contents}
        </PressableView>
      );
    }
    return (
      <View
        style={[boxStyle, isList(name) && parentTag === 'li' && noMarginStyle]}
        {...getAccessibilityProps(name)}
      >
        {contents}
      </View>
    );
  }

  function renderNodes(nodes: HtmlNode[], textStyle: TextStyle, parentTag = ''): ReactNode {
    let itemCount = 0;
    const blocks = splitIntoBlocks(nodes).map((part) =>
      Array.isArray(part)
        ? renderLine(part, textStyle)
        : renderBlock(part, textStyle, parentTag, part.name === 'li' ? itemCount++ : 0),
    );
    return toFragment(blocks);
  }
  return renderNodes;
}

// Ignore spaces and control characters in URLs, as browsers do.
const isScriptUrl = (url: string) => /^(javascript|vbscript|data):/i.test(url.replace(/[^!-~]/g, ''));
const SAFE_IMAGE_URL_PATTERN = /^(https?:)?\/\/|^data:image\//i;

// React warns about missing keys in arrays, so pass the nodes as separate arguments. Keys are unnecessary,
// because the order of parsed nodes never changes.
const toFragment = (nodes: ReactNode[]) => createElement(Fragment, null, ...nodes);

const isList = (name: string) => name === 'ul' || name === 'ol';

const fillStyle = { flex: 1 };
// Removes the bottom margin, because the parent element already has one.
const noMarginStyle = { marginBottom: 0 };
const listItemRowStyle = { flexDirection: 'row' } as const;

function getAccessibilityProps(name: string) {
  if (isList(name)) return { role: 'list' as const };
  const headingLevel = /^h([1-6])$/.exec(name)?.[1];
  return headingLevel && { role: 'heading' as const, 'aria-level': Number(headingLevel) };
}

function toRendererProps(
  { attribs, children: rawChildren }: HtmlElement,
  children: ReactNode,
  index = 0,
): HtmlRendererProps {
  const { style, ...htmlAttribs } = attribs;
  return { htmlAttribs, children, convertedCSSStyles: convertCss(style), passProps: { rawChildren, index } };
}

function renderIframe({ src = '', title }: Record<string, string>) {
  const uri = toSecureUrl(src);
  if (!/^https?:/i.test(uri)) return null;
  return (
    <View style={styles().frame}>
      <WebView
        // Send the app's URL as the referrer, because some video players refuse to play without one.
        source={{ uri, headers: { Referer: getAppUrl() } }}
        title={title || t('ui.webView.title')}
      />
    </View>
  );
}

function renderImage({ src, alt, width, height }: Record<string, string>, maxWidth: number) {
  if (!src || !SAFE_IMAGE_URL_PATTERN.test(src)) return null;
  const size = { width: Number(width), height: Number(height) };
  const hasSize = size.width > 0 && size.height > 0;
  return (
    <HTMLImage
      key={src}
      src={toSecureUrl(src)}
      alt={alt}
      maxWidth={maxWidth}
      size={hasSize ? size : undefined}
    />
  );
}
