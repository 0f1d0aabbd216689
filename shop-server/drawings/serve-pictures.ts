import type { FastifyInstance } from 'fastify';
import { createNotFoundError } from '../wire/errors';
import { type PictureVersion, pictureWidthByVersion } from '../wire/pictures';
import { sendError } from '../wire/routing';
import { drawPicture } from './picture';

const CACHE_CONTROL = 'public, max-age=86400';

/** Rendered pictures by name and width. All servers in the same process share them. */
const cachedPictures = new Map<string, Promise<Buffer>>();

async function toPng(svg: string, width: number) {
  // Import the renderer only when a picture is requested. Otherwise, it would keep the process alive and
  // delay the end of tests that need no pictures.
  const { renderAsync } = await import('@resvg/resvg-js');
  const image = await renderAsync(svg, {
    fitTo: { mode: 'width', value: width },
    // Load the system fonts only for posters, because this is slow and no other picture has text.
    font: { loadSystemFonts: svg.includes('<text') },
  });
  return image.asPng();
}

function renderPicture(name: string, width: number): Promise<Buffer> | undefined {
  const key = `${name}-${width}`;
  const cachedPicture = cachedPictures.get(key);
  if (cachedPicture) return cachedPicture;
  const svg = drawPicture(name);
  if (!svg) return undefined;
  const png = toPng(svg, width);
  cachedPictures.set(key, png);
  return png;
}

export function servePictures(app: FastifyInstance) {
  // Serve the logo as an SVG, because the app changes its colour to suit the background.
  app.get('/dev/pictures/logo.svg', (_, reply) =>
    reply.type('image/svg+xml').header('cache-control', CACHE_CONTROL).send(drawPicture('logo')),
  );
  app.get<{ Params: { file: string } }>('/dev/pictures/:file', async (request, reply) => {
    const [, name = '', version = ''] = /^(.+)-(\w+)\.png$/.exec(request.params.file) ?? [];
    const width = pictureWidthByVersion[version as PictureVersion];
    const png = width ? await renderPicture(name, width) : undefined;
    if (!png) return sendError(createNotFoundError(), request, reply);
    return reply.type('image/png').header('cache-control', CACHE_CONTROL).send(png);
  });
}

/** Renders these pictures before they are requested, one at a time. */
export async function prerenderPictures(names: string[]) {
  for (const name of names) {
    for (const version of ['mobileLarge', 'mobileMedium', 'mobileSmall'] as const) {
      await renderPicture(name, pictureWidthByVersion[version]);
    }
  }
}
