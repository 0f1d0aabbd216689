/*
 * Shows the customer's loyalty points as a translated HTML sentence. The balance is parsed,
 * escaped and inserted into the translation as `points`, and HTMLView hands the sentence's
 * `points` element to `renderPoints`, which puts an icon before its content.
 */
import { Text } from '@/components/layout/text';
import { HTMLView, type HtmlRenderer } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Money } from '@/core/records';
import { escapeHtml } from '@/helpers/html';
import { parseLoyaltyPoints } from '@/helpers/money';
import styles from './size-styles';

const TAG_STYLES = { p: { marginTop: 8, marginBottom: 0 } };

const renderPoints: HtmlRenderer = ({ children }) => (
  <Text>
    <Icon name="IconMyPoints" style={styles().pointsIcon} /> {children}
  </Text>
);

export function PointsBalance({ balance }: { balance?: Money | null }) {
  // Escaped because the translation is rendered as HTML, so markup characters in the value must
  // stay plain text.
  const pointsHtml = escapeHtml(parseLoyaltyPoints(balance));
  return (
    <HTMLView
      html={t('screens.productDetail.sizeOptions.userTotalLoyaltyPointsHtml', { points: pointsHtml })}
      renderers={{ points: renderPoints }}
      tagsStylesOverride={TAG_STYLES}
    />
  );
}
