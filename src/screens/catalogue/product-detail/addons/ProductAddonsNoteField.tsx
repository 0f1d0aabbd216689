/*
 * Renders the text area for an option's note, with a clear button while there is text and a hint
 * about the limits. The parent owns the text: edits go out through onChange and come back as a
 * prop. The component only remembers whether the last change should reveal an error.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Field } from '@/components/forms/field';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { addDefaultLimits, getNoteError } from './note-limits';
import styles from './styles';
import type { NoteLimits } from './types';

interface ProductAddonsNoteFieldProps {
  text: string;
  limits: NoteLimits;
  displayErrors: boolean;
  onChange: (text: string) => void;
}

/**
 * Applies if the limits set no number of lines. The field gets one line more than the limit, so 3
 * by default and 5 for a limit of 4.
 */
const DEFAULT_LINE_COUNT = 2;

export function ProductAddonsNoteField({
  text,
  limits,
  displayErrors,
  onChange,
}: ProductAddonsNoteFieldProps) {
  // Starts as false, so an unedited note shows no error unless displayErrors is set.
  const [isEdited, setEdited] = useState(false);
  // Typing reveals the error, while the clear button passes false and hides it again. If
  // displayErrors is set, an error stays visible even after clearing.
  const updateText = (newText: string, showError = true) => {
    setEdited(showError);
    onChange(newText);
  };
  // A limit of 0 counts as set below, because the check looks at the type and not at truthiness.
  const { maxCharacters, maxNonEnglishCharacters, maxNoOfLines } = limits;
  // Show the hint only if all three limits are set, because its text mentions each of them.
  const canShowLimitsHint = [maxCharacters, maxNonEnglishCharacters, maxNoOfLines].every(
    (limit) => typeof limit === 'number',
  );
  const { limitsHintText } = styles();
  return (
    <View style={styles().noteField}>
      <Field
        type="textarea"
        noContainer
        value={text}
        numberOfLine={(maxNoOfLines ?? DEFAULT_LINE_COUNT) + 1}
        placeholder={t('screens.productDetail.addons.remarks.placeholder')}
        errors={isEdited || displayErrors ? getNoteError(text, limits) : undefined}
        inputStyle={styles().noteInput}
        onChange={(newText) => updateText(newText)}
      />
      {text ? (
        <PressableView
          role="button"
          aria-label={t('ui.selectorDialog.clear')}
          onPress={() => updateText('', false)}
          style={styles().clearButton}
        >
          <Icon name="IconClear" style={styles().clearIcon} />
        </PressableView>
      ) : null}
      {canShowLimitsHint && (
        <HTMLView
          html={t('screens.productDetail.addons.remarks.notes', addDefaultLimits(limits))}
          tagsStylesOverride={{ p: limitsHintText, li: limitsHintText }}
          containerStyleOverride={styles().limitsHint}
        />
      )}
    </View>
  );
}
