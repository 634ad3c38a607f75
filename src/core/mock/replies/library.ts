/*
 * Serves the library: books, loans and their history, reader cards, ranking and categories. One
 * shelf of titles feeds nearly all of it, since loans, ranking and book details take their titles
 * and covers from the books built out of it. Dates of loans are counted from a shared present
 * moment, so they keep their distance from it whenever the mock starts. A renewal is answered with
 * a new expiry but leaves the loans as they were.
 */
import type { BookLoan, LibraryBook, LibraryBookDetail, LibraryCategory, ReaderCard, RenewalOffer } from '@/api/model/library-api'
import { ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { bookCover, brokenPicture } from '../pictures'
import { type CannedReply, named } from '../registry'

/**
 * Order matters: the first three books are picked by index for the loans, and the first six make
 * up the ranking. The last four have an empty author.
 */
const shelf: [title: string, colour: string, author: string][] = [
  ['溪流的声音', '#3aa9b8', '沈清和'],
  ['一座城市的四季：街道、树木与住在那里的人', '#c77d5b', '叶文舟'],
  ['给孩子的天文课', '#47609c', '江晓岚'],
  ['阳台上的菜园', '#6b9a55', '顾予安'],
  ['慢慢走，慢慢看', '#a86f97', ''],
  ['老房子修缮手记（附一百二十幅手绘图）', '#8b7a5e', ''],
  ['云的分类学', '#5f8fae', ''],
]

/**
 * The number id and the text bookId hold the same value, position plus one, and the detail route
 * looks a book up by bookId.
 */
const books = shelf.map(([title, colour, author], index) => ({
  id: index + 1,
  bookId: String(index + 1),
  title,
  coverUrl: bookCover(title, colour),
  libraryName: '云溪社区图书馆',
  author,
}))

const loan = {
  bookId: '1',
  cardNo: '1001',
  barcode: '9000001',
  title: books[0].title,
  libraryName: '云溪社区图书馆',
  checkDate: now - 20 * DAY,
  renewTime: 133,
  coverUrl: books[0].coverUrl,
}

/**
 * The first loan has no returnDate, the second has a cover that is a broken picture, and the third
 * is due in three days. Barcodes differ although all three keep the bookId of the shared loan.
 */
const loans: BookLoan[] = [
  loan,
  { ...loan, barcode: '9000002', title: books[1].title, renewTime: 263, returnDate: now + 10 * DAY, coverUrl: brokenPicture },
  {
    ...loan,
    barcode: '9000003',
    title: books[2].title,
    renewTime: 13,
    returnDate: now + 3 * DAY,
    coverUrl: books[2].coverUrl,
  },
]

/**
 * Moves each loan into the past with a stay of 30 days: the first was taken 90 days ago and
 * returned 60 days ago, the third 150 and 120. The spread comes first so that these dates replace
 * the current ones.
 */
const returned: BookLoan[] = loans.map((entry, index) => ({
  ...entry,
  checkDate: now - (90 + index * 30) * DAY,
  returnDate: now - (60 + index * 30) * DAY,
}))

/**
 * Details of the first book, which double as the base for the others. The two copies get barcodes
 * '9000001' and '9000002' and differ in status.
 */
const bookInfo = {
  ...books[0],
  borrowTimes: 128,
  keywords: '散文；自然',
  publisher: '云溪出版社',
  isbn: '000-0-0000-0001-1',
  publicationDate: 1577836800000,
  summary: '沿着一条小溪走一年，记下水声、鸟鸣和岸边人家的日常。',
  dataList: ['1', '3'].map((status, index) => ({
    barcode: `900000${index + 1}`,
    callNo: 'I267/88',
    libraryName: '云溪社区图书馆',
    shelfNo: `A-0${index + 1}`,
    status,
    volumeno: '1',
  })),
}

const libraryNames = ['云溪社区图书馆', '松林分馆', '月湾分馆', '少儿馆', '市图书馆']

const card = {
  id: '1',
  cardNo: '1001',
  libraryCode: '',
  readerType: '141',
  assetsId: '',
  assetsType: 0,
  assetsFullName: '3栋1单元1801',
  ownerName: '林小满',
  ownerUserId: '1',
  certificateType: 1,
  ownerCertificateNumber: '000000********0011',
  updateTime: 1665892016000,
  updateUser: '1',
  communityName: '和风花园',
  libraryNameList: libraryNames.slice(0, 2),
}

/**
 * Each card lists one more library than the one before, from two up to all five. The borrowed
 * number is given, null or 0, and the last two cards leave out the borrowable number.
 */
const cards: (ReaderCard & Pick<typeof card, 'id' | 'libraryNameList'>)[] = [
  { ...card, borrowedNumber: 3, borrowableNumber: 7 },
  {
    ...card,
    id: '2',
    cardNo: 'https://library.example.com/card/1002',
    readerType: '142',
    communityName: '松林里北区',
    libraryNameList: libraryNames.slice(0, 3),
    borrowedNumber: null,
    borrowableNumber: 10,
  },
  {
    ...card,
    id: '3',
    cardNo: 'https://library.example.com/card/1003',
    readerType: '143',
    communityName: '月湾一号国际社区东区',
    libraryNameList: libraryNames.slice(0, 4),
    borrowedNumber: 1,
  },
  {
    ...card,
    id: '4',
    cardNo: 'https://library.example.com/card/1004',
    readerType: '144',
    communityName: '云溪市清河县望潮街道石桥社区和风花园三期（含商业街、会所与人才公寓）',
    libraryNameList: libraryNames,
    borrowedNumber: 0,
  },
]

/**
 * Counts pair with the first six books by position, in falling order and with a tie of three at
 * the end. More counts than books would make the destructuring throw. Copying field by field
 * leaves out the number id.
 */
const ranked: LibraryBook[] = [10, 9, 8, 7, 7, 7].map((borrowedTimes, index) => {
  const { bookId, title, coverUrl, libraryName, author } = books[index]
  return { bookId, borrowedTimes, title, coverUrl, libraryName, author }
})

/**
 * The first character is the code and the title starts at index 2, past the space: 'I 文学' gives
 * code 'I' and title '文学'. Codes must therefore stay one character long.
 */
const classes: LibraryCategory[] = [
  'I 文学',
  'H 语言、文字',
  'K 历史、地理',
  'G 文化、科学、教育、体育',
  'O 数理科学和化学',
  'B 哲学、宗教',
  'C 社会科学总论',
  'X 环境科学、安全科学',
  'N 自然科学总论',
  'R 医药、卫生',
  'D 政治、法律',
  'P 天文学、地球科学',
  'J 艺术',
  'Q 生物科学',
  'T 工业技术',
  'V 航空、航天',
  'S 农业科学',
  'E 军事',
  'Z 综合性图书',
  'U 交通运输',
  'F 经济',
  'A 马克思主义、列宁主义、毛泽东思想、邓小平理论',
].map((entry) => ({ code: entry[0], title: entry.slice(2) }))

/**
 * The first five have ids from 0 and codes from '1', and the lettered classes have no id. Digits
 * and letters keep the codes of both groups apart.
 */
const categories = [
  ...['本馆推荐', '新书上架', '少儿绘本', '生活家居', '人文社科'].map((title, id) => ({ id, code: String(id + 1), title })),
  ...classes,
]

const onePage = { currentPage: '0', totalPages: '1' }

/**
 * In the detail reply the named book is spread over the first book's details, so id, title, cover
 * and author change while summary and copies stay. When no book is found the spread adds nothing
 * and the first book is returned.
 */
export const library: CannedReply[] = [
  ['get', '/users/library/book/borrow/hold', page(loans, 20, 3)],
  ['get', '/users/library/book/borrow/history', page(returned, 3)],
  ['get', '/users/library/book/renewal', ok<RenewalOffer>({ remaintimes: 2, renewdays: 30 })],
  ['post', '/users/library/book/renewal', ok({ renewalExpireTime: now + 30 * DAY })],
  ['get', '/users/library/book/{digits}', (request) => ok<LibraryBookDetail>({ ...bookInfo, ...named(request, books, 'bookId') })],
  ['get', '/users/library/card', ok({ elements: cards, ...onePage, totalElements: '5' })],
  ['get', '/users/library/book/rank', ok({ elements: ranked, ...onePage, totalElements: '5' })],
  [
    'get',
    '/users/library/third',
    ok({ elements: libraryNames.map((name, index) => ({ code: String(index + 1), name })), ...onePage }),
  ],
  ['get', '/users/library/book/category', ok({ elements: categories, ...onePage })],
  ['get', '/users/library/book', ok({ elements: books, ...onePage })],
]
