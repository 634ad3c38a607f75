import { type Ref, ref, useTemplateRef, watch } from 'vue'
import { keepInSight } from '@/api/failures'
import neighborhood, { type Theme } from '@/api/model/neighborhood-api'
import { reportFault } from '@/common/helpers/report-fault'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useTyping } from '@/composables/useTyping'
import { checkWriting, follow, rememberTitles, titleOf, writeHash, type Writing, writeTitle } from './theme-typing'

/** Writes a topic's text in `<textarea ref="field" :value="text" v-on="listeners" />` and helps with its themes. */
export function useThemeTyping(inputContent: Ref<string>) {
  const field = useTemplateRef<HTMLTextAreaElement>('field')
  /** Of the theme that is being typed. */
  const themeTitle = ref<string>()
  /** What the backend knows like it. */
  const themeArray = ref<Theme[]>()
  /** As the last finished change has left it. */
  let settled: Writing = { text: inputContent.value, caret: 0 }
  /** With the word that is being composed. A chosen title belongs there, wherever the resident has tapped since. */
  let shown = settled

  function show(writing: Writing) {
    shown = writing
    inputContent.value = writing.text
  }

  function settle(changed: ReturnType<typeof follow>) {
    const { faults, ...writing } = checkWriting(changed)
    settled = writing
    show(writing)
    const { text, caret } = writing
    if (field.value!.value !== text) {
      field.value!.value = text
      field.value!.setSelectionRange(caret, caret)
    }
    faults.forEach((fault) => $toast.txt(translation[fault]))
    suggest(titleOf(writing))
  }

  async function suggest(title?: string) {
    themeTitle.value = title
    if (title === undefined) {
      themeArray.value = undefined
      return
    }
    try {
      const { result } = await neighborhood.getThemeList({ title, page: 0, size: 25 })
      const themes = (result?.elements ?? []).filter((theme) => theme.title)
      rememberTitles(themes.map((theme) => theme.title))
      if (title === themeTitle.value) themeArray.value = themes
    } catch (failure) {
      reportFault(failure)
      keepInSight(failure)
    }
  }

  // Nothing is left to be suggested for once the text has been published.
  watch(inputContent, (text) => {
    if (text) return
    settled = shown = { text, caret: 0 }
    suggest()
  })

  const listeners = useTyping(({ value: text, selectionEnd }, isComposing, { type }) => {
    const caret = selectionEnd ?? text.length
    const changed = follow(settled, { text, caret }, isComposing || type === 'compositionend')
    if (!isComposing) return settle(changed)
    // What is being composed must be seen, and neither cut nor cleaned before it is a word.
    show(changed)
    if (titleOf(changed) === undefined) suggest()
  })

  function write(writing: Writing) {
    settle({ ...writing, word: '' })
    field.value!.focus()
    field.value!.setSelectionRange(settled.caret, settled.caret)
  }

  const addTheme = (title: string) => write(writeTitle(shown, title))
  const popThemeDialog = () => write(writeHash({ text: inputContent.value, caret: field.value!.selectionEnd }))

  return { field, listeners, themeTitle, themeArray, addTheme, popThemeDialog }
}
