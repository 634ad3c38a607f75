import { onBeforeUnmount, onMounted, type Ref, ref } from 'vue'

/** Whether an element has ever been in sight, for what needn't be fetched before. */
export function useSeen(element: Ref<HTMLElement | undefined>) {
  const isSeen = ref(false)
  const observer = new IntersectionObserver((entries) => {
    if (!entries.some(({ isIntersecting }) => isIntersecting)) return
    isSeen.value = true
    observer.disconnect()
  })
  onMounted(() => observer.observe(element.value!))
  onBeforeUnmount(() => observer.disconnect())
  return isSeen
}
