/*
 * Displays sample sections of components below a toolbar that switches the theme and the language.
 * The route's `section` parameter narrows the list, and the toolbar changes settings that the
 * whole app shares, not just this screen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { FormScrollView } from '@/components/forms/form-scroll-view';
import { Text } from '@/components/layout/text';
import { Locale } from '@/core/locale';
import { useRouteParams } from '@/core/navigator';
import { setThemeConst } from '@/theme';
import { sampleThemes } from './sample-themes';
import { sections } from './sections';
import styles from './styles';

/** Shows all shared components. Add `?section=pickers` to the URL to show only the "Pickers" section. */
export function DevelopmentScreen() {
  // Stays undefined until a theme is pressed, so at first all theme buttons are outlined.
  const [selectedTheme, setSelectedTheme] = useState<string>();
  const { section } = useRouteParams<'Development'>();
  // Ignores case but needs the full title: `pickers` finds "Pickers", `pick` finds nothing and
  // leaves the page empty below the toolbar. Without the parameter, all sections pass.
  const visibleSections = sections.filter(
    ({ title }) => !section || title.toLowerCase() === section.toLowerCase(),
  );

  return (
    <View style={styles().page}>
      <View style={styles().toolbar}>
        {Object.entries(sampleThemes).map(([name, variables]) => (
          <Button
            key={name}
            pill
            title={name}
            outlined={name !== selectedTheme}
            onPress={() => {
              // Changes the theme's values, and the state update after it renders the screen
              // again, so that the `styles()` calls run with the new theme.
              setThemeConst(variables);
              setSelectedTheme(name);
            }}
          />
        ))}
        {Locale.getAvailableLocales().map((localeCode) => (
          <Button
            key={localeCode}
            pill
            title={localeCode}
            outlined={localeCode !== Locale.currentLocale()}
            onPress={() => Locale.setLocale(localeCode)}
          />
        ))}
      </View>
      <FormScrollView>
        {visibleSections.map(({ title, Content }) => (
          <View key={title} style={styles().section}>
            <Text role="heading" style={styles().title}>
              {title}
            </Text>
            <Content />
          </View>
        ))}
      </FormScrollView>
    </View>
  );
}
