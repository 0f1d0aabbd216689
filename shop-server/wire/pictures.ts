export const pictureWidthByVersion = {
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

export type PictureVersion = keyof typeof pictureWidthByVersion;

const pictureVersions = Object.keys(pictureWidthByVersion) as PictureVersion[];

export const getPictureUrl = (name: string, version: PictureVersion) =>
  `{{origin}}/dev/pictures/${name}-${version}.png`;

/**
 * Returns a picture's URLs in all sizes. The server draws the picture that the name describes, such as
 * "shirt-indigo".
 */
export const toPictureJson = (name: string) => ({
  versions: Object.fromEntries(pictureVersions.map((version) => [version, getPictureUrl(name, version)])),
});
