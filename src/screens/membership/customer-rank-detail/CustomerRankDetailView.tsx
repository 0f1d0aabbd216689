/*
 * Renders a rank's texts as a scrollable page: the name and introduction at the top, then the full
 * HTML description. The introduction is extracted from the short description. A footer button
 * appears only when there is a handler for it.
 */
import { ScrollView, View } from 'react-native';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { HTMLView, type HtmlRendererProps } from '@/components/media/html-view/HTMLView';
import { getIntroduction } from '@/components/membership/rank-html';
import { t } from '@/core/locale';
import styles from './styles';

export interface CustomerRankDetailViewProps {
  name?: string | null;
  description?: string | null;
  shortDescription?: string | null;
  /**
   * Leaving this out removes the footer button completely, instead of disabling it.
   */
  onPressChoose?: () => void;
}

/**
 * Wraps a heading in a block that can carry a background. The heading role and level are set here,
 * because a plain `View` has no heading semantics.
 */
const renderHtmlHeading = ({ children }: HtmlRendererProps) => (
  <View accessible role="heading" aria-level={3} style={styles().headingBlock}>
    {children}
  </View>
);

/**
 * All three HTML levels map to level 3, so that they rank below the page's own level 2 title.
 */
const headingRenderers = { h1: renderHtmlHeading, h2: renderHtmlHeading, h3: renderHtmlHeading };

export function CustomerRankDetailView({
  name,
  description,
  shortDescription,
  onPressChoose,
}: CustomerRankDetailViewProps) {
  const { subtitle, heading, paragraph, item } = styles();
  return (
    <View style={styles().screen}>
      <ScrollView tabIndex={0} contentContainerStyle={styles().content}>
        <View style={styles().header}>
          <Text role="heading" aria-level={2} style={styles().name}>
            {name}
          </Text>
          <HTMLView html={getIntroduction(shortDescription)} tagsStylesOverride={{ h1: subtitle }} />
        </View>
        <HTMLView
          html={description}
          renderers={headingRenderers}
          tagsStylesOverride={{ h1: heading, h2: heading, h3: heading, p: paragraph, li: item }}
        />
      </ScrollView>
      {onPressChoose && (
        <FooterView title={t('screens.customerRankDetail.footerView.title')} onPress={onPressChoose} />
      )}
    </View>
  );
}
