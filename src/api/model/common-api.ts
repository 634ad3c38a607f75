/*
 * Gathers calls shared by several features: raw HTML pages, weather, addresses of stored files and
 * text-message codes. Pages go through `getPage`, whose `exceptAuth` header makes `http` hand back
 * the body without looking for a code; the rest expect the usual envelope.
 */
import { http } from '@/api/http-engine'
import { isDebugModel } from '@/core/config'

export interface StoredFile {
  key: string
  url: string
}

export interface Weather {
  /** Quality of the air outside. */
  quality: string
  location?: string
  temperature?: string
  pm25?: string
  cond?: string
  wind?: number
  aqi?: number
}

/** What a text message's code is for. */
export const SmsType = {
  registration: 0,
  forgottenPassword: 1,
  signIn: 2,
  familyInvitation: 3,
  assetCertification: 5,
  phoneChange: 6,
  faceEntry: 7,
  accountCancellation: 15,
} as const

/** Pages come as they are, without an envelope around them. */
const getPage = (url: string) =>
  http.get(url, { headers: { exceptAuth: true } }) as Promise<unknown> as Promise<string>

export default {
  // A debug build ignores `url` and loads a static test page, resolved against the document's base
  // address; `getDetailHtml` loads its `url` in either build.
  getHtml: (url: string) =>
    getPage(isDebugModel ? new URL('static/html/activityBodyTest.html', document.baseURI).href : url),
  getDetailHtml: getPage,
  getWeather: (params: { city: string }) => http.get<Weather>('/weather', { params }),
  getWeatherAbroad: (params: Record<string, unknown>) => http.get<Weather>('/weather', { params }),
  getOssFileUrl: (key: string, code: string) =>
    http.get<StoredFile>('/oss/file/url', { params: { key, code } }),
  sendSmsCode: (mobilePhone: string, type: number) => http.post('/users/smsCode', { mobilePhone, type }),
  // Asks the same endpoint as `getOssFileUrl`; only the way the arguments are passed differs.
  getMinIOUrl: (params: { code: string; key: string }) => http.get<StoredFile>('/oss/file/url', { params }),
}
