/*
 * Covers the library service: reader cards, book search and ranking, loans and their renewal. A
 * card's `cardNo` is the key to current and past loans, and a loan's `barcode` is what a renewal
 * needs. `bookId` names the title and leads to the detail, whose `dataList` holds the single
 * copies.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { Id, PagedResult, Paging, Time } from '@/api/types'

export interface ReaderCard {
  /** Also what the card's QR code says. */
  cardNo: string
  borrowableNumber?: number | null
  borrowedNumber?: number | null
  communityName: string
  /** Decides which libraries lend to the card. */
  readerType: string
}

export interface PartnerLibrary {
  code: string
  name: string
}

export interface LibraryCategory {
  code: string
  title: string
}

export interface LibraryBook {
  bookId: string
  title: string
  coverUrl?: string
  author?: string
  libraryName?: string
  /** In the ranking. */
  borrowedTimes?: number
}

export interface LibraryBookDetail extends LibraryBook {
  /**
   * Distinct from the inherited `borrowedTimes`; the names differ by two letters, and either may
   * be absent.
   */
  borrowTimes?: number
  keywords?: string
  publisher?: string
  isbn?: string
  publicationDate?: Time
  summary?: string
  dataList?: BookCopy[]
}

/**
 * One physical copy of a title, told apart by its barcode.
 */
export interface BookCopy {
  barcode: string
  callNo?: string
  libraryName?: string
  shelfNo?: string
  /** "1" to "10" */
  status: string
  volumeno?: string
}

export interface BookLoan {
  bookId: string
  title: string
  coverUrl?: string
  libraryName?: string
  cardNo: string
  barcode: string
  checkDate?: Time
  /** 0 or absent when there is none. */
  returnDate?: Time
  renewTime?: number
}

/**
 * Both values may arrive as text, so convert before adding: '30' + 1 gives '301', not 31.
 */
export interface RenewalOffer {
  /** Renewals left. */
  remaintimes?: number | string
  /** Days that each adds. */
  renewdays?: number | string
}

/**
 * The card number is required, so loans are fetched for one card at a time.
 */
type LoanQuery = Paging & { cardNo: string }

export default {
  getLibraryCardList: (params: Paging) =>
    http.get<PagedResult<ReaderCard>>('/users/library/card', { params }),
  getBookRankList: (params: Paging) =>
    http.get<PagedResult<LibraryBook>>('/users/library/book/rank', { params }),
  getThirdPartyLibraryList: (params: Paging & { name?: string; readerType?: string }) =>
    http.get<PagedResult<PartnerLibrary>>('/users/library/third', { params }),
  /** An empty `libraryCode` searches all libraries. */
  getBookList: (params: Paging & { categoryCode?: string; libraryCode?: string | null; name?: string }) =>
    http.get<PagedResult<LibraryBook>>('/users/library/book', { params }),
  getBookCategoryList: () => http.get<PagedResult<LibraryCategory>>('/users/library/book/category'),
  getLibraryList: (params?: Paging) => http.get('/users/library', { params }),
  getLibraryCurrentBorrow: (params: LoanQuery) =>
    http.get<PagedResult<BookLoan>>('/users/library/book/borrow/hold', { params }),
  // Performs the renewal and returns the new due time. The GET on the same path, below, only reads
  // the offer and needs the card number as well.
  bookBorrowRenewal: (params: { barcode: string }) =>
    http.post<{ renewalExpireTime: Time }>('/users/library/book/renewal', params),
  getBookBorrowRenewal: (params: { cardNo: string; barcode: string }) =>
    http.get<RenewalOffer>('/users/library/book/renewal', { params }),
  getLibraryBorrowHistory: (params: LoanQuery) =>
    http.get<PagedResult<BookLoan>>('/users/library/book/borrow/history', { params }),
  // Expects a `bookId`, not a copy's barcode.
  getLibraryBookInfo: (id: Id) => http.get<LibraryBookDetail>(apiPath`/users/library/book/${id}`),
}
