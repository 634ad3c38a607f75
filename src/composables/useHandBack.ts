import { onBeforeRouteLeave } from 'vue-router'
import { handBack } from '@/router/memory'

/** Hands results to whichever screen is shown after this one, once and over what that one was opened with. */
export const useHandBack = (results: () => Record<string, unknown>) => onBeforeRouteLeave(() => handBack(results()))
