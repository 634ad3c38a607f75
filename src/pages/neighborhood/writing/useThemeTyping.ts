import { type Ref, ref, useTemplateRef, watch } from 'vue'
import { keepInSight } from '@/api/failures'
import neighborhood, { type Theme } from '@/api/model/neighborhood-api'
import { reportFault } from '@/common/helpers/report-fault'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { checkWriting, rememberTitles, writeHash, type Writing, writeTitle } from './theme-typing'

/** Writes a topic's text in `<textarea ref="field" :value="text" v-on="listeners" />` and helps with its themes. */
export function useThemeTyping(inputContent: Ref<string>) {
  const field = useTemplateRef<HTMLTextAreaElement>('field')
  /** Of the theme that is being typed. */
  const themeTitle = ref<string>()
  /** What the backend knows like it. */
  const themeArray = ref<Theme[]>()
  /** Where a chosen title belongs, wherever the resident has tapped since. */
  let cursorPosition = 0
  let isComposing = false

  function inputChange(writing: Writing) {
    const { text, caret, title, faults } = checkWriting(writing)
    inputContent.value = text
    cursorPosition = caret
    if (field.value!.value !== text) {
      field.value!.value = text
      field.value!.setSelectionRange(caret, caret)
    }
    faults.forEach((fault) => $toast.txt(translation[fault]))
    suggest(title)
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
  watch(inputContent, (text) => text || suggest())

  function onInput() {
    const { value, selectionStart } = field.value!
    // What is being composed must be seen, and neither cut nor cleaned before it is a word.
    if (isComposing) {
      inputContent.value = value
      // A suggestion may be chosen before the word is finished, and takes its place.
      cursorPosition = selectionStart
    } else inputChange({ text: value, caret: selectionStart })
  }

  const listeners = {
    input: onInput,
    compositionstart: () => (isComposing = true),
    compositionend() {
      isComposing = false
      onInput()
    },
  }

  function write(writing: Writing) {
    isComposing = false
    inputChange(writing)
    field.value!.focus()
    field.value!.setSelectionRange(cursorPosition, cursorPosition)
  }

  const addTheme = (title: string) => write(writeTitle({ text: inputContent.value, caret: cursorPosition }, title))
  const popThemeDialog = () => write(writeHash({ text: inputContent.value, caret: field.value!.selectionStart }))

  return { field, listeners, themeTitle, themeArray, addTheme, popThemeDialog }
}
