import { useState } from 'react';
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Field } from '@/components/forms/field';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { remarkError, withDefaults } from './remark-limits';
import styles from './styles';
import type { RemarkLimits } from './types';

interface ProductAddonsRemarkProps {
  text: string;
  limits: RemarkLimits;
  displayErrors: boolean;
  onChange: (text: string) => void;
}

const USUAL_LINES = 2;

export function ProductAddonsRemark({ text, limits, displayErrors, onChange }: ProductAddonsRemarkProps) {
  const [isEdited, setEdited] = useState(false);
  const edit = (next: string, showsError = true) => {
    setEdited(showsError);
    onChange(next);
  };
  const { maxCharacters, maxNonEnglishCharacters, maxNoOfLines } = limits;
  // The notes name all three limits, and would have gaps without one.
  const hasNotes = [maxCharacters, maxNonEnglishCharacters, maxNoOfLines].every(
    (limit) => typeof limit === 'number',
  );
  const { note } = styles();
  return (
    <View style={styles().remark}>
      <Field
        type="textarea"
        noContainer
        value={text}
        numberOfLine={(maxNoOfLines ?? USUAL_LINES) + 1}
        placeholder={t('screens.productDetail.addons.remarks.placeholder')}
        errors={isEdited || displayErrors ? remarkError(text, limits) : undefined}
        inputStyle={styles().remarkInput}
        onChange={(next) => edit(next)}
      />
      {text ? (
        <PressableView
          role="button"
          aria-label={t('ui.selectorDialog.clear')}
          onPress={() => edit('', false)}
          style={styles().clear}
        >
          <Icon name="IconClear" style={styles().clearIcon} />
        </PressableView>
      ) : null}
      {hasNotes && (
        <HTMLView
          html={t('screens.productDetail.addons.remarks.notes', withDefaults(limits))}
          tagsStylesOverride={{ p: note, li: note }}
          containerStyleOverride={styles().notes}
        />
      )}
    </View>
  );
}
