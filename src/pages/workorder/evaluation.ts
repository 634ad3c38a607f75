import type { EvaluateType, Evaluation } from '@/api/model/work-order-api'
import type { Id } from '@/api/types'
import { legibleTranslation as translation } from '@/common/translation'
import { RepairType } from './work-order'

interface Item {
  id?: Id
  name: string
  /** As the backend named it, and sent back that way. */
  type?: number
}

/** What a resident says of the finished work: stars, 0 until one is tapped, and texts. */
export interface EvaluationForm {
  scores: (Item & { score: number })[]
  texts: (Item & { content: string })[]
}

const isScore = ({ type }: { type?: number }) => (type ?? 1) === 1
const isText = ({ type }: { type?: number }) => type === 2

export const indoorForm = (types?: EvaluateType[] | null): EvaluationForm => ({
  scores: (types ?? []).filter(isScore).map((type) => ({ ...type, name: type.name ?? '', score: 0 })),
  texts: (types ?? []).filter(isText).map((type) => ({ ...type, content: '' })),
})

export const outdoorForm = (score = 0, content = ''): EvaluationForm => ({
  scores: [{ name: translation.service_score, score }],
  texts: [{ name: '', type: 2, content }],
})

/** An appraisal as it was given, to be read. */
export function storedForm(repairType: number, stored?: Evaluation[] | null): EvaluationForm {
  const list = stored ?? []
  const contentOf = ({ content }: Evaluation = {}) => content || translation.nothing
  if (repairType === RepairType.outdoor) return outdoorForm(list[0]?.score ?? 0, list.length ? contentOf(list[0]) : '')
  const named = list.map((one) => ({ ...one, name: one.typeName ?? '' }))
  return {
    scores: named.filter(isScore).map((one) => ({ ...one, score: one.score ?? 0 })),
    texts: named.filter(isText).map((one) => ({ ...one, content: contentOf(one) })),
  }
}

export const isScored = ({ scores }: EvaluationForm) => scores.length > 0 && scores.every(({ score }) => score > 0)

/** The appraisal screen asks for a text too where there is only one item to score. */
export function isComplete(form: EvaluationForm, repairType: number) {
  if (repairType === RepairType.outdoor) return isScored(form) && Boolean(form.texts[0]?.content)
  return form.scores.length + form.texts.length > 0 && form.scores.every(({ score }) => score > 0)
}

/** The score with which the operator follows an appraisal up; null when it was good enough. */
export function lowScore({ scores: [first] }: EvaluationForm, repairType: number) {
  return repairType === RepairType.outdoor && first.score < 4 ? first.score : null
}

/** How the backend takes an appraisal: item by item indoors, in one piece outdoors. */
export function toEvaluateList({ scores, texts }: EvaluationForm, repairType: number): Evaluation[] {
  if (repairType === RepairType.outdoor) return [{ score: scores[0].score, content: texts[0].content }]
  return [
    ...scores.map(({ id, type, score }) => ({ typeId: id, type, score })),
    ...texts.map(({ id, type, content }) => ({ typeId: id, type, content })),
  ]
}
