import type { ComponentType } from 'react';
import { Buttons } from './buttons';
import { Cards } from './cards';
import { Choices } from './choices';
import { Customers } from './customers';
import { Dialogs } from './dialogs';
import { Feedback } from './feedback';
import { Form } from './form';
import { Html, WebPages } from './html';
import { Layers } from './layers';
import { Lists } from './lists';
import { Members } from './members';
import { PhoneAndCountry } from './phone-and-country';
import { Pickers } from './pickers';
import { Icons, Pictures } from './pictures';
import { Routes } from './routes';
import { Sheets } from './sheets';
import { Swiping } from './swiping';
import { TextFields } from './text-fields';

/** The sections of the development screen. To add one, create a file in this folder and list it here. */
export const sections: { title: string; Content: ComponentType }[] = [
  { title: 'Customers', Content: Customers },
  { title: 'Buttons', Content: Buttons },
  { title: 'Product cards', Content: Cards },
  { title: 'Members, coupons and orders', Content: Members },
  { title: 'Choices', Content: Choices },
  { title: 'Form', Content: Form },
  { title: 'Text fields', Content: TextFields },
  { title: 'Pickers', Content: Pickers },
  { title: 'Phone and country', Content: PhoneAndCountry },
  { title: 'Feedback', Content: Feedback },
  { title: 'HTML', Content: Html },
  { title: 'Web pages', Content: WebPages },
  { title: 'Lists', Content: Lists },
  { title: 'Swiping', Content: Swiping },
  { title: 'Sheets', Content: Sheets },
  { title: 'Layers', Content: Layers },
  { title: 'Dialogs', Content: Dialogs },
  { title: 'Icons', Content: Icons },
  { title: 'Pictures', Content: Pictures },
  { title: 'Routes', Content: Routes },
];
