/** The reasons that iOS shows when the app requests a permission, by iOS language. */
export const permissionDescriptions = {
  en: {
    NSCameraUsageDescription: 'To scan QR codes and to take your profile picture.',
    NSLocationWhenInUseUsageDescription: 'To show the stores near you and your delivery address on the map.',
    NSPhotoLibraryUsageDescription: 'To choose your profile picture.',
    NSPhotoLibraryAddUsageDescription: 'To save a picture that you hold your finger on.',
    NFCReaderUsageDescription: 'To read the tag on your table when you order.',
    NSMicrophoneUsageDescription: 'The microphone is not used.',
    NSUserTrackingUsageDescription:
      'To sign you in with Facebook, which may link what you do in this app with your account there.',
  },
  'zh-Hant': {
    NSCameraUsageDescription: '用於掃描二維碼及拍攝您的個人頭像。',
    NSLocationWhenInUseUsageDescription: '用於顯示您附近的分店，以及在地圖上標示您的送貨地址。',
    NSPhotoLibraryUsageDescription: '用於選擇您的個人頭像。',
    NSPhotoLibraryAddUsageDescription: '用於儲存您長按的圖片。',
    NFCReaderUsageDescription: '用於在您落單時讀取枱上的標籤。',
    NSMicrophoneUsageDescription: '本應用程式不會使用麥克風。',
    NSUserTrackingUsageDescription:
      '用於讓您以 Facebook 登入。Facebook 可能會將您在本應用程式內的活動與您的 Facebook 帳戶連結。',
  },
  'zh-Hans': {
    NSCameraUsageDescription: '用于扫描二维码和拍摄您的个人头像。',
    NSLocationWhenInUseUsageDescription: '用于显示您附近的门店，以及在地图上标示您的收货地址。',
    NSPhotoLibraryUsageDescription: '用于选择您的个人头像。',
    NSPhotoLibraryAddUsageDescription: '用于保存您长按的图片。',
    NFCReaderUsageDescription: '用于在您下单时读取桌上的标签。',
    NSMicrophoneUsageDescription: '本应用不会使用麦克风。',
    NSUserTrackingUsageDescription:
      '用于让您通过 Facebook 登录。Facebook 可能会将您在本应用内的活动与您的 Facebook 账号关联。',
  },
};

/**
 * The keys of the texts above, so 'en', 'zh-Hant' or 'zh-Hans'. Since the type follows that
 * object, a language added there makes eventTrackingDescriptions below fail to compile until it
 * has a text as well, and iosLanguages can point to the new key at once. A mistyped value such as
 * 'zh-Hand' is a type error.
 */
type IosLanguage = keyof typeof permissionDescriptions;

/** The iOS languages of the app's locales. */
export const iosLanguages: Record<string, IosLanguage> = {
  'en-HK': 'en',
  'zh-CN': 'zh-Hans',
  'zh-HK': 'zh-Hant',
  'zh-TW': 'zh-Hant',
};

/** The reason for the tracking permission if the app also sends its events to Facebook. */
export const eventTrackingDescriptions: Record<IosLanguage, string> = {
  en: 'To sign you in with Facebook and to tell it what you look at and buy in this app, which it may link with your account there.',
  'zh-Hant':
    '用於讓您以 Facebook 登入，以及告知 Facebook 您在本應用程式內瀏覽及購買的商品。Facebook 可能會將其與您的 Facebook 帳戶連結。',
  'zh-Hans':
    '用于让您通过 Facebook 登录，以及告知 Facebook 您在本应用内浏览和购买的商品。Facebook 可能会将其与您的 Facebook 账号关联。',
};
