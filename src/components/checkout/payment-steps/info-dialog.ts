import type { Navigator } from '@/core/navigator';
import { showDialog } from '@/helpers/show-dialog';
import { getInfoBoxStyle } from '../info-box';

/** Shows a dialog with an info box and one button. Returns whether the customer pressed the button. */
export async function showInfoDialog(
  navigator: Navigator,
  content: { title: string; html: string; button: string },
) {
  const answer = await showDialog(
    {
      title: content.title,
      html: `<rounded>${content.html}</rounded>`,
      htmlTagsStylesOverride: { rounded: getInfoBoxStyle() },
      position: 'flex-end',
      buttons: [{ text: content.button, answer: 'continue' }],
    },
    navigator,
  );
  return answer === 'continue';
}
