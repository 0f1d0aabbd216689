let handlers: { onBack: () => boolean }[] = [];

export function addBackHandler(onBack: () => boolean) {
  const handler = { onBack };
  handlers = [...handlers, handler];
  return () => {
    handlers = handlers.filter((other) => other !== handler);
  };
}

export const pressBack = () => [...handlers].reverse().some(({ onBack }) => onBack());
