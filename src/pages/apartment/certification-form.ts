import { reactive } from 'vue'
import type { Certification } from './certification'
import { chosenApartment, chosenPlace, forgetPlaces, isSamePlace } from './selection-chain'
import { eventBus } from '@/core/event-bus'
import { store } from '@/core/store'

const empty = (): Certification => ({
  community: undefined,
  apartment: undefined,
  name: '',
  phone: store.appInfo.account?.mobilePhone ?? '',
  code: '',
  identity: undefined,
})

/**
 * What has been entered, for the life of the web view. It belongs to no apartment: with the first one that is certified
 * all kept screens are built anew, maybe while the next one is being chosen.
 */
export const form = reactive(empty())

// The screens that choose a place speak while the form is hidden.
eventBus.on('apartmentCerRefresh', (change) => {
  if (change === 'clear') {
    forgetPlaces()
    Object.assign(form, empty())
  } else if (change === 'apartmentInfo') {
    form.apartment = chosenApartment()
  } else if (change === 'communityInfo') {
    const community = chosenPlace('communityInfo')
    if (community && !isSamePlace(community, form.community)) Object.assign(form, { community, apartment: undefined })
  }
})
