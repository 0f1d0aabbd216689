/*
 * Supplies the reasons a customer or the staff can give for a return.
 */
import { defineText, type Text } from '../wire/text';

/**
 * Ids follow position, so append new reasons: inserting one before index 5 would move the internal
 * flag to another text.
 */
export const returnReasons: { id: number; name: Text; internalUse: boolean }[] = [
  defineText('It does not fit', '尺碼不合'),
  defineText('It looks different from the picture', '與圖片不符'),
  defineText('It is damaged', '貨品損壞'),
  defineText('I ordered the wrong thing', '訂購錯誤'),
  defineText('It came too late', '送貨太遲'),
  defineText('Found by our staff', '店員發現問題'),
  defineText('I changed my mind', '改變主意'),
].map((name, index) => ({ id: index + 1, name, internalUse: index === 5 }));
