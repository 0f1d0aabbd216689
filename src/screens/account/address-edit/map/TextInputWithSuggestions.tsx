/*
 * Renders a search field with a search button and, while open, a list of suggestions over a dimmed
 * backdrop. Only the open state lives here: the text, the loading flag and the suggestions come
 * from the parent, which hears about typing, searching and selecting through the handlers.
 * Focusing the field or starting a search opens the list; a selection, a press on the backdrop or
 * the back key closes it.
 */
import { useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { LoadingSpinner } from '@/components/feedback/loading-views';
import { CAPPED_FONT_SCALE, Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { useBackKey } from '@/components/overlays/modal-layer/use-back-key';
import { t } from '@/core/locale';
import { color } from '@/theme';
import styles from './styles';

export interface TextInputWithSuggestionsProps {
  value: string;
  loading: boolean;
  /**
   * Each text is also the React key of its row, so the texts must be distinct.
   */
  suggestions: readonly string[];
  onChangeText: (text: string) => void;
  onSearch: () => void;
  onSuggestionSelect: (index: number, text: string) => void;
}

/**
 * A search bar with a list of suggestions below it. The list is not a child of the search bar, because
 * Android ignores touches on a child outside its parent's bounds.
 */
export function TextInputWithSuggestions({
  value,
  loading,
  suggestions,
  ...handlers
}: TextInputWithSuggestionsProps) {
  const [isOpen, setOpen] = useState(false);
  // The field has no blur handler, so dismissing the keyboard alone would leave the list open.
  function closeSuggestions() {
    setOpen(false);
    Keyboard.dismiss();
  }
  // Opens the list itself, because the button can be pressed without the field gaining focus.
  function startSearch() {
    setOpen(true);
    handlers.onSearch();
  }
  useBackKey(isOpen, closeSuggestions);

  // `keyboardShouldPersistTaps="handled"` lets the first tap on a suggestion select it while the
  // keyboard is up, instead of only dismissing the keyboard.
  return (
    <>
      <View style={styles().searchBar}>
        <TextInput
          value={value}
          placeholder={t('screens.addressEdit.searchBarPlaceholder')}
          aria-label={t('screens.addressEdit.searchBarPlaceholder')}
          placeholderTextColor={color('input.default.placeholder')}
          autoCorrect={false}
          maxFontSizeMultiplier={CAPPED_FONT_SCALE}
          returnKeyType="search"
          onFocus={() => setOpen(true)}
          onChangeText={handlers.onChangeText}
          onSubmitEditing={startSearch}
          style={styles().input}
        />
        <PressableView
          role="button"
          aria-label={t('ui.accessibility.search')}
          activeOpacity={0.5}
          onPress={startSearch}
          style={styles().searchButton}
        >
          <Icon name="IconSearch" style={styles().searchIcon} />
        </PressableView>
      </View>
      {isOpen && (
        <View style={styles().backdrop}>
          <Pressable
            role="button"
            aria-label={t('ui.alert.close')}
            onPress={closeSuggestions}
            style={StyleSheet.absoluteFill}
          />
          <ScrollView keyboardShouldPersistTaps="handled" style={styles().suggestions}>
            {suggestions.map((text, index) => (
              <PressableView
                key={text}
                role="button"
                activeOpacity={0.5}
                onPress={() => {
                  handlers.onSuggestionSelect(index, text);
                  closeSuggestions();
                }}
                style={styles().suggestion}
              >
                <Text style={styles().suggestionText}>{text}</Text>
              </PressableView>
            ))}
            {loading && !suggestions.length && <LoadingSpinner />}
          </ScrollView>
        </View>
      )}
    </>
  );
}
