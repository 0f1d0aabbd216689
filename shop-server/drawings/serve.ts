import type { FastifyInstance } from 'fastify';
import { sendError } from '../wire/edge';
import { notFound } from '../wire/errors';
import { type PictureVersion, pictureWidths } from '../wire/pictures';
import { drawPicture } from './picture';

const CACHED = 'public, max-age=86400';

/** Drawn once per process and width; several servers in one test run share them. */
const drawn = new Map<string, Promise<Buffer>>();

async function toPng(svg: string, width: number) {
  // Loaded with the first picture: it holds on to the process, which tests without pictures need not endure.
  const { renderAsync } = await import('@resvg/resvg-js');
  const image = await renderAsync(svg, {
    fitTo: { mode: 'width', value: width },
    // Reading the machine's fonts takes time, and only posters have text.
    font: { loadSystemFonts: svg.includes('<text') },
  });
  return image.asPng();
}

function draw(name: string, width: number): Promise<Buffer> | undefined {
  const key = `${name}-${width}`;
  const known = drawn.get(key);
  if (known) return known;
  const svg = drawPicture(name);
  if (!svg) return undefined;
  const png = toPng(svg, width);
  drawn.set(key, png);
  return png;
}

export function servePictures(app: FastifyInstance) {
  // A vector document, because the application colours the logo to suit each background.
  app.get('/dev/pictures/logo.svg', (_, reply) =>
    reply.type('image/svg+xml').header('cache-control', CACHED).send(drawPicture('logo')),
  );
  app.get<{ Params: { file: string } }>('/dev/pictures/:file', async (request, reply) => {
    const [, name = '', version = ''] = /^(.+)-(\w+)\.png$/.exec(request.params.file) ?? [];
    const width = pictureWidths[version as PictureVersion];
    const png = width ? await draw(name, width) : undefined;
    if (!png) return sendError(notFound(), request, reply);
    return reply.type('image/png').header('cache-control', CACHED).send(png);
  });
}

/** Renders the first screen's pictures ahead of time, one at a time. */
export async function drawAhead(names: string[]) {
  for (const name of names) {
    for (const version of ['mobileLarge', 'mobileMedium', 'mobileSmall'] as const) {
      await draw(name, pictureWidths[version]);
    }
  }
}
