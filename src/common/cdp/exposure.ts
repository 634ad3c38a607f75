import { parseJson } from '@/common/helpers/parse-json'
import { track } from './sendData'

const cacheName = 'cacheTrackData'
const batchSize = 20

/** Sends the records of elements once they have been seen; what the app's end cuts off is sent the next time. */
export class Exposure {
  private pending: string[] = []
  private timer = 0
  private readonly observer = new IntersectionObserver(
    (entries) => entries.filter(({ isIntersecting }) => isIntersecting).forEach(({ target }) => this.onSeen(target)),
    { threshold: 0.5 },
  )

  constructor(private readonly capacity = batchSize) {
    const saved = parseJson<unknown>(localStorage.getItem(cacheName), null)
    if (Array.isArray(saved)) saved.forEach((text) => track(String(text)))
    this.save()
  }

  add(element: Element) {
    this.observer.observe(element)
  }

  private onSeen(element: Element) {
    clearInterval(this.timer)
    this.observer.unobserve(element)
    this.pending.push(element.getAttribute('track-params') ?? '')
    if (this.pending.length >= this.capacity) return this.deliver()
    this.save()
    this.timer = window.setInterval(() => this.deliver(), 2000)
  }

  private deliver() {
    if (!this.pending.length) return
    this.pending.splice(0, batchSize).forEach(track)
    this.save()
  }

  private save() {
    localStorage.setItem(cacheName, JSON.stringify(this.pending))
  }
}
