/*
 * Renders the settings screen from props alone: a scrollable list of title and value rows, and a
 * bottom sheet for editing the API address. Pressing the first row asks the caller to open the
 * sheet, and pressing another row copies its value. The typed text, the visibility of the sheet
 * and the busy flag belong to the caller, so each keystroke or press goes out through a callback
 * and comes back as new props.
 */
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { TextField } from '@/components/forms/text-field';
import { Text } from '@/components/layout/text';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import type { InfoRow } from './info-rows';
import settingsStyles from './styles';

/**
 * The union lets the loading state omit the other props. They can be read only after the check for
 * `loading` has narrowed the type.
 */
export type SettingsViewProps =
  | { status: 'loading' }
  | {
      status: 'ready';
      apiEndpoint: string;
      /**
       * The titles must differ from each other, because they serve as React keys.
       */
      infoList: InfoRow[];
      typedUrl: string;
      showEditDialog: boolean;
      isCheckingUrl: boolean;
      onChangeUrl: (text: string) => void;
      onPressShowEditDialog: () => void;
      onPressDismissEditDialog: () => void;
      onPressSubmit: () => void;
      copyToClipboard: (text: string) => void;
    };

export function SettingsView(props: SettingsViewProps) {
  // Stays above the early return, because React needs the same hooks in the same order on every
  // render.
  const { insets } = useWindow();
  if (props.status === 'loading') return <LoadingView />;
  const styles = settingsStyles();
  const apiUrlLabel = t('screens.settings.apiUrl');
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom }}>
        <Row
          title={t('screens.settings.editApiUrl')}
          value={props.apiEndpoint}
          onPress={props.onPressShowEditDialog}
        />
        {props.infoList.map(({ title, value }) => (
          <Row
            key={title}
            title={title}
            value={value}
            onPress={value ? () => props.copyToClipboard(value) : undefined}
          />
        ))}
      </ScrollView>
      <BottomSheet
        avoidKeyboard
        visible={props.showEditDialog}
        title={t('screens.settings.changeApiUrl')}
        onRequestClose={props.onPressDismissEditDialog}
      >
        <View style={styles.sheet}>
          <TextField
            name="apiUrl"
            autoFocus
            autoCapitalize="none"
            keyboardType="url"
            returnKeyType="done"
            label={apiUrlLabel}
            placeholder={apiUrlLabel}
            value={props.typedUrl}
            onChange={props.onChangeUrl}
            onSubmitEditing={props.onPressSubmit}
          />
          <Button
            title={t('screens.settings.apply')}
            loading={props.isCheckingUrl}
            onPress={props.onPressSubmit}
          />
        </View>
      </BottomSheet>
    </View>
  );
}

/**
 * Without `onPress`, the row is a plain view and has no button role. This applies to info rows
 * with an empty value, which leave nothing to copy.
 */
function Row({ title, value, onPress }: InfoRow & { onPress?: () => void }) {
  const styles = settingsStyles();
  const content = (
    <>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <PressableView role="button" activeOpacity={0.5} style={styles.row} onPress={onPress}>
      {content}
    </PressableView>
  );
}
