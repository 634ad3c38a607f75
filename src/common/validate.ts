import { zh_CN } from './texts/dictionary'
import { $toast } from './toast'

type Rule = (value: string, parameters: string[]) => boolean

const plate =
  /[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领A-Z][A-Z][A-HJ-NP-Z0-9]{4}[A-HJ-NP-Z0-9挂学警港澳]/

/** A plate of the longer, new-energy kind begins like an ordinary one, so one pattern finds both. */
export const car_number = (value: string) => plate.test(value)
export const mobile = (value: string) => /^[0-9]{11}$/.test(value)
export const identifier = (value: string) => /^[A-Za-z0-9]{18}$/.test(value)

const rules: Record<keyof typeof zh_CN, Rule> = {
  required: (value) => value !== '',
  min: (value, [length]) => value.length >= +length,
  max: (value, [length]) => value.length <= +length,
  between: (value, [least, most]) => +value >= +least && +value <= +most,
  confirmed: (value, [other]) => value === other,
  digits: (value, [length]) => /^[0-9]+$/.test(value) && value.length === +length,
  min_value: (value, [least]) => +value >= +least,
  max_value: (value, [most]) => +value <= +most,
  not_in: (value, refused) => !refused.includes(value),
  numeric: (value) => /^[0-9]+$/.test(value),
  mobile,
  car_number,
  identifier,
}

export interface Field {
  /** As the resident reads it in the message. */
  name: string
  /** Joined by "|", parameters after ":", as in "required|min:1". */
  rules: string
  value: unknown
}

/** The first thing that is wrong with the fields, or nothing. */
export function firstError(fields: Field[]): string | undefined {
  for (const { name, rules: expression, value } of fields) {
    for (const rule of expression.split('|')) {
      const [key, list = ''] = rule.split(':') as [keyof typeof zh_CN, string?]
      const parameters = list.split(',')
      if (!rules[key](String(value ?? ''), parameters)) {
        return zh_CN[key].replace(/\{(\d|\*)\}/g, (_, place) =>
          place === '*' ? list : ([name, ...parameters][place] ?? ''),
        )
      }
    }
  }
  return undefined
}

/**
 * Fulfilled with true when every field passes. Otherwise the first error is shown and the result stays open for good,
 * so that nothing after it runs: await it before `oneAtATime`, never inside.
 */
export const $checkValidate = (fields: Field[] = []) =>
  new Promise<true>((resolve) => {
    const error = firstError(fields)
    if (error === undefined) resolve(true)
    else $toast.txt(error)
  })
