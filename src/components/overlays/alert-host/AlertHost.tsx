import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, TextInput, View, type ViewInstance } from 'react-native';
import { Text } from '@/components/layout/text';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { alertQueue } from '@/platform/alert';
import type { Question } from '@/platform/alert/types';
import alertStyles from './styles';

/** Renders alerts in a browser, one at a time; phones use native ones. Mounted once at the root. */
export function AlertHost() {
  const question = useSyncExternalStore(alertQueue.subscribe, alertQueue.current);
  // The key keeps an alert from taking over the focus or the text of the one before.
  return question && <Alert key={question.id} question={question} />;
}

function Alert({ question: { title, message, field, buttons } }: { question: Question }) {
  const styles = alertStyles();
  const isRow = buttons.length === 2;
  const [text, setText] = useState('');
  const firstButton = useRef<ViewInstance>(null);
  useEffect(() => {
    if (!field) firstButton.current?.focus();
  }, [field]);

  return (
    <ModalLayer visible isTopmost role="alertdialog" label={[title, message].filter(Boolean).join('. ')}>
      <View pointerEvents="box-none" style={styles.dimmed}>
        <View style={styles.card}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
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
          <View style={isRow && styles.row}>
            {buttons.map((label, index) => (
              <Pressable
                key={label}
                ref={index === 0 ? firstButton : null}
                role="button"
                onPress={() => alertQueue.answer(index, text)}
                style={({ pressed }) => [
                  styles.button,
                  isRow && styles.half,
                  isRow && index > 0 && styles.parted,
                  pressed && styles.pressed,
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
