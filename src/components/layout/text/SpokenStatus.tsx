import { Announcement } from './Announcement';

/** Announces text to screen readers whenever it changes, without showing it. */
export const SpokenStatus = ({ children }: { children: string }) => (
  <Announcement changesOnly>{children}</Announcement>
);
