import { useEffect, useState } from 'react';
import { Locale } from './locale';
import { persistor } from './store';

let isRestored = false;
const restored = Promise.all([persistor.restored, Locale.ready]).then(() => {
  isRestored = true;
});

/** Whether the stored state and the translations have loaded; nothing may render before. */
export function useRestored() {
  const [open, setOpen] = useState(isRestored);
  useEffect(() => {
    restored.then(() => setOpen(true));
  }, []);
  return open;
}
