import type { Navigator } from '@/core/navigator';
import { showDialog } from '@/helpers/show-dialog';
import { getInfoBoxStyle } from '../info-box';

/** A dialog at the foot of the screen with an info box and one button. Tells whether that was pressed. */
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
