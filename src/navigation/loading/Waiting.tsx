import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import { color, createStyleFactory } from '@/theme';

/** The spinner is delayed, since most screens load before it would be noticed. */
export function Waiting() {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), 200);
    return () => clearTimeout(timer);
  }, []);
  return isLong ? <LoadingView /> : null;
}

/** Shown when a screen's code cannot be downloaded. */
export function LoadAgain({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles().message}>
      <Text role="alert" style={styles().text}>
        {t('ui.networkConnectionError.subtitle')}
      </Text>
      <Button text={t('ui.networkConnectionError.button')} onPress={onPress} />
    </View>
  );
}

const styles = createStyleFactory(() => ({
  // A sheet's route has only a dimmed background of its own.
  message: { flex: 1, justifyContent: 'center', gap: 24, padding: 24, backgroundColor: color('background') },
  text: { fontSize: 16, textAlign: 'center' },
}));
