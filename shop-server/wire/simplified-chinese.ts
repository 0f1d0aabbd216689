/** Pairs of strings: traditional characters from the sample data, and the matching simplified characters. */
const characterRows = [
  [
    '「」並乾佈併來倉個們側傘備傳僅價儘優儲兌兒內兩冊凍別刪則剛劃動務勵匯區協參員問啟單嗎嘗國圍園圓圖',
    '“”并干布并来仓个们侧伞备传仅价尽优储兑儿内两册冻别删则刚划动务励汇区协参员问启单吗尝国围园圆图',
  ],
  [
    '執場塊墊壞壺夥實寫寬寵寶將專尋對層屬島嶺嶼師帳帶幣幫幾庫廈廚廟廠廣廳張彈後徑從復愛態慮憑憶應戲戶',
    '执场块垫坏壶伙实写宽宠宝将专寻对层属岛岭屿师账带币帮几库厦厨庙厂广厅张弹后径从复爱态虑凭忆应戏户',
  ],
  [
    '掃掛揀揚換損搶摺撥擁擇擊據擺敗數於時暫暱書會東條業樓標橋機橫檔檢檯檸檻櫃欄權歡歷殼氣決沒涼減測湯',
    '扫挂拣扬换损抢折拨拥择击据摆败数于时暂昵书会东条业楼标桥机横档检台柠槛柜栏权欢历壳气决没凉减测汤',
  ],
  [
    '準溫滌滲滾滿漁漢濃濱瀏灘灣為無熱燈燒營燭燴爐爾狀獎獨獲現環產疊癢發盞盡盤確碼礙礦禮稅種稱積窯筆節',
    '准温涤渗滚满渔汉浓滨浏滩湾为无热灯烧营烛烩炉尔状奖独获现环产叠痒发盏尽盘确码碍矿礼税种称积窑笔节',
  ],
  [
    '範篩簡籠籤粵紀約紅紋納純紗紙級紡細組結絕絞絡給絨統絲經綠維網綿緊線編緩縣縫總織繫繳繼續纖纜羅義聯',
    '范筛简笼签粤纪约红纹纳纯纱纸级纺细组结绝绞络给绒统丝经绿维网绵紧线编缓县缝总织系缴继续纤缆罗义联',
  ],
  [
    '聲職腦腳膠臨臺與舊萊蔔薦藍藝蘿處號蠟裏裝裡製複褲褸襪襯見規親覽觀觸訂計訊討記訪設許訴註評詢試話該',
    '声职脑脚胶临台与旧莱卜荐蓝艺萝处号蜡里装里制复裤褛袜衬见规亲览观触订计讯讨记访设许诉注评询试话该',
  ],
  [
    '詳認誕語誤說調請論諮諾謂謝證識護讀變貝貢貨販買費貼賀資賞賣質賬賺購贈蹤車軍軟較載輕輪輯輸轉這連週',
    '详认诞语误说调请论咨诺谓谢证识护读变贝贡货贩买费贴贺资赏卖质账赚购赠踪车军软较载轻轮辑输转这连周',
  ],
  [
    '進運過達遙遞遠適遲選還邊郵鄉針鈕銀銅銷鋸錄錢錯鍵鎮鏈鏽鐘鐵鑼長門閉開間閣閱闊關隨隱雙雜電靜韻頁項',
    '进运过达遥递远适迟选还边邮乡针钮银铜销锯录钱错键镇链锈钟铁锣长门闭开间阁阅阔关随隐双杂电静韵页项',
  ],
  [
    '順須預領頭顆題額顏願類顧顯風飯飲飾餅餃餘馬駝驗驚驟體鬆魚鮮鰂麗麩麵麼黃點齒龍醬亞樣',
    '顺须预领头颗题额颜愿类顾显风饭饮饰饼饺余马驼验惊骤体松鱼鲜鲗丽麸面么黄点齿龙酱亚样',
  ],
] as const;

/** Hong Kong terms and their equivalents in mainland China. */
const wordPairs = `
即叫=现点 即製=现做 即榨=现榨 是日餐湯=今日例汤 是日街市時蔬=当日菜场时蔬 街市=菜市场
牛扒=牛排 牛油果多士=牛油果吐司 多士=吐司 士多啤梨=草莓 沙律=沙拉 忌廉=奶油 紅蘿蔔=胡萝卜 薯仔=土豆 雜菜=什锦蔬菜 豉油=酱油
凍檸茶=冰柠檬茶 凍茶=冰茶 特濃咖啡=浓缩咖啡 鬆餅=司康 滾水=开水 生熟程度=熟度 餐牌=菜单 餐單=菜单 小食=小吃 二人=双人
恤衫=衬衫 雨褸=雨衣 連身裙=连衣裙 晚裝手袋=晚宴手提包 晚裝裙=晚礼服 手袋=手提包 皮袋=皮包 日用袋=日用包 袋及雨傘=包袋及雨伞
闊腳褲=阔腿裤 直腳=直筒 冷帽=针织帽 麻質=亚麻 遠足襪=徒步袜 袋裝素描簿=口袋素描本 橫間筆記簿=横线笔记本 筆記簿=笔记本
內裏=内衬 物料=材质 雙襟鈕扣=双排扣 鈕扣=纽扣 厚身=厚实 闊身=宽幅 輕身=轻便 人手執字=手工排字 人手=手工
加細碼=加小码 細碼=小码 啡色=咖啡色 枱燈=台灯 餐枱=餐桌 您的枱=您的餐桌 枱=桌 餐碟=餐盘 底碟=底托 碟=盘 擺設=摆件 家品=家居
水樽=水瓶 膠紙=胶带 工房=工坊 甚麼=什么 黑雨=暴雨 頭班船=首班船 尾班船=末班船 任何一間=任何一家 十一間=十一家 十二間=十二家
分店自取=到店自取 分店=门店 門市=门店 貨品=商品 價錢=价格 推介=推荐 現金券=代金券 收銀處=收银台 工作天=工作日 速遞員=快递员
單車外送=骑手配送 餐廳外送=餐厅配送 外送=外卖 毋須=无需 完結=结束 即日=当天 會籍級別=会员等级 會籍=会员 續會=续费 泊車=停车
私隱=隐私 條款及細則=条款与细则 短訊=短信 傳送=发送 電郵地址=邮箱地址 電郵查詢=邮件咨询 電郵=邮箱 電話號碼=手机号码 登入=登录 扣賬卡=借记卡 聯營卡=联名卡 已儲存=已保存
聯絡=联系 檔案=文件 上載=上传 伺服器=服务器 記憶體=内存 應用程式=应用 字元=字符 必填欄位=必填项 搜尋=搜索 匯入=导入 須最少=至少
星期一至六=周一至周六 郵政編號=邮政编码 單位、樓層及大廈=楼宇、楼层及房号
`
  .trim()
  .split(/\s+/)
  .map((pair) => pair.split('=') as [string, string])
  // Match longer words first, because they can contain shorter words.
  .sort(([word], [otherWord]) => otherWord.length - word.length);

const mainlandWordByHongKongWord = new Map(wordPairs);
const wordPattern = new RegExp([...mainlandWordByHongKongWord.keys()].join('|'), 'g');

const simplifiedCharacterByTraditional = new Map(
  characterRows.flatMap(([from, to]) => [...from].map((character, index) => [character, [...to][index]!])),
);

/**
 * Converts traditional to simplified characters, but keeps Hong Kong words. The search needs this, because
 * customers may type such words in simplified characters.
 */
export const toSimplifiedCharacters = (text: string) =>
  text.replace(
    /[\p{Script=Han}「」]/gu,
    (character) => simplifiedCharacterByTraditional.get(character) ?? character,
  );

/**
 * Converts Hong Kong Chinese to mainland Chinese. Replaces the words that differ, then converts all other
 * characters.
 */
export const toSimplifiedChinese = (text: string) =>
  toSimplifiedCharacters(text.replace(wordPattern, (word) => mainlandWordByHongKongWord.get(word) ?? word));
