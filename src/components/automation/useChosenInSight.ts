import { type Ref, watch } from 'vue'
import type PullScrollView from '@/components/list/PullScrollView.vue'
import type { PagedList } from '@/composables/usePagedList'

/** Scrolls to the row that was chosen before, whenever the list has been loaded. */
export function useChosenInSight(
  list: PagedList<unknown>,
  view: Ref<InstanceType<typeof PullScrollView> | undefined>,
) {
  function scrollToChosen() {
    const scroller = view.value?.scroll
    const row = scroller?.querySelector('[aria-pressed=true]')
    if (!scroller || !row) return
    const [seen, wanted] = [scroller, row].map((element) => element.getBoundingClientRect())
    const fromMiddle = wanted.top + wanted.height / 2 - (seen.top + seen.height / 2)
    view.value!.scrollTo(scroller.scrollTop + fromMiddle)
  }

  // The resident first sees how the list begins.
  watch(() => list.items, () => setTimeout(scrollToChosen, 300))
}
