import type { AppInfo } from '@/core/app-info'
import { moduleName } from '@/common/utils'
import { settings } from '@/settings'
import { customApartmentIdRequest } from './apartment-custom-api'
import { type Body, isText } from './routing'

export type Headers = Record<string, string>
type Md5 = (text: string) => string

const present = (headers: Record<string, unknown>): Headers =>
  Object.fromEntries(
    Object.entries(headers).flatMap(([name, value]) => (value === undefined || value === null ? [] : [[name, `${value}`]])),
  )

export const contextHeaders = ({ version, versionCode, language }: AppInfo, now: string): Headers =>
  present({
    version,
    versionCode,
    language,
    RequestId: now,
    appname: moduleName,
    AppId: settings.appId,
    ApiVersion: '1.0',
  })

/** Who asks, and for which apartment. A guest has no apartment, only a community that is being looked at. */
export function signInHeaders(app: AppInfo, path: string, body: Body): Headers {
  const { asset, guestCommunity } = app
  const named = customApartmentIdRequest.some((part) => path.includes(part)) && body?._apartmentId
  const own = isText(app.h5TemporaryApartmentId) ? app.h5TemporaryApartmentId : asset?.id
  const ids = {
    'Community-Id': asset ? asset.communityId : guestCommunity?.id,
    'Customer-Id': asset ? asset.customerId : guestCommunity?.customerId,
    UserApartmentId: isText(named) ? named : asset && own,
  }
  const sent = Object.entries(ids).filter(([, id]) => isText(id))
  return present({ Authorization: app.token, Auth: app.auth, ...Object.fromEntries(sent) })
}

/** Stands in for the sign-in, so that the backend can tell the app from a stranger. */
export function signatureHeaders({ AppId, version = '', RequestId }: Headers, md5: Md5): Headers {
  const text = `AppId=${AppId}&Version=${version}&RequestId=${RequestId}&XUnixTime=${RequestId}`
  return { XUnixTime: RequestId, XSign: md5(text).toUpperCase() }
}

/** The local network knows no accounts: whoever knows the device's serial number may ask. */
export const localHeaders = (serial: string, now: string, md5: Md5): Headers => ({
  'Content-Type': 'application/json',
  Time: now,
  Password: md5(md5(serial) + md5(now)),
})
