/** A small SVG as a data URL, of plain shapes only so that every platform renders it alike. */
export const svg = (body: string, width = 48, height = 48) =>
  `data:image/svg+xml;base64,${Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`,
  ).toString('base64')}`;

/** A white drawing of lines on a round ground. */
export const badge = (colour: string, lines: string) =>
  svg(
    `<circle cx="24" cy="24" r="24" fill="${colour}"/><g fill="none" stroke="#ffffff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round">${lines}</g>`,
  );
