import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';

/** Milliseconds to wait for an element or for a response from the driver. */
const TIMEOUT = 30_000;

/**
 * Starts the WebKit driver with a virtual display. Both exit when the script's standard input closes, which
 * happens even if the test process is killed.
 */
const LAUNCH_SCRIPT = `
  exec 3< <(exec Xvfb -displayfd 1 -screen 0 800x1000x24 -nolisten tcp)
  read -r display <&3
  DISPLAY=:$display WebKitWebDriver --port=$0 &
  read -r _
  kill 0`;

/**
 * Finds a visible element by its accessible name or its text. Returns the last match, which is the innermost
 * element. Returns null while the element is moving, because a click might miss it.
 */
const FIND_SCRIPT = `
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

const CONTROL_SELECTOR =
  ':is(a[href], button, input, textarea, [tabindex]):not(:disabled, [aria-disabled=true])';

/** Driver errors for a page that is not ready yet. The action had no effect, so it is safe to retry. */
const RETRYABLE_ERRORS = [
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
 * Opens a new browser with WebKit, the engine of Safari and of iPhone web views. Each step waits until its
 * element is visible. If a frame title is given, the step searches that frame.
 */
export async function openWebKit() {
  const port = await findFreePort();
  const driverProcess = spawn('bash', ['-c', LAUNCH_SCRIPT, String(port)], {
    detached: true,
    stdio: ['pipe', 'ignore', 'ignore'],
  });
  const exitPromise = once(driverProcess, 'exit');
  async function close() {
    driverProcess.stdin.end();
    await exitPromise;
  }

  /** Sends a WebDriver command. */
  async function sendCommand(path: string, body?: object) {
    const response = await fetch(`http://127.0.0.1:${port}/${path}`, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(TIMEOUT),
    });
    const { value } = await response.json();
    if (!response.ok)
      throw Object.assign(new Error(`${value.error}: ${value.message}`), { code: value.error });
    return value;
  }

  const launchDeadline = Date.now() + TIMEOUT;
  const isReadyOrTimedOut = () =>
    sendCommand('status').then(
      () => true,
      () => Date.now() > launchDeadline,
    );
  while (!(await isReadyOrTimedOut())) await pause(50);
  const { sessionId } = await sendCommand('session', { capabilities: {} }).catch(async (error) => {
    await close();
    throw error;
  });
  const sessionPath = `session/${sessionId}`;
  await sendCommand(`${sessionPath}/window/rect`, { width: 390, height: 844 });

  const runScript = (script: string, args: unknown[] = []) =>
    sendCommand(`${sessionPath}/execute/sync`, { script, args });

  async function findElement(selector: string, name: string | RegExp): Promise<object> {
    const args = name instanceof RegExp ? [selector, name.source, name.flags] : [selector, name, null];
    const element = await runScript(FIND_SCRIPT, args);
    if (!element)
      throw Object.assign(new Error('No visible element has this name'), { code: 'no such element' });
    return element;
  }

  async function runStep(
    selector: string,
    name: string | RegExp,
    frameTitle?: string | RegExp,
    action?: [string, object],
  ) {
    const deadline = Date.now() + TIMEOUT;
    for (;;) {
      try {
        await sendCommand(`${sessionPath}/frame`, { id: null });
        if (frameTitle)
          await sendCommand(`${sessionPath}/frame`, { id: await findElement('iframe', frameTitle) });
        // WebDriver returns an element as an object whose only value is the element's ID.
        const [id] = Object.values(await findElement(selector, name));
        if (action) await sendCommand(`${sessionPath}/element/${id}/${action[0]}`, action[1]);
        return;
      } catch (error) {
        if (!RETRYABLE_ERRORS.includes((error as { code: string }).code)) throw error;
        if (Date.now() > deadline) {
          const visibleText = await runScript('return document.body.innerText');
          throw new Error(`${name}: ${(error as Error).message}. The page shows:\n${visibleText}`);
        }
        await pause(50);
      }
    }
  }

  return {
    close,
    open: (url: string) => sendCommand(`${sessionPath}/url`, { url }),
    see: (text: string | RegExp, frameTitle?: string | RegExp) => runStep('body *', text, frameTitle),
    press: (name: string | RegExp, frameTitle?: string | RegExp) =>
      runStep(CONTROL_SELECTOR, name, frameTitle, ['click', {}]),
    type: (name: string | RegExp, text: string) =>
      runStep('input, textarea', name, undefined, ['value', { text }]),
    runScript,
  };
}
