import { onBeforeRouteLeave } from 'vue-router'

/** Puts arguments of its own into those of whichever screen is shown after this one, over what it was opened with. */
export function useHandBack(results: () => Record<string, unknown>) {
  onBeforeRouteLeave((to) => {
    Object.assign(to.query, results())
  })
}
