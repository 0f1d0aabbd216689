import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';

/** How long a step waits for what it needs, in milliseconds. */
const PATIENCE = 30_000;

/** Everything ends when the standard input is closed, thus also when the test is killed. */
const LAUNCH = `
  exec 3< <(exec Xvfb -displayfd 1 -screen 0 800x1000x24 -nolisten tcp)
  read -r display <&3
  DISPLAY=:$display WebKitWebDriver --port=$0 &
  read -r _
  kill 0`;

/**
 * Finds what a customer sees and can reach by its name: what is spoken of it, else its text. Of several matches the
 * last is the innermost. What still moves is not there yet, or a press would miss it. It is a string so that no
 * compiler adds helpers to it.
 */
const FIND = `
  const [selector, name, flags] = arguments;
  const isNamed = (text) => (flags === null ? text === name : new RegExp(name, flags).test(text));
  const found = [...document.querySelectorAll(selector)].findLast(
    (element) =>
      isNamed((element.ariaLabel || element.title || element.textContent).replace(/\\s+/g, ' ').trim()) &&
      element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
      !element.closest('[inert], [aria-hidden=true]'),
  );
  const place = () => JSON.stringify(found?.getBoundingClientRect());
  const before = place();
  const nextFrame = () => new Promise(requestAnimationFrame);
  return nextFrame().then(nextFrame).then(() => (place() === before ? found : null));`;

const CONTROL = ':is(a[href], button, input, textarea, [tabindex]):not(:disabled, [aria-disabled=true])';

/** What the driver answers, before it has touched anything, while the page is not ready for a step. */
const TOO_EARLY = [
  'element click intercepted',
  'element not interactable',
  'no such element',
  'no such frame',
  'stale element reference',
];

async function findFreePort() {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as { port: number };
  server.close();
  return port;
}

/**
 * A fresh browser with WebKit, the engine of Safari and of an iPhone's web views. Its steps wait by themselves for
 * what they name, if need be inside the frame with the title `frame`.
 */
export async function openWebKit() {
  const port = await findFreePort();
  const programs = spawn('bash', ['-c', LAUNCH, String(port)], {
    detached: true,
    stdio: ['pipe', 'ignore', 'ignore'],
  });
  const ended = once(programs, 'exit');
  async function close() {
    programs.stdin.end();
    await ended;
  }

  /** One command of the WebDriver standard. */
  async function send(path: string, body?: object) {
    const reply = await fetch(`http://127.0.0.1:${port}/${path}`, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(PATIENCE),
    });
    const { value } = await reply.json();
    if (!reply.ok) throw Object.assign(new Error(`${value.error}: ${value.message}`), { code: value.error });
    return value;
  }

  const until = Date.now() + PATIENCE;
  const isUp = () =>
    send('status').then(
      () => true,
      () => Date.now() > until,
    );
  while (!(await isUp())) await pause(50);
  const { sessionId } = await send('session', { capabilities: {} }).catch(async (error) => {
    await close();
    throw error;
  });
  const session = `session/${sessionId}`;
  await send(`${session}/window/rect`, { width: 390, height: 844 });

  const run = (script: string, args: unknown[] = []) => send(`${session}/execute/sync`, { script, args });

  async function find(selector: string, name: string | RegExp): Promise<object> {
    const args = name instanceof RegExp ? [selector, name.source, name.flags] : [selector, name, null];
    const element = await run(FIND, args);
    if (!element) throw Object.assign(new Error('Nothing has this name'), { code: 'no such element' });
    return element;
  }

  async function reach(
    selector: string,
    name: string | RegExp,
    frame?: string | RegExp,
    act?: [string, object],
  ) {
    const until = Date.now() + PATIENCE;
    for (;;) {
      try {
        await send(`${session}/frame`, { id: null });
        if (frame) await send(`${session}/frame`, { id: await find('iframe', frame) });
        // An element is an object with its id as the only value.
        const [id] = Object.values(await find(selector, name));
        if (act) await send(`${session}/element/${id}/${act[0]}`, act[1]);
        return;
      } catch (error) {
        if (!TOO_EARLY.includes((error as { code: string }).code)) throw error;
        if (Date.now() > until) {
          const shown = await run('return document.body.innerText');
          throw new Error(`${name}: ${(error as Error).message}. The page shows:\n${shown}`);
        }
        await pause(50);
      }
    }
  }

  return {
    close,
    open: (url: string) => send(`${session}/url`, { url }),
    see: (text: string | RegExp, frame?: string | RegExp) => reach('body *', text, frame),
    press: (name: string | RegExp, frame?: string | RegExp) => reach(CONTROL, name, frame, ['click', {}]),
    type: (name: string | RegExp, text: string) =>
      reach('input, textarea', name, undefined, ['value', { text }]),
    run,
  };
}
