/*
 * Posts feedback with its type, text and image keys; `version` may be left out.
 */
import { http } from '@/api/http-engine'

export type FeedbackType = 'functionFeedback' | 'advice' | 'other'

export interface FeedbackRequest {
  type: FeedbackType
  content: string
  imageKeyList: string[]
  /** Of the app. */
  version?: string
}

export default {
  createFeedback: (params: FeedbackRequest) => http.post('/users/feedback', params),
}
