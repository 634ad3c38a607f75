import { getCurrentScope } from 'vue'
import { useBusEvent } from './useBusEvent'

/**
 * For loads of screens that outlast a new context, such as forms: what failed, maybe because the sign-in had run out,
 * is repeated once the native app has handed over a new one.
 */
export function useTryAgain(repeatFailed: () => void) {
  // A load that a tap has begun, in a dialog, is repeated by a tap.
  if (getCurrentScope()) useBusEvent('tryAgain', repeatFailed)
}
