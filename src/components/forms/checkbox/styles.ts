/*
 * Derives a checkbox's styles from its state. `disabled` dims the whole container, including the
 * label and the error message, while `ticked` and `hasErrors` change only the box.
 */
import type { TextStyle } from 'react-native';
import { color, createStyleFactory } from '@/theme';

interface CheckboxState {
  ticked: boolean;
  disabled: boolean;
  hasErrors: boolean;
}

export default createStyleFactory(({ ticked, disabled, hasErrors }: CheckboxState) => {
  // The base for plain labels and for the paragraphs and links of HTML labels, so that they all
  // share one size and alignment.
  const labelStyle: TextStyle = {
    fontSize: 14,
    textAlign: 'left',
    color: color('input.label.text'),
  };
  // For the border colour, an error takes precedence over the ticked state. A ticked box with an
  // error therefore keeps its fill but gets the error border.
  return {
    container: { opacity: disabled ? 0.5 : 1 },
    row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start' },
    box: {
      width: 20,
      height: 20,
      margin: 2,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 3,
      borderColor: color(
        hasErrors ? 'input.error.border' : ticked ? 'input.default.fill' : 'input.default.border',
      ),
      backgroundColor: ticked ? color('input.default.fill') : undefined,
    },
    tick: { color: color('input.default.filledIcon') },
    labelArea: { flex: 1, paddingLeft: 11, paddingTop: 2 },
    label: labelStyle,
    paragraph: { ...labelStyle, marginBottom: 0 },
    link: { ...labelStyle, color: color('textHighlight'), textDecorationLine: 'underline' },
    error: {
      fontSize: 12,
      lineHeight: 16,
      letterSpacing: -0.5,
      textAlign: 'left',
      color: color('input.label.error'),
    },
  };
});
