import type { Topic } from '@/api/model/neighborhood-api'
import { $Constants } from '@/common/constants'

export interface TextPart {
  content: string
  /** Of a theme: its title, without "#" and without the white space that ends it. */
  tag?: string
}

/** A text in its order: themes, and what stands between them. */
export const splitByThemes = (text: string): TextPart[] =>
  text
    .split($Constants.topicMatchingRegularExpression)
    // Splitting by a group puts what it matched at every second place.
    .map((content, place) => (place % 2 ? { content, tag: content.slice(1).trimEnd() } : { content }))
    .filter(({ content }) => content)

/** The parts of a topic's text; those that have an `id` lead to the theme of that id. */
export const highlightedParts = ({ content, themeDataList }: Pick<Topic, 'content' | 'themeDataList'>) =>
  splitByThemes(content ?? '').map((part) => ({
    ...part,
    id: (part.tag && themeDataList?.find(({ themeTitle }) => themeTitle === part.tag)?.themeId) ?? undefined,
  }))
