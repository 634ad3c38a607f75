import { track } from './sendData'

/** Sends what the element's `track-params` say at the moment of each tap. */
export const Click = {
  add: (element: Element) => element.addEventListener('click', () => track(element.getAttribute('track-params'))),
}
