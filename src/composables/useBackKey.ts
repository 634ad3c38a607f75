import { useShownBusEvent } from './useBusEvent'

/** Takes over the back key and the title bar's arrow while the screen is shown. */
export const useBackKey = (goBack: () => void) => useShownBusEvent('interceptBack', () => goBack())
