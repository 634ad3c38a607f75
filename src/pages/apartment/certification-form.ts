import { reactive, watch } from 'vue'
import type { Certification } from './certification'
import { chosenApartment, chosenPlace, forgetPlaces, isSamePlace } from './selection-chain'
import { eventBus } from '@/core/event-bus'
import { store } from '@/core/store'

const empty = (): Omit<Certification, 'phone'> => ({
  community: undefined,
  apartment: undefined,
  name: '',
  code: '',
  identity: undefined,
})

/**
 * What has been entered, for the life of the web view. It belongs to no apartment: with the first one that is certified
 * all kept screens are built anew, maybe while the next one is being chosen. It does belong to the account.
 */
export const form = reactive({
  ...empty(),
  get phone() {
    return store.appInfo.account?.mobilePhone ?? ''
  },
})

function clear() {
  forgetPlaces()
  Object.assign(form, empty())
}

const signedIn = () => store.appInfo.account?.id || store.appInfo.account?.mobilePhone
let typist = signedIn()
watch(signedIn, (account) => {
  // Who was only signed out for a moment finds everything as it was.
  if (!account) return
  if (typist && account !== typist) clear()
  typist = account
})

// The screens that choose a place speak while the form is hidden.
eventBus.on('apartmentCerRefresh', (change) => {
  if (change === 'clear') {
    clear()
  } else if (change === 'apartmentInfo') {
    form.apartment = chosenApartment()
  } else if (change === 'communityInfo') {
    const community = chosenPlace('communityInfo')
    if (community && !isSamePlace(community, form.community)) Object.assign(form, { community, apartment: undefined })
  }
})
