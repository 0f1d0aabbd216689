let handlers: { ask: () => boolean }[] = [];

export function addHandler(ask: () => boolean) {
  const handler = { ask };
  handlers = [...handlers, handler];
  return () => {
    handlers = handlers.filter((other) => other !== handler);
  };
}

export const pressBack = () => [...handlers].reverse().some(({ ask }) => ask());
