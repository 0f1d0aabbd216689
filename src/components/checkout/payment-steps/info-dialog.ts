import type { Navigator } from '@/core/navigator';
import { showDialog } from '@/helpers/show-dialog';
import { getInfoBoxStyle } from '../info-box';

/** Shows an info box with one button in a dialog. Returns whether the customer pressed the button. */
export async function showInfoDialog(
  navigator: Navigator,
  texts: { title: string; html: string; button: string },
) {
  const answer = await showDialog(
    {
      title: texts.title,
      html: `<rounded>${texts.html}</rounded>`,
      htmlTagsStylesOverride: { rounded: getInfoBoxStyle() },
      position: 'flex-end',
      buttons: [{ text: texts.button, answer: 'continue' }],
    },
    navigator,
  );
  return answer === 'continue';
}
