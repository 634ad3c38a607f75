import { onBeforeRouteLeave } from 'vue-router'
import { handBack } from '@/router/memory'

/** Puts arguments of its own into those of whichever screen is shown after this one, over what it was opened with. */
export const useHandBack = (results: () => Record<string, unknown>) => onBeforeRouteLeave(() => handBack(results()))
