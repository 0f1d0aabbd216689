import { Button, type ButtonProps } from '@/components/buttons/button';
import { t } from '@/core/locale';

const LIGHT = { color: '#f7f7f7' };

/** Its colours are fixed: it stands on a screen that opens before the theme is known. */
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
