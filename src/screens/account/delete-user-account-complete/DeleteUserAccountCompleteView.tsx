/*
 * Renders the deletion confirmation: an optional heading, a description and one button that calls
 * `onContinue`.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import styles from './styles';

export interface DeleteUserAccountCompleteViewProps {
  onContinue: () => void;
}

export function DeleteUserAccountCompleteView({ onContinue }: DeleteUserAccountCompleteViewProps) {
  // An empty translation leaves out the heading, because an empty `Text` would still take up space
  // and a `gap` of 12.
  const title = t('screens.deleteUserAccountComplete.title');
  return (
    <View style={styles().screen}>
      {title ? (
        <Text role="heading" style={styles().title}>
          {title}
        </Text>
      ) : null}
      <Text style={styles().description}>{t('screens.deleteUserAccountComplete.description')}</Text>
      <Button title={t('screens.deleteUserAccountComplete.buttons.continue')} onPress={onContinue} />
    </View>
  );
}
