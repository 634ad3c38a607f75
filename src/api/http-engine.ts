import type { ApiResponse, RequestOptions } from './types'

function send<T>(_verb: string, _path: string, _body?: unknown, _options?: RequestOptions): Promise<ApiResponse<T>> {
  return Promise.reject(new Error('not there yet'))
}

/** The one way to the backend, the home gateway and the devices of the local network. */
export const http = {
  get: <T = unknown>(path: string, options?: RequestOptions) => send<T>('GET', path, undefined, options),
  delete: <T = unknown>(path: string, options?: RequestOptions) => send<T>('DELETE', path, undefined, options),
  post: <T = unknown>(path: string, body?: unknown, options?: RequestOptions) => send<T>('POST', path, body, options),
  put: <T = unknown>(path: string, body?: unknown, options?: RequestOptions) => send<T>('PUT', path, body, options),
}
