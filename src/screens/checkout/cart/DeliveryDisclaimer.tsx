import { memo } from 'react';
import { View } from 'react-native';
import { ContentGroupRenderer } from '@/components/content/content-group/ContentGroupRenderer';
import { SystemSettingService } from '@/core/settings';
import { useSubscribeToSettings } from '@/core/store/subscriptions';
import styles from './styles';

/** Shows the shop's delivery disclaimer below the cart, if the theme sets a content group for it. */
export const DeliveryDisclaimer = memo(function DeliveryDisclaimer() {
  useSubscribeToSettings();
  const { contentGroup, template } = SystemSettingService.getContentGroupCode(
    'screens.cart.deliveryDisclaimer',
  );
  if (!contentGroup) return null;
  return (
    <View style={styles().disclaimer}>
      <ContentGroupRenderer code={contentGroup} template={template} />
    </View>
  );
});
