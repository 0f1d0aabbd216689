import { lazy, Suspense } from 'react';
import { Text, View } from 'react-native';
import { ThemeRoot } from '@/theme';

const Development = lazy(async () => ({
  default: (await import('@/screens/development')).DevelopmentScreen,
}));

const asksForDevelopment = () => new URLSearchParams(globalThis.location?.search).has('development');

export function App() {
  return (
    <ThemeRoot>
      {asksForDevelopment() ? (
        <Suspense>
          <Development />
        </Suspense>
      ) : (
        <View>
          <Text>Lanvoy</Text>
        </View>
      )}
    </ThemeRoot>
  );
}
