import { computed, ref, watch } from 'vue'
import type { Topic } from '@/api/model/neighborhood-api'
import voteApi, { type Vote } from '@/api/model/vote-api'
import { authPlugin } from '@/common/plugins'
import { $checkLogin } from '@/common/sign-in'
import { toastFailure } from '@/common/toast'
import { isPicked, type PlacedOption } from '@/components/vote/picks'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'
import { layOver } from '../lay-over'
import { tellLists } from '../tell-lists'
import { readVote } from './vote-model'

/** The vote of a topic: what its card shows, and what is picked there. Topic and lists change with the answer. */
export function useTopicVote(topic: () => Topic, verifyGueste: (next: () => void) => void, voted: () => void) {
  const model = computed(() => readVote(topic().voteView!))
  const pickedOptions = ref<PlacedOption[]>([])
  watch(model, () => (pickedOptions.value = model.value.pickedOptions), { immediate: true })

  const isGueste = ref(false)
  const selectable = computed(() => Boolean(store.appInfo.token) && !isGueste.value)
  if (selectable.value) authPlugin.getVerifyIsGueste(() => (isGueste.value = true), undefined, 'noShow')

  const send = useSubmit(async (picks: PlacedOption[]) => {
    pickedOptions.value = picks
    try {
      const vote = topic().voteView!
      const { result } = await voteApi.voting(vote.id, picks.map(({ id }) => id))
      const optionList = model.value.options.map((option) => ({ ...option, isVoting: isPicked(picks, option) }))
      const voteView = layOver<Vote>({ ...vote, optionList }, result)
      topic().voteView = voteView
      tellLists('Refresh', { id: topic().id, voteView })
      voted()
    } catch (failure) {
      // A single pick votes at once: it must be free for another try.
      if (model.value.isSingle) pickedOptions.value = []
      toastFailure(failure)
      throw failure
    }
  })

  function voteClick(picks: PlacedOption[]) {
    const isOpen = !model.value.state
    // A single pick stands only while it is sent: the resident may turn out to be a guest, or signed out.
    if (model.value.isSingle && isOpen) pickedOptions.value = []
    if (!$checkLogin()) return
    verifyGueste(() => {
      // Whoever was a guest at first has certified an apartment since.
      isGueste.value = false
      if (picks.length && isOpen) send(picks)
    })
  }

  return { model, pickedOptions, selectable, voteClick }
}
