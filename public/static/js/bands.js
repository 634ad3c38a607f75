/**
 * The brands of air conditioners that are run by infrared, by first letter, each with the numbers of its code sets.
 * Nothing here loads it: it is served for whoever narrows down the codes of a remote control.
 */

/** Names, first and last number, and numbers that other brands use too. */
const brands = [
  ['格力', 'Gree', 0, 24],
  ['东芝', 'Toshiba', 25, 44],
  ['美的', 'Midea', 25, 44],
  ['长虹', 'Changhong', 45, 74],
  ['志高', 'Chigo', 75, 109],
  ['乐声', 'Leshen', 110, 139],
  ['松下', 'Panasonic', 110, 139],
  ['海尔', 'Haier', 140, 164],
  ['三菱', 'Mitsubishi', 165, 204],
  ['格兰仕', 'Galanz', 205, 224],
  ['华宝', 'Huabao', 225, 249],
  ['科龙', 'Kelon', 225, 249],
  ['奥克斯', 'AUX', 250, 274],
  ['声宝', 'SAMPO', 275, 294],
  ['夏普', 'Sharp', 275, 294],
  ['大金', 'Daikin', 295, 319],
  ['Hisense海信', 'Hisense', 320, 339],
  ['富士通', 'Fujitsu', 340, 359],
  ['华凌', 'Hualing', 360, 384],
  ['LG', 'LG', 385, 394],
  ['日立', 'Hitachi', 395, 409],
  ['TCL', 'TCL', 410, 424],
  ['三洋', 'SANYO', 425, 439],
  ['惠而浦', 'Whirlpool', 440, 444],
  ['乐华', 'Lehua', 445, 449],
  ['伊莱克斯', 'Electrolux', 450, 459],
  ['约克', 'York', 460, 469],
  ['澳柯玛', 'Aucma', 470, 474],
  ['春兰', 'Chunlan', 475, 479],
  ['新科', 'Shinco', 480, 484],
  ['三星', 'Samsung', 485, 489],
  ['开利', 'Carrier', 490, 494],
  ['蓝波', 'Lanbo', 495, 499],
  ['新飞', 'Frestec', 500, 504],
  ['麦克维尔', 'Mcquay', 505, 509],
  ['汇丰', 'Huifeng', 510, 512],
  ['南风', 'South Wind', 513, 514],
  ['大宇', 'Daewoo', 515, 516],
  ['先科', 'SAST', 517, 518],
  ['胜风', 'Shengfeng', 519, 520],
  ['扬子', 'Yangtze', 521, 525],
  ['万宝', 'Wanbao', 526, 530],
  ['波尔卡', 'Bolka', 531, 535],
  ['天元', 'TianYuan', 536, 540],
  ['东宝', 'Dongbao', 541, 545],
  ['飞鹿', 'FlyingDeer', 546, 548],
  ['小鸭', 'Little Duck', 549, 551],
  ['双鹿', 'Shuanglu', 552, 553],
  ['凉宇', 'Liangyu', 554, 555],
  ['小天鹅', 'Little Swan', 556, 558],
  ['索华', 'Solvay', 559, 561],
  ['郎歌', 'Lange', 562, 563],
  ['皇冠', 'Huangguan', 564, 565],
  ['众力', 'Zhongli', 566, 567],
  ['塔兰迪', 'Tarandi', 568, 569],
  ['雾峰', 'Wufeng', 570, 571],
  ['杂牌', 'Miscellaneous brand', 572, 610, [495, 500, 503, 510, 511, 513, 515, 517, 519]],
  ['其他品牌', 'Other brands', 611, 626],
]

/**
 * Each name must match the first column of `brands` to the letter: one that isn't found there
 * makes `codesOf` throw while the module loads. A brand that is missing here is simply left out of
 * the Chinese table. Groups and names appear in the order written, with "#" last.
 */
const chineseGroups = {
  A: ['奥克斯', '澳柯玛'],
  B: ['波尔卡'],
  C: ['长虹', '春兰'],
  D: ['东芝', '大金', '大宇', '东宝'],
  F: ['富士通', '飞鹿'],
  G: ['格力', '格兰仕'],
  H: ['Hisense海信', '华宝', '海尔', '惠而浦', '华凌', '汇丰', '皇冠'],
  K: ['科龙', '开利'],
  L: ['LG', '乐声', '乐华', '蓝波', '凉宇', '郎歌'],
  M: ['美的', '麦克维尔'],
  N: ['南风'],
  R: ['日立'],
  S: ['松下', '三菱', '声宝', '三洋', '三星', '胜风', '双鹿', '索华'],
  T: ['TCL', '天元', '塔兰迪'],
  W: ['万宝', '雾峰'],
  X: ['夏普', '新科', '新飞', '先科', '小鸭', '小天鹅'],
  Y: ['扬子', '伊莱克斯', '约克'],
  Z: ['志高', '众力'],
  '#': ['杂牌', '其他品牌'],
}

/**
 * The same brands by the second column of `brands`, under the same rule of exact spelling. The
 * letter follows the English name, so a brand can change groups: 松下 is under S above and Panasonic
 * under P here. A new brand therefore needs a row in `brands` and a place in both lists.
 */
const englishGroups = {
  A: ['AUX', 'Aucma'],
  B: ['Bolka'],
  C: ['Carrier', 'Changhong', 'Chigo', 'Chunlan'],
  D: ['Daikin', 'Daewoo', 'Dongbao'],
  E: ['Electrolux'],
  F: ['Frestec', 'Fujitsu', 'FlyingDeer'],
  G: ['Gree', 'Galanz'],
  H: ['Hisense', 'Hitachi', 'Huabao', 'Haier', 'Hualing', 'Huifeng', 'Huangguan'],
  K: ['Kelon'],
  L: ['LG', 'Leshen', 'Lehua', 'Lanbo', 'Liangyu', 'Lange', 'Little Duck', 'Little Swan'],
  M: ['Midea', 'Mcquay', 'Mitsubishi'],
  P: ['Panasonic'],
  S: [
    'SAMPO', 'SAST', 'Sharp', 'SANYO', 'Samsung', 'Shengfeng', 'Shinco', 'Shuanglu', 'Solvay', 'South Wind',
  ],
  T: ['TCL', 'TianYuan', 'Tarandi', 'Toshiba'],
  W: ['Wanbao', 'Wufeng', 'Whirlpool'],
  Y: ['Yangtze', 'York'],
  Z: ['Zhongli'],
  '#': ['Miscellaneous brand', 'Other brands'],
}

/**
 * Takes one row of `brands`, passes over its two names and gives the numbers as one text with
 * commas. Both ends of the range count, hence the `+ 1`: 510 to 512 gives "510,511,512". Numbers
 * shared with other brands come first, so the text for 杂牌 starts with 495 and reaches 572 only
 * after the nine shared ones.
 */
const codesOf = ([, , first, last, others = []]) =>
  [...others, ...Array.from({ length: last - first + 1 }, (_, index) => first + index)].join(',')

/**
 * `language` is the column of `brands` to search, 0 for Chinese and 1 for English names. Group G
 * in English becomes `{ name: 'G', items: [...] }`, whose first item is Gree with the codes 0 to
 * 24.
 */
const tableOf = (groups, language) =>
  Object.entries(groups).map(([name, names]) => ({
    name,
    items: names.map((brand) => ({ name: brand, codes: codesOf(brands.find((one) => one[language] === brand)) })),
  }))

/**
 * Worked out once, when the module loads. Both tables draw on the same rows, so a range corrected
 * in `brands` changes in both languages.
 */
const bandsData = { bandsDataCN: tableOf(chineseGroups, 0), bandsDataEN: tableOf(englishGroups, 1) }

export default bandsData
