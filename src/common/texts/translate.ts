import en from '@/common/translation-en'
import zhTW from '@/common/translation-zhTW'

const punctuation = /[,|?:.><;"'/\\`~\-+*()@#$%^&，？：。《》；“”‘’、—（）！￥…]/g

/** Turns a text key, possibly decorated with punctuation, into its text; other values stay unchanged. */
export const translate = (value: string, language?: string): string => {
  if (language?.startsWith('en')) {
    const key = value.replace(punctuation, '')
    return Object.entries(en).find(([name]) => name === key)?.[1] ?? value
  }
  if (language?.startsWith('zh-TW')) {
    // One key can begin with another whole; the table's order decides which of them counts.
    const matches = Object.entries(zhTW).filter(([name]) => value.startsWith(name))
    return matches.length ? matches[matches.length - 1][1] : value
  }
  return value
}
