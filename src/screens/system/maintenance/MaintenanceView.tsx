/*
 * Tells the customer that the shop is closed in one of three ways. Non-empty `html` is rendered
 * natively; otherwise the page at `url` is shown in a web view; a built-in message takes over if
 * there is no `url` or the page fails. The view decides nothing about links, messages or restarts
 * but passes them to its callbacks.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Button, systemButtonStyles } from '@/components/buttons/button';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { ContrastStatusBar } from '@/components/layout/ContrastStatusBar';
import CustomWebView, { type CustomWebViewProps } from '@/components/media/custom-web-view';
import { HTMLView, type HtmlNode, type HtmlRenderer } from '@/components/media/html-view';
import { t } from '@/core/locale';
import type { ParamsOf } from '@/core/routes';
import { useWindow } from '@/platform/window';
import { color } from '@/theme';
import styles from './styles';

export interface MaintenanceViewProps extends ParamsOf<'Maintenance'> {
  onMessage: CustomWebViewProps['onMessage'];
  /**
   * Receives the URLs of links as well as the `onclick` values of HTML buttons, unfiltered. The
   * caller must decide which of them to act on.
   */
  onLinkPress: (link: { url: string }) => void;
  onReload: () => void;
}

export function MaintenanceView(props: MaintenanceViewProps) {
  const { top, bottom } = useWindow().insets;
  return (
    <View style={[styles().frame, { paddingTop: top, paddingBottom: bottom }]}>
      <ContrastStatusBar background={color('background')} />
      {props.html ? <MaintenanceHtml {...props} /> : <MaintenancePage {...props} />}
    </View>
  );
}

/** Shows the shop's maintenance page, or a built-in message if the page is missing or fails to load. */
function MaintenancePage({ url, themeConfig, onMessage, onReload }: MaintenanceViewProps) {
  // Nothing here sets this back to false, so the built-in message stays after a failure. Its
  // button calls `onReload` and does not load the page again by itself.
  const [hasFailed, setFailed] = useState(false);
  const { button, text } = systemButtonStyles(themeConfig);
  if (url && !hasFailed) {
    return (
      <CustomWebView
        source={{ uri: url }}
        bounces={false}
        scrollEnabled={false}
        onMessage={onMessage}
        onError={() => setFailed(true)}
      />
    );
  }
  return (
    <EmptyScreen
      title={t('ui.alert.underMaintenance.title')}
      subtitle={t('ui.alert.underMaintenance.subtitle')}
      contentViewOverride={styles().notice}
      buttons={[
        { text: t('ui.networkConnectionError.button'), style: button, textStyle: text, onPress: onReload },
      ]}
    />
  );
}

/**
 * Joins the text of nested nodes in document order: the children of `<button>Call
 * <b>us</b></button>` give "Call us". A node without `data` must have `children`, and an empty
 * list gives an empty string.
 */
const getNodeText = (nodes: HtmlNode[]): string =>
  nodes.map((node) => ('data' in node ? node.data : getNodeText(node.children))).join('');

function MaintenanceHtml({ html, themeConfig, onLinkPress }: MaintenanceViewProps) {
  const { container, p, h1, screen } = styles();
  const buttonStyles = systemButtonStyles(themeConfig);
  // Replaces HTML buttons with native ones. The `onclick` attribute is treated as a URL and is not
  // run as a script. If it is missing, an empty string is passed on, which the controller ignores
  // because it matches neither the reload action nor an allowed scheme.
  const renderButton: HtmlRenderer = ({ htmlAttribs, passProps }) => (
    <Button
      tertiary
      title={getNodeText(passProps.rawChildren)}
      style={[buttonStyles.button, { marginTop: 14 }]}
      textStyle={buttonStyles.text}
      onPress={() => onLinkPress({ url: htmlAttribs.onclick ?? '' })}
    />
  );
  // The text styles and the container style override those of `HTMLView`, while `screen` applies
  // to the scrolled content, so it can grow beyond the window.
  return (
    <ScrollView contentContainerStyle={screen}>
      <HTMLView
        html={html}
        onLinkPress={onLinkPress}
        tagsStylesOverride={{ p, h1 }}
        containerStyleOverride={container}
        renderers={{ button: renderButton }}
      />
    </ScrollView>
  );
}
