import type { ComponentType } from 'react';
import { ButtonsSection } from './buttons';
import { CardsSection } from './cards';
import { ChoicesSection } from './choices';
import { CustomersSection } from './customers';
import { DialogsSection } from './dialogs';
import { FeedbackSection } from './feedback';
import { FormSection } from './form';
import { HtmlSection, WebPagesSection } from './html';
import { LayersSection } from './layers';
import { ListsSection } from './lists';
import { MembersSection } from './members';
import { PhoneAndCountrySection } from './phone-and-country';
import { PickersSection } from './pickers';
import { IconsSection, PicturesSection } from './pictures';
import { RoutesSection } from './routes';
import { SheetsSection } from './sheets';
import { SwipingSection } from './swiping';
import { TextFieldsSection } from './text-fields';

/**
 * The sections of the development screen. To add a section, create its file in this folder and list it here.
 */
export const sections: { title: string; Content: ComponentType }[] = [
  { title: 'Customers', Content: CustomersSection },
  { title: 'Buttons', Content: ButtonsSection },
  { title: 'Product cards', Content: CardsSection },
  { title: 'Members, coupons and orders', Content: MembersSection },
  { title: 'Choices', Content: ChoicesSection },
  { title: 'Form', Content: FormSection },
  { title: 'Text fields', Content: TextFieldsSection },
  { title: 'Pickers', Content: PickersSection },
  { title: 'Phone and country', Content: PhoneAndCountrySection },
  { title: 'Feedback', Content: FeedbackSection },
  { title: 'HTML', Content: HtmlSection },
  { title: 'Web pages', Content: WebPagesSection },
  { title: 'Lists', Content: ListsSection },
  { title: 'Swiping', Content: SwipingSection },
  { title: 'Sheets', Content: SheetsSection },
  { title: 'Layers', Content: LayersSection },
  { title: 'Dialogs', Content: DialogsSection },
  { title: 'Icons', Content: IconsSection },
  { title: 'Pictures', Content: PicturesSection },
  { title: 'Routes', Content: RoutesSection },
];
