import type { Tones } from './tones';

/** Draws a product in a square of 400 by 400 units. */
export type Drawing = (tones: Tones) => string;

const drawMirrored = (shape: string) => `${shape}<g transform="matrix(-1 0 0 1 400 0)">${shape}</g>`;

const drawButtons = (x: number, startY: number, endY: number, count: number, colour: string, size = 4) =>
  Array.from({ length: count }, (_, index) => {
    const y = startY + ((endY - startY) * index) / (count - 1);
    return `<circle cx="${x}" cy="${y}" r="${size}" fill="${colour}"/>`;
  }).join('');

const drawFolds = (tones: Tones, ...paths: string[]) =>
  `<g fill="none" stroke="${tones.dark}" stroke-width="3" stroke-linecap="round" opacity=".35">${paths
    .map((path) => `<path d="${path}"/>`)
    .join('')}</g>`;

const drawTee: Drawing = (t) => `
  ${drawMirrored(`<path d="M112 112 52 178l40 34 28-34Z" fill="${t.shade}"/><path d="M58 172l40 34" stroke="${t.dark}" stroke-width="2" opacity=".4"/>`)}
  <path d="M152 90c18 24 78 24 96 0l44 20c6 70 2 150 4 218-60 10-132 10-192 0 2-68-2-148 4-218Z" fill="${t.base}"/>
  <path d="M108 110c-6 70-2 150-4 218 20 4 42 6 62 7-16-70-22-150-14-245Z" fill="${t.light}" opacity=".35"/>
  <path d="M152 90c18 24 78 24 96 0l8 4c-18 34-94 34-112 0Z" fill="${t.shade}"/>
  ${drawFolds(t, 'M132 190c10 30 12 70 6 108', 'M268 200c-10 34-10 60-4 96', 'M180 318c14 3 30 3 44 0')}`;

const drawShirt: Drawing = (t) => `
  ${drawMirrored(`<path d="M124 104C92 112 80 150 72 206l-16 96 38 8 26-92Z" fill="${t.shade}"/><path d="M60 280l39 8-5 24-39-8Z" fill="${t.dark}"/>`)}
  <path d="M146 94h108l34 14c4 80 4 152 10 222-30 14-60 4-98 4s-68 10-98-4c6-70 6-142 10-222Z" fill="${t.base}"/>
  <path d="M112 108c-4 80-4 152-10 222 16 8 32 8 50 6-8-80-10-160-4-242Z" fill="${t.light}" opacity=".4"/>
  <path d="M164 88c20-10 52-10 72 0l-36 34Z" fill="${t.dark}"/>
  <path d="M192 120h16v214h-16Z" fill="${t.light}" opacity=".5"/>
  ${drawButtons(200, 150, 312, 5, t.line)}
  <path d="M226 176h42v38l-21 10-21-10Z" fill="${t.shade}" opacity=".75"/><path d="M226 184h42" stroke="${t.line}" stroke-width="2" opacity=".5"/>
  ${drawMirrored(`<path d="M164 84 142 98l30 48 28-26Z" fill="${t.light}" stroke="${t.shade}" stroke-width="2" stroke-linejoin="round"/>`)}
  ${drawFolds(t, 'M136 220c8 30 8 60 4 90', 'M262 250c-6 20-6 44-2 62')}`;

const drawStitches = () =>
  Array.from({ length: 7 }, (_, column) =>
    Array.from({ length: 9 }, (_, row) => {
      const [x, y] = [128 + column * 24, 142 + row * 18];
      return `<path d="M${x - 6} ${y}l6 7 6-7"/>`;
    }).join(''),
  ).join('');

const drawJumper: Drawing = (t) => `
  ${drawMirrored(`<path d="M128 104C90 110 78 150 70 204l-14 84 46 10 28-92Z" fill="${t.shade}"/><path d="M56 272l46 10-5 28-46-10Z" fill="${t.dark}"/>`)}
  <path d="M142 96c20 14 96 14 116 0l36 14c6 68 6 128 6 190H100c0-62 0-122 6-190Z" fill="${t.base}"/>
  <g fill="none" stroke="${t.dark}" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round" opacity=".3">${drawStitches()}</g>
  <path d="M98 298h204l-4 32H102Z" fill="${t.shade}"/>
  <g stroke="${t.dark}" stroke-width="3" opacity=".35">${Array.from({ length: 16 }, (_, i) => `<path d="M${112 + i * 12} 301v27"/>`).join('')}</g>
  <path d="M140 92c8-14 112-14 120 0l-4 14c-26 18-86 18-112 0Z" fill="${t.shade}"/>
  <path d="M152 90c14-8 82-8 96 0-14 14-82 14-96 0Z" fill="${t.dark}"/>`;

const drawCoat: Drawing = (t) => `
  ${drawMirrored(`<path d="M132 84c-32 8-46 44-52 96l-16 116 42 8 28-110Z" fill="${t.shade}"/><path d="M67 276l42 8" stroke="${t.dark}" stroke-width="3" opacity=".5"/>`)}
  <path d="M146 76h108l32 14c0 90 6 180 16 264-34 10-70 10-102 8-32 2-68 2-102-8 10-84 16-174 16-264Z" fill="${t.base}"/>
  <path d="M114 90c0 90-6 180-16 264 20 6 40 8 58 8-4-90-4-190 4-286Z" fill="${t.light}" opacity=".35"/>
  <path d="M166 70c20-8 48-8 68 0l-30 92Z" fill="${t.dark}"/>
  <path d="M176 78c14 8 34 8 48 0l-22 60Z" fill="#f3ebe0"/>
  <path d="M206 150v212" stroke="${t.dark}" stroke-width="3" opacity=".6"/>
  <path d="M164 70 140 86l4 44 20 6 42 26-6-20Z" fill="${t.light}" stroke="${t.shade}" stroke-width="2" stroke-linejoin="round"/>
  <path d="M236 70l24 16-4 44-20 6-34 26 6-20Z" fill="${t.light}" stroke="${t.shade}" stroke-width="2" stroke-linejoin="round"/>
  <path d="M108 206h184l2 20H106Z" fill="${t.shade}"/><rect x="188" y="200" width="30" height="32" rx="5" fill="none" stroke="${t.line}" stroke-width="5"/>
  ${drawButtons(186, 180, 290, 2, t.line, 6)}${drawButtons(226, 180, 290, 2, t.line, 6)}
  ${drawMirrored(`<path d="M122 262h42l-2 12h-41Z" fill="${t.dark}" opacity=".5"/>`)}`;

const drawJacket: Drawing = (t) => `
  ${drawMirrored(`<path d="M130 100c-34 8-48 44-54 92l-14 92 44 10 28-90Z" fill="${t.shade}"/><path d="M63 266l45 10-5 26-45-10Z" fill="${t.dark}"/>`)}
  <path d="M144 92h112l34 14c4 66 4 124 6 184H104c2-60 2-118 6-184Z" fill="${t.base}"/>
  <path d="M110 106c-4 66-4 124-6 184h48c-4-66-4-130 2-198Z" fill="${t.light}" opacity=".35"/>
  <path d="M102 288h196l-4 26H106Z" fill="${t.dark}"/>
  <path d="M146 86c30-12 78-12 108 0l4 24c-34 14-82 14-116 0Z" fill="${t.shade}"/>
  <path d="M200 96v216" stroke="${t.line}" stroke-width="5"/><path d="M200 96v216" stroke="${t.light}" stroke-width="2" stroke-dasharray="3 4"/>
  <rect x="194" y="124" width="12" height="20" rx="4" fill="#d9b36a"/>
  ${drawMirrored(`<path d="M126 226l40 14-4 12-40-14Z" fill="${t.dark}" opacity=".6"/>`)}`;

const drawTrousers: Drawing = (t) => `
  <path d="M132 66h136l14 284-66 8-16-190-16 190-66-8Z" fill="${t.base}"/>
  <path d="M132 66h34l-20 288-28-4Z" fill="${t.light}" opacity=".35"/>
  <path d="M244 88h24l14 262-24 3Z" fill="${t.shade}" opacity=".55"/>
  <path d="M131 62h138l2 24H129Z" fill="${t.shade}"/>
  <circle cx="200" cy="75" r="5" fill="${t.line}"/>
  <path d="M200 88v54c0 12-6 18-14 20" fill="none" stroke="${t.dark}" stroke-width="3" opacity=".5"/>
  ${drawMirrored(`<path d="M136 92c16 4 26 18 28 36" fill="none" stroke="${t.dark}" stroke-width="3" opacity=".5"/><path d="M162 130l-14 210" stroke="${t.dark}" stroke-width="2" opacity=".28"/>`)}
  <path d="M118 336l66 8M282 336l-66 8" stroke="${t.dark}" stroke-width="3" opacity=".35"/>`;

const drawSkirt: Drawing = (t) => `
  <path d="M144 92h112c20 70 44 150 62 222-76 26-160 26-236 0 18-72 42-152 62-222Z" fill="${t.base}"/>
  ${[0, 1, 2, 3, 4]
    .map((index) => {
      const [top, bottom] = [152 + index * 20, 100 + index * 46];
      return `<path d="M${top} 108 ${bottom} ${320 + (index % 4 ? 10 : 2)}l22 4Z" fill="${t.dark}" opacity=".28"/>`;
    })
    .join('')}
  <path d="M144 92h30c-14 80-40 160-62 232l-30-10c18-72 42-152 62-222Z" fill="${t.light}" opacity=".3"/>
  <rect x="140" y="76" width="120" height="28" rx="6" fill="${t.shade}"/><circle cx="238" cy="90" r="6" fill="${t.line}"/>`;

const drawDress: Drawing = (t) => `
  <path d="M160 70c10 26 70 26 80 0l18 4 6 60-18 42c22 56 46 110 56 172-66 20-138 20-204 0 10-62 34-116 56-172l-18-42 6-60Z" fill="${t.base}"/>
  <path d="M142 74l-6 60 18 42c-22 56-46 110-56 172 16 5 32 8 48 11 2-64 18-130 26-190-8-30-14-60-12-99Z" fill="${t.light}" opacity=".35"/>
  <path d="M154 168h92l2 16h-96Z" fill="${t.dark}" opacity=".7"/>
  ${drawFolds(t, 'M176 190c-8 50-18 100-22 158', 'M200 190v166', 'M224 190c8 50 18 100 22 158')}
  <path d="M160 70c10 26 70 26 80 0l6 2c-10 36-82 36-92 0Z" fill="${t.shade}"/>`;

const drawScarf: Drawing = (t) => {
  const drawStripes = (y: number) =>
    `<path d="M0 ${y}h62" stroke="${t.line}" stroke-width="7" opacity=".75"/><path d="M0 ${y + 14}h62" stroke="${t.light}" stroke-width="5"/>`;
  const fringe = Array.from({ length: 8 }, (_, index) => `<path d="M${5 + index * 7.5} 214v26"/>`).join('');
  const tail = `<rect width="62" height="216" fill="${t.base}"/><path d="M0 0h18v216H0Z" fill="${t.light}" opacity=".35"/>${drawStripes(150)}${drawStripes(182)}<g stroke="${t.shade}" stroke-width="4" stroke-linecap="round">${fringe}</g>`;
  return `
  <path d="M200 58c70 0 112 30 112 66s-44 66-112 66-112-30-112-66 42-66 112-66Zm0 34c-44 0-70 12-70 28s26 30 70 30 70-14 70-30-26-28-70-28Z" fill="${t.shade}" fill-rule="evenodd"/>
  <g transform="translate(206 134) rotate(-9)">${tail}</g>
  <g transform="translate(132 140) rotate(7)">${tail}</g>
  <path d="M88 120c0 40 44 70 112 70s112-30 112-70c-6 20-46 40-112 40S94 140 88 120Z" fill="${t.base}"/>
  <path d="M96 140c20 32 60 44 104 44" fill="none" stroke="${t.light}" stroke-width="8" stroke-linecap="round" opacity=".5"/>`;
};

const drawBeanie: Drawing = (t) => `
  <circle cx="200" cy="86" r="34" fill="${t.light}"/><g stroke="${t.shade}" stroke-width="4" stroke-linecap="round" opacity=".6">${Array.from({ length: 10 }, (_, i) => `<path d="M200 86l${Math.round(30 * Math.cos(i * 0.628))} ${Math.round(30 * Math.sin(i * 0.628))}"/>`).join('')}</g>
  <path d="M96 262c-6-96 40-152 104-152s110 56 104 152Z" fill="${t.base}"/>
  <path d="M96 262c-6-96 40-152 104-152-48 30-64 90-62 152Z" fill="${t.light}" opacity=".4"/>
  ${drawFolds(t, 'M150 250c-2-54 14-100 40-134', 'M200 250V116', 'M250 250c2-54-14-100-40-134')}
  <rect x="82" y="246" width="236" height="66" rx="16" fill="${t.shade}"/>
  <g stroke="${t.dark}" stroke-width="4" opacity=".4">${Array.from({ length: 17 }, (_, i) => `<path d="M${96 + i * 13} 252v54"/>`).join('')}</g>`;

const drawSock = (t: Tones) => `
  <path d="M0 0h74v142c0 16 6 26 20 40l34 32c14 14 12 40-6 50s-42 4-56-8L14 214C2 202 0 190 0 176Z" fill="${t.base}"/>
  <path d="M0 0h20v190c0 10 6 18 14 26l20 18-8 0L14 214C2 202 0 190 0 176Z" fill="${t.light}" opacity=".4"/>
  <path d="M-3-6h80v34H-3Z" fill="${t.shade}"/><path d="M0 62h74M0 82h74" stroke="${t.line}" stroke-width="8" opacity=".7"/>
  <path d="M122 264c18-10 20-36 6-50l-12-11c-16 10-24 34-18 58 8 6 16 6 24 3Z" fill="${t.shade}"/>`;

const drawSocks: Drawing = (t) => `
  <g transform="translate(186 74) rotate(8)">${drawSock(t)}</g>
  <g transform="translate(92 82) rotate(-4)">${drawSock(t)}</g>`;

const drawBag: Drawing = (t) => `
  <path d="M140 158c0-70 20-100 60-100s60 30 60 100" fill="none" stroke="${t.dark}" stroke-width="13" stroke-linecap="round"/>
  <path d="M92 150h216l20 176c2 12-6 20-18 20H90c-12 0-20-8-18-20Z" fill="${t.base}"/>
  <path d="M92 150h46l-20 196H90c-12 0-20-8-18-20Z" fill="${t.light}" opacity=".3"/>
  <path d="M90 150h220l6 50c-60 36-172 36-232 0Z" fill="${t.shade}"/>
  <rect x="182" y="206" width="36" height="40" rx="8" fill="#d9b36a"/><circle cx="200" cy="226" r="6" fill="${t.dark}"/>
  <path d="M86 326h228" stroke="${t.line}" stroke-width="2.5" stroke-dasharray="8 6" opacity=".6"/>`;

const drawUmbrella: Drawing = (t) => `
  <path d="M200 70v238c0 30-44 30-44 0" fill="none" stroke="#7a4f2e" stroke-width="10" stroke-linecap="round"/>
  <path d="M48 220C56 130 120 76 200 76s144 54 152 144c-14-16-36-16-50 0-14-16-38-16-52 0-14-16-36-16-50 0-14-16-36-16-50 0-14-16-38-16-52 0-14-16-36-16-50 0Z" fill="${t.base}"/>
  <path d="M48 220C56 130 120 76 200 76c-62 24-96 84-102 144-14-16-36-16-50 0Z" fill="${t.light}" opacity=".4"/>
  <path d="M200 76c30 34 50 84 50 144-14-16-36-16-50 0-14-16-36-16-50 0 0-60 20-110 50-144Z" fill="${t.shade}" opacity=".55"/>
  <path d="M200 52v26" stroke="#7a4f2e" stroke-width="8" stroke-linecap="round"/>`;

const drawShoes: Drawing = (t) => {
  const shoe = `<path d="M0 36c30 10 50 0 70-18 14 22 46 42 84 50 26 5 34 18 32 40H4C-6 86-4 56 0 36Z" fill="${t.base}"/><path d="M4 108h184v10c0 8-6 12-14 12H16c-8 0-12-6-12-14Z" fill="#f3ebe0"/><path d="M0 36c30 10 50 0 70-18l10 13C58 52 30 62-2 56Z" fill="${t.shade}"/><g stroke="#f3ebe0" stroke-width="5" stroke-linecap="round"><path d="M84 42l16-12M100 54l16-12M118 62l14-12"/></g>`;
  return `<g transform="translate(140 110)">${shoe}</g><g transform="translate(76 196)">${shoe}</g>`;
};

export const clothingDrawings: Record<string, Drawing> = {
  tee: drawTee,
  shirt: drawShirt,
  jumper: drawJumper,
  coat: drawCoat,
  jacket: drawJacket,
  trousers: drawTrousers,
  skirt: drawSkirt,
  dress: drawDress,
  scarf: drawScarf,
  beanie: drawBeanie,
  socks: drawSocks,
  bag: drawBag,
  umbrella: drawUmbrella,
  shoes: drawShoes,
};
