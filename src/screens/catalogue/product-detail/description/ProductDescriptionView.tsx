import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { ReadMoreButton } from '@/components/buttons/list-buttons';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { Product, SystemSetting } from '@/core/records';
import { getSetting, SystemSettingService } from '@/core/settings';
import { getLocalisedText } from '@/helpers/localised';
import { productDetailStyles } from '../styles';
import { DescriptionHtml } from './DescriptionHtml';
import { DescriptionPage } from './DescriptionPage';
import styles from './styles';

interface PartProps {
  title: string;
  children: ReactNode;
}

function Part({ title, children }: PartProps) {
  return (
    <View style={styles().part}>
      <Text role="heading" style={productDetailStyles().descriptionHeader}>
        {title}
      </Text>
      {children}
    </View>
  );
}

export interface ProductDescriptionViewProps {
  product: Partial<Product>;
  settings: readonly SystemSetting[];
  handleOpenShippingReturns: () => void;
  handleHtmlDescriptionOpenUrl: (url: string) => void;
}

/** The description, the note on delivery and returns, and the brand story. */
export const ProductDescriptionView = memo(function ProductDescriptionView({
  product: { id, details, detailsPlainText, brands },
  settings,
  handleOpenShippingReturns,
  handleHtmlDescriptionOpenUrl,
}: ProductDescriptionViewProps) {
  const delivery = getLocalisedText(getSetting(settings, 'frontend.shipping_and_return_info.mobile'));
  const story = brands?.[0]?.detailsPlainText;
  const usesPage = SystemSettingService.getThemeConfig('ui.htmlContent.useWebView', true);
  const Description = usesPage ? DescriptionPage : DescriptionHtml;
  if (!detailsPlainText && !delivery && !story) return null;
  return (
    <View style={productDetailStyles().sectionContainer}>
      {Boolean(detailsPlainText) && (
        <Part title={t('screens.productDetail.descriptions.productDetails')}>
          <Description key={id} details={details} onOpenUrl={handleHtmlDescriptionOpenUrl} />
        </Part>
      )}
      {Boolean(delivery) && (
        <Part title={t('screens.productDetail.descriptions.shippingAndReturns')}>
          <Text style={productDetailStyles().descriptionText}>{delivery}</Text>
          <View style={styles().more}>
            <ReadMoreButton onPress={handleOpenShippingReturns} />
          </View>
        </Part>
      )}
      {Boolean(story) && (
        <Part title={t('screens.productDetail.descriptions.brandStory')}>
          <Text style={productDetailStyles().descriptionText}>{story}</Text>
        </Part>
      )}
    </View>
  );
});
