import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Text } from '@/components/layout/text';
import { CarouselController } from '@/components/lists/carousel/CarouselController';
import { HTMLView } from '@/components/media/html-view';
import { t } from '@/core/locale';
import type { Coupon } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import styles from './styles';

export interface CouponPageProps {
  coupon: Coupon;
  /** The validity period. If this is empty, its label is hidden too. */
  period: string;
  /** The header and footer stay above and below the scrollable content. */
  header?: ReactNode;
  footer?: ReactNode;
  /** Shown in the top left corner of the images. */
  label?: ReactNode;
  /** Shown to the right of the dates. */
  aside?: ReactNode;
  /** Shown below the dates. */
  note?: string;
  /** Shown between the description and the terms. */
  children?: ReactNode;
}

/** Renders the details of a coupon that is on offer or already owned. */
export function CouponPage({
  coupon,
  period,
  header,
  footer,
  label,
  aside,
  note,
  children,
}: CouponPageProps) {
  const { content, disclaimer } = styles();
  return (
    <View style={styles().screen}>
      {header}
      <ScrollView tabIndex={0} contentContainerStyle={styles().body}>
        <View>
          <CarouselController
            images={coupon.images?.flatMap(({ versions }) => versions?.mobileLarge || [])}
            ratio={SystemSettingService.getThemeConfig('ratioCouponDetail', '1:1')}
          />
          {label}
        </View>
        <View style={styles().card}>
          <Text role="heading" aria-level={2} style={styles().title}>
            {coupon.name}
          </Text>
          <View style={styles().infoRow}>
            <Text style={[styles().info, styles().period]}>
              {period && `${t('screens.couponDetail.validPeriod')}${period}`}
            </Text>
            {aside}
          </View>
          {note ? <Text style={styles().info}>{note}</Text> : null}
          {coupon.description ? (
            <HTMLView
              html={coupon.description}
              tagsStylesOverride={{ p: content, li: content }}
              containerStyleOverride={styles().description}
            />
          ) : null}
        </View>
        {children}
        {coupon.terms ? (
          <HTMLView
            html={coupon.terms}
            tagsStylesOverride={{ p: disclaimer, li: disclaimer }}
            containerStyleOverride={styles().terms}
          />
        ) : null}
      </ScrollView>
      {footer}
    </View>
  );
}
