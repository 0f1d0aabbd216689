// Runs first in `npm run check`, because the other steps are programs of installed packages.
import { installPackages } from './machine.mjs';

installPackages();
