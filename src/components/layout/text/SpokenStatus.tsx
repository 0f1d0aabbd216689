import { Announcement } from './Announcement';

/** Has screen readers say a text whenever it changes, and shows nothing. */
export const SpokenStatus = ({ children }: { children: string }) => (
  <Announcement changesOnly>{children}</Announcement>
);
