import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, TextInput, View, type ViewInstance } from 'react-native';
import { Text } from '@/components/layout/text';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { alertQueue } from '@/platform/alert';
import type { Question } from '@/platform/alert/types';
import alertStyles from './styles';

/**
 * Renders alerts in browsers, one at a time. Native apps show system alerts instead. Mount this once, at the
 * root.
 */
export function AlertHost() {
  const currentAlert = useSyncExternalStore(alertQueue.subscribe, alertQueue.current);
  // The key remounts the component for each alert, which resets its text field and its focus.
  return currentAlert && <Alert key={currentAlert.id} alert={currentAlert} />;
}

function Alert({ alert: { title, message, field, buttons } }: { alert: Question }) {
  const styles = alertStyles();
  const hasTwoButtons = buttons.length === 2;
  const [text, setText] = useState('');
  const firstButtonRef = useRef<ViewInstance>(null);
  useEffect(() => {
    if (!field) firstButtonRef.current?.focus();
  }, [field]);

  return (
    <ModalLayer visible isTopmost role="alertdialog" label={[title, message].filter(Boolean).join('. ')}>
      <View pointerEvents="box-none" style={styles.backdrop}>
        <View style={styles.card}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.scrollContent}>
            {title ? <Text style={styles.title}>{title}</Text> : null}
            {message ? <Text style={styles.message}>{message}</Text> : null}
          </ScrollView>
          {field ? (
            <TextInput
              autoFocus
              aria-label={field}
              placeholder={field}
              placeholderTextColor={styles.placeholder.color}
              value={text}
              onChangeText={setText}
              onSubmitEditing={() => alertQueue.answer(0, text)}
              style={styles.field}
            />
          ) : null}
          <View style={hasTwoButtons && styles.row}>
            {buttons.map((label, index) => (
              <Pressable
                key={label}
                ref={index === 0 ? firstButtonRef : null}
                role="button"
                onPress={() => alertQueue.answer(index, text)}
                style={({ pressed }) => [
                  styles.button,
                  hasTwoButtons && styles.buttonInRow,
                  hasTwoButtons && index > 0 && styles.buttonWithDivider,
                  pressed && styles.buttonPressed,
                ]}
              >
                <Text style={styles.buttonText}>{label}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </ModalLayer>
  );
}
