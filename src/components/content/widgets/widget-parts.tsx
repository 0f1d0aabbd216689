import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, View, type ViewStyle } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Skeleton } from '@/components/feedback/skeleton';
import { Text } from '@/components/layout/text';
import { Strip } from '@/components/lists/strip';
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
        // A page has several of these links, which a screen reader must tell apart.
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

/** A card of a strip, narrower than the screen so that the next one peeks in. */
export function StripCard({ onPress, children }: { onPress?: () => void; children: ReactNode }) {
  const styles = widgetStyles();
  const style = [styles.raised, styles.card, { width: 0.85 * ScreenWidth() }];
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <PressableView role="link" activeOpacity={0.8} onPress={onPress} style={style}>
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

interface InvitationCardProps {
  icon: IconProps['name'];
  texts: `ui.contentGroup.${'couponList' | 'reservationList'}.emptyScreen`;
  onPress: () => void;
}

/** Takes the place of an empty strip and says where to get something for it. */
function InvitationCard({ icon, texts, onPress }: InvitationCardProps) {
  const styles = widgetStyles();
  return (
    <View style={[styles.raised, styles.card, styles.loneCard]}>
      <Icon name={icon} width={40} height={40} style={styles.invitationIcon} />
      <View style={styles.texts}>
        <Text style={styles.name}>{t(`${texts}.title`)}</Text>
        <Text style={styles.detail}>{t(`${texts}.subtitle`)}</Text>
      </View>
      <Button mini title={t(`${texts}.button`)} onPress={onPress} style={styles.invitationButton} />
    </View>
  );
}

interface CardStripProps extends Omit<WidgetHeaderProps, 'style'> {
  /** Undefined while they load. */
  cards: ReactNode[] | undefined;
  invitation: InvitationCardProps;
}

/** A header above a strip of cards, or above an invitation when there are none. */
export function CardStrip({ cards, invitation, ...header }: CardStripProps) {
  const styles = widgetStyles();
  return (
    <View style={styles.widget}>
      <WidgetHeader {...header} style={styles.inset} />
      {!cards ? (
        <Skeleton bars={[{ radius: 12 }]} style={[styles.loneCard, styles.skeleton]} />
      ) : cards.length === 0 ? (
        <InvitationCard {...invitation} />
      ) : (
        <Strip contentContainerStyle={styles.strip}>{cards}</Strip>
      )}
    </View>
  );
}
