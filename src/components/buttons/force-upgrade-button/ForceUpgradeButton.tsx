import { Button, type ButtonProps } from '@/components/buttons/button';
import { t } from '@/core/locale';

const LIGHT = { color: '#f7f7f7' };

/** Uses fixed colours, because its screen can open before the theme has loaded. */
export function ForceUpgradeButton({ title, onPress }: Pick<ButtonProps, 'title' | 'onPress'>) {
  return (
    <Button
      fullWidth
      iconName="IconDisclosureRight"
      title={title || t('ui.alert.upgrade')}
      onPress={onPress}
      style={{ backgroundColor: '#282828', borderColor: '#282828' }}
      textStyle={LIGHT}
      iconStyle={[LIGHT, { width: 12, height: 12 }]}
    />
  );
}
