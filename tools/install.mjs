// Installs the packages. Runs first in `npm run check`, because the other steps need them.
import { installPackages } from './machine.mjs';

installPackages();
