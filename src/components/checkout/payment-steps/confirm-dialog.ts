import type { Navigator } from '@/core/navigator';
import { askDialog } from '@/helpers/ask-dialog';
import { infoBoxStyle } from '../info-box';

/** A dialog at the foot of the screen with an info box and one button. Tells whether that was pressed. */
export async function confirmInfo(
  navigator: Navigator,
  texts: { title: string; html: string; button: string },
) {
  const answer = await askDialog(
    {
      title: texts.title,
      html: `<rounded>${texts.html}</rounded>`,
      htmlTagsStylesOverride: { rounded: infoBoxStyle() },
      position: 'flex-end',
      buttons: [{ text: texts.button, answer: 'continue' }],
    },
    navigator,
  );
  return answer === 'continue';
}
