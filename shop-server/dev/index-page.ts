import type { Routes } from '../wire/edge';
import { button, page } from './page';

const links = [
  ['/dev/messages', 'Messages: codes and links that the shop has sent'],
  ['/dev/staff', 'Staff: orders on their way, tables and service calls'],
  ['/dev/switches', 'Switches: maintenance, version check, slow and failing requests'],
];

export const indexRoutes: Routes = {
  'GET /dev': () =>
    page(
      'Shop server',
      `<ul>${links.map(([address, label]) => `<li><a href="${address}">${label}</a></li>`).join('')}</ul>
      <p>${button('/dev/reset', 'Start again with fresh sample data')} ${button('/dev/sign_out', 'End all sign-ins')}</p>`,
      { links: links.map(([address]) => address) },
    ),
};
