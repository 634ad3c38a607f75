import { parseJson } from '@/common/helpers/parse-json'

/** Whether what the native app has kept says that the convention is still to be shown. */
export const isConventionDue = (kept: string) => [false, 'false'].includes(parseJson<boolean | string>(kept, true))
