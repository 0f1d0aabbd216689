import { Button, type ButtonProps, systemButtonStyles } from '@/components/buttons/button';
import { t } from '@/core/locale';

export function ForceUpgradeButton({ title, onPress }: Pick<ButtonProps, 'title' | 'onPress'>) {
  const { button, text } = systemButtonStyles();
  return (
    <Button
      iconName="IconDisclosureRight"
      title={title || t('ui.alert.upgrade')}
      onPress={onPress}
      style={button}
      textStyle={text}
      iconStyle={[text, { width: 12, height: 12 }]}
    />
  );
}
