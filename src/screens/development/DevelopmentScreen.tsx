/*
 * Shows a scrolling list of component samples below a toolbar that switches the theme and the
 * language. Both choices are applied to the app-wide theme or locale first and then copied into
 * local state, which marks the active button and triggers the render.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Button } from '@/components/button';
import { Locale } from '@/core/locale';
import { setThemeConst } from '@/theme';
import { brands } from './brands';
import { sections } from './sections';
import styles from './styles';

const locales = ['en-HK', 'zh-HK', 'zh-CN'];

/** Every component of the kit in its states: look at a component here before a screen uses it. */
export function DevelopmentScreen() {
  const [brand, setBrand] = useState('Light');
  const [locale, setLocale] = useState(Locale.currentLocale());

  return (
    <View style={styles().page}>
      <View style={styles().toolbar}>
        {Object.entries(brands).map(([name, variables]) => (
          <Button
            key={name}
            pill
            title={name}
            outlined={name !== brand}
            onPress={() => {
              // The theme is set outside React, so this has to come before the state change that
              // makes the screen call `styles()` again.
              setThemeConst(variables);
              setBrand(name);
            }}
          />
        ))}
        {locales.map((code) => (
          <Button
            key={code}
            pill
            title={code}
            outlined={code !== locale}
            onPress={async () => {
              // Wait for the new locale before changing the state. The state is also the `key` of
              // the scroll view, so the change remounts the sections, and they would otherwise
              // mount with the old texts.
              await Locale.setLocale(code);
              setLocale(code);
            }}
          />
        ))}
      </View>
      <ScrollView key={locale}>
        {sections.map(({ title, Content }) => (
          <View key={title} style={styles().section}>
            <Text role="heading" style={styles().title}>
              {title}
            </Text>
            <Content />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
