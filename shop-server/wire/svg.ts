/**
 * Creates a data URL for an SVG image. Only use basic shapes, because they look the same on all platforms.
 */
export const createSvgUrl = (body: string, width = 48, height = 48) =>
  `data:image/svg+xml;base64,${Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`,
  ).toString('base64')}`;

/** Creates the data URL of a round icon with white lines on a coloured background. */
export const createBadgeUrl = (colour: string, lines: string) =>
  createSvgUrl(
    `<circle cx="24" cy="24" r="24" fill="${colour}"/><g fill="none" stroke="#ffffff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round">${lines}</g>`,
  );
