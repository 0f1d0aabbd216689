/*
 * Renders a text area for a remark, together with a button that clears it and notes that explain
 * the limits. It is a controlled field: the text comes from the parent, and onChange must update
 * it there for an edit to show. Local state only decides whether an error from getRemarkError is
 * revealed early.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Field } from '@/components/forms/field';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { addDefaultLimits, getRemarkError } from './remark-limits';
import styles from './styles';
import type { RemarkLimits } from './types';

interface ProductAddonsRemarkProps {
  text: string;
  limits: RemarkLimits;
  displayErrors: boolean;
  onChange: (text: string) => void;
}

/**
 * Fallback for a missing maxNoOfLines. With the extra line added below, the field is 3 lines high,
 * and a limit of 1 makes it 2.
 */
const DEFAULT_LINES = 2;

export function ProductAddonsRemark({ text, limits, displayErrors, onChange }: ProductAddonsRemarkProps) {
  // Keeps an error hidden until the customer types, unless the parent sets displayErrors.
  const [isEdited, setEdited] = useState(false);
  // Clearing passes false for showError, so emptying the field doesn't immediately raise an error.
  // The next keystroke turns errors on again.
  const updateText = (newText: string, showError = true) => {
    setEdited(showError);
    onChange(newText);
  };
  // Each limit can be missing, so the line count needs a fallback and the notes need the check
  // below.
  const { maxCharacters, maxNonEnglishCharacters, maxNoOfLines } = limits;
  // Show the notes only if all three limits are set, because their text mentions each limit.
  const canShowNotes = [maxCharacters, maxNonEnglishCharacters, maxNoOfLines].every(
    (limit) => typeof limit === 'number',
  );
  const { note } = styles();
  return (
    <View style={styles().remark}>
      <Field
        type="textarea"
        noContainer
        value={text}
        numberOfLine={(maxNoOfLines ?? DEFAULT_LINES) + 1}
        placeholder={t('screens.productDetail.addons.remarks.placeholder')}
        errors={isEdited || displayErrors ? getRemarkError(text, limits) : undefined}
        inputStyle={styles().remarkInput}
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
      {canShowNotes && (
        <HTMLView
          html={t('screens.productDetail.addons.remarks.notes', addDefaultLimits(limits))}
          tagsStylesOverride={{ p: note, li: note }}
          containerStyleOverride={styles().notes}
        />
      )}
    </View>
  );
}
