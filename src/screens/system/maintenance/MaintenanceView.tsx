import { ScrollView } from 'react-native';
import { Button, systemButtonStyles } from '@/components/buttons/button';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import CustomWebView, { type CustomWebViewProps } from '@/components/media/custom-web-view';
import { HTMLView, type HtmlNode, type HtmlRenderer } from '@/components/media/html-view';
import { t } from '@/core/locale';
import type { ParamsOf } from '@/core/routes';
import styles from './styles';

export interface MaintenanceViewProps extends ParamsOf<'Maintenance'> {
  onMessage: CustomWebViewProps['onMessage'];
  onLinkPress: (link: { url: string }) => void;
}

/** The shop's own words win over its page. */
export function MaintenanceView({ url, html, themeConfig, onMessage, onLinkPress }: MaintenanceViewProps) {
  if (html) return <MaintenanceText html={html} themeConfig={themeConfig} onLinkPress={onLinkPress} />;
  if (url) {
    return (
      <CustomWebView source={{ uri: url }} bounces={false} scrollEnabled={false} onMessage={onMessage} />
    );
  }
  return (
    <EmptyScreen
      title={t('ui.alert.underMaintenance.title')}
      subtitle={t('ui.alert.underMaintenance.subtitle')}
    />
  );
}

const textOf = (nodes: HtmlNode[]): string =>
  nodes.map((node) => ('data' in node ? node.data : textOf(node.children))).join('');

function MaintenanceText({
  html,
  themeConfig,
  onLinkPress,
}: Omit<MaintenanceViewProps, 'url' | 'onMessage'>) {
  const { container, p, h1, screen } = styles();
  const look = systemButtonStyles(themeConfig);
  const button: HtmlRenderer = ({ htmlAttribs, passProps }) => (
    <Button
      tertiary
      title={textOf(passProps.rawChildren)}
      style={[look.button, { marginTop: 14 }]}
      textStyle={look.text}
      onPress={() => onLinkPress({ url: htmlAttribs.onclick ?? '' })}
    />
  );
  return (
    <ScrollView contentContainerStyle={screen}>
      <HTMLView
        html={html}
        onLinkPress={onLinkPress}
        tagsStylesOverride={{ p, h1 }}
        containerStyleOverride={container}
        renderers={{ button }}
      />
    </ScrollView>
  );
}
