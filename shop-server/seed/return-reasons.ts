import { type Text, words } from '../wire/text';

export const returnReasons: { id: number; name: Text; internalUse: boolean }[] = [
  words('It does not fit', '尺碼不合'),
  words('It looks different from the picture', '與圖片不符'),
  words('It is damaged', '貨品損壞'),
  words('I ordered the wrong thing', '訂購錯誤'),
  words('It came too late', '送貨太遲'),
  words('Found by our staff', '店員發現問題'),
  words('I changed my mind', '改變主意'),
].map((name, index) => ({ id: index + 1, name, internalUse: index === 5 }));
