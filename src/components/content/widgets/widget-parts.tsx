import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Skeleton } from '@/components/feedback/skeleton';
import { Text } from '@/components/layout/text';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import { Icon, type IconProps } from '@/components/media/icon';
import { ImageRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import { ScreenWidth } from '@/theme';
import { widgetStyles } from './styles';

interface WidgetHeaderProps {
  title?: string | null;
  moreText: string;
  onPressMore: () => void;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function WidgetHeader({ title, moreText, onPressMore, busy, style }: WidgetHeaderProps) {
  const styles = widgetStyles();
  return (
    <View style={[styles.header, style]}>
      {title ? (
        <Text role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
      ) : null}
      {busy && (
        <ActivityIndicator
          size={14}
          color={styles.title.color}
          accessibilityLabel={t('ui.accessibility.loading')}
          style={styles.indicator}
        />
      )}
      <PressableView
        role="link"
        // Include the widget's title, so that screen reader users can tell the "more" links of several
        // widgets apart.
        aria-label={title ? `${moreText}: ${title}` : moreText}
        hitSlop={16}
        activeOpacity={0.5}
        onPress={onPressMore}
        style={styles.more}
      >
        <Text style={styles.moreText}>{moreText}</Text>
      </PressableView>
    </View>
  );
}

/**
 * Renders a card for a horizontal strip. The card is narrower than the screen, so that the next card's edge
 * is visible.
 */
export function CardStripItem({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  const styles = widgetStyles();
  const cardStyle = [styles.raised, styles.card, { width: 0.85 * ScreenWidth() }];
  if (!onPress) return <View style={cardStyle}>{children}</View>;
  return (
    <PressableView role="link" activeOpacity={0.8} onPress={onPress} style={cardStyle}>
      {children}
    </PressableView>
  );
}

export const CardThumbnail = ({ uri }: { uri?: string | null }) => (
  <ImageRatio
    source={{ uri }}
    ratio={SystemSettingService.getThemeConfig('ratioThumbnail', '1:1')}
    resizeMode="cover"
    containerStyle={widgetStyles().thumbnail}
  />
);

interface EmptyStateCardProps {
  icon: IconProps['name'];
  keyPrefix: `ui.contentGroup.${'couponList' | 'reservationList'}.emptyScreen`;
  onPress: () => void;
}

/**
 * Replaces an empty strip of coupons or reservations. Its button opens the coupons on offer or the store
 * locator.
 */
function EmptyStateCard({ icon, keyPrefix, onPress }: EmptyStateCardProps) {
  const styles = widgetStyles();
  return (
    <View style={[styles.raised, styles.card, styles.singleCard]}>
      <Icon name={icon} width={40} height={40} style={styles.emptyStateIcon} />
      <View style={styles.textColumn}>
        <Text style={styles.name}>{t(`${keyPrefix}.title`)}</Text>
        <Text style={styles.detail}>{t(`${keyPrefix}.subtitle`)}</Text>
      </View>
      <Button mini title={t(`${keyPrefix}.button`)} onPress={onPress} style={styles.emptyStateButton} />
    </View>
  );
}

interface CardStripProps extends Omit<WidgetHeaderProps, 'style'> {
  /** Undefined while the cards are loading. */
  cards: ReactNode[] | undefined;
  emptyState: EmptyStateCardProps;
}

/** Shows a strip of cards below a header, or an empty state if there are no cards. */
export function CardStrip({ cards, emptyState, ...header }: CardStripProps) {
  const styles = widgetStyles();
  return (
    <View style={styles.widget}>
      <WidgetHeader {...header} style={styles.inset} />
      {!cards ? (
        <Skeleton bars={[{ radius: 12 }]} style={[styles.singleCard, styles.skeleton]} />
      ) : cards.length === 0 ? (
        <EmptyStateCard {...emptyState} />
      ) : (
        <HorizontalScrollView contentContainerStyle={styles.strip}>{cards}</HorizontalScrollView>
      )}
    </View>
  );
}
