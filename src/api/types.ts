/** The envelope of every reply. */
export interface ApiResponse<T = unknown> {
  code?: string | number
  desc?: string
  result: T
  details?: { message: string }[]
}

export interface PagedResult<T> {
  elements: T[]
  currentPage?: number
  totalPages?: number
  totalElements?: number
}

/** What a request rejects with: the envelope of an error reply, or a record of ours when no envelope came. */
export interface ApiFailure {
  /** Only on records of ours: 404 when no reply came, -1 for an HTTP error status. */
  ret?: number
  code?: string | number
  desc?: string
  details?: { message: string }[]
}

export type Query = Record<string, unknown>

export interface RequestOptions {
  params?: Query
  headers?: Record<string, string | boolean>
  _ip?: string
  _sn?: string
}

/** The backend sends some ids as numbers; they go back the way they came. */
export type Id = string | number

/** Epoch milliseconds or a date as text, depending on the endpoint. */
export type Time = number | string

export type Paging = {
  /** Counted from 0. */
  page?: number
  size?: number
  /** The whole list at once. */
  unPage?: boolean
}
