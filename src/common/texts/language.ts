import { speak } from './text-table'

let latestCall = 0

/** Resolves when the language's texts are in force. When they can't be fetched, the current ones stay. */
export async function setLanguage(language?: string) {
  const call = ++latestCall
  if (language === 'cn') return speak(undefined)
  const fetchTexts = () =>
    language === 'zh-TW' ? import('@/common/translation-zhTW') : import('@/common/translation-en')
  try {
    // No tap asks for them again.
    const texts = await fetchTexts().catch(fetchTexts)
    if (call === latestCall) speak(texts.default)
  } catch (error) {
    console.warn('The texts of the chosen language could not be fetched', error)
  }
}
