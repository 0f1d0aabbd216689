export const pictureWidths = {
  thumbnail: 96,
  mobileThumbSquare: 160,
  mobileThumbMedium: 480,
  mobileThumbPortrait: 160,
  mobileSmall: 240,
  mobileMedium: 480,
  galleryMedium: 480,
  mobileLarge: 1080,
  mobileLargeNew: 1080,
};

export type PictureVersion = keyof typeof pictureWidths;

const pictureVersions = Object.keys(pictureWidths) as PictureVersion[];

export const pictureUrl = (name: string, version: PictureVersion) =>
  `{{origin}}/dev/pictures/${name}-${version}.png`;

/** A picture in all its sizes; its name says what the server draws. */
export const picture = (name: string) => ({
  versions: Object.fromEntries(pictureVersions.map((version) => [version, pictureUrl(name, version)])),
});
