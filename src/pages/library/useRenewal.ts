import { ref } from 'vue'
import library, { type BookLoan } from '@/api/model/library-api'
import { keepInSight } from '@/api/failures'
import type { ApiFailure } from '@/api/types'
import { format } from '@/common/helpers/format'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useSubmit } from '@/composables/useSubmit'
import { $jumpTo } from '@/router/navigation'

/** Renews a loan after saying what that grants. The result has a screen of its own, whatever it is. */
export function useRenewal(showQuestion: () => void) {
  const question = ref('')
  let barcode = ''

  // One enquiry at a time, so that the question and the loan belong together.
  const ask = useSubmit(async (loan: BookLoan) => {
    const { result } = await library.getBookBorrowRenewal({ cardNo: loan.cardNo, barcode: loan.barcode })
    const left = Number(result?.remaintimes)
    if (!(left > 0)) return $toast.txt(translation.library_current_borrowing_success_isbig)
    barcode = loan.barcode
    question.value = format(translation.library_current_continue_pt, { day: result.renewdays ?? '', num: left })
    showQuestion()
  })

  const renew = useSubmit(
    async () => {
      try {
        const { result } = await library.bookBorrowRenewal({ barcode })
        return { isSuccess: true, time: result?.renewalExpireTime }
      } catch (failure) {
        keepInSight(failure)
        return { isSuccess: false, err: (failure as ApiFailure).desc }
      }
    },
    (outcome) => $jumpTo('BorrowingResult', null, outcome),
    // Whoever doesn't hear of it would spend another of the few renewals.
    ({ isSuccess }) => isSuccess && $toast.correct(translation.library_current_borrowing_result_success),
  )

  return { question, ask, renew }
}
