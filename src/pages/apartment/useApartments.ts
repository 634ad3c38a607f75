import apartment, { type UserAsset } from '@/api/model/apartment-api'
import { dataPlugin } from '@/common/plugins'
import { usePagedList } from '@/composables/usePagedList'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'

/** The resident's apartments, one of which the whole app works for. */
export function useApartments() {
  const list = usePagedList(() => apartment.getAssetList())

  /** Every later request is sent in the name of this apartment. */
  async function switchTo(chosen: UserAsset) {
    await apartment.changeUserAsset(chosen)
    for (const listed of list.items) listed.isDefault = listed.id === chosen.id
    store.appInfo.asset = chosen
    // A list on its way may know only the former one.
    if (list.loading) list.refresh()
  }

  /** One at a time, whichever it is: each builds on the apartment that the one before has left as the default. */
  const change = useSubmit((make: () => Promise<void>) => make())

  const setDefault = (chosen: UserAsset) =>
    change(async () => {
      await switchTo(chosen)
      dataPlugin.refreshApartment()
    })

  const isOnly = () => list.items.length < 2

  const unbind = (left: UserAsset) =>
    change(async () => {
      await apartment.unbindUserAsset(left)
      // The question may have been asked before the list was loaded anew.
      const { isDefault } = list.items.find(({ id }) => id === left.id) ?? left
      list.items = list.items.filter(({ id }) => id !== left.id)
      try {
        if (!isDefault || !list.items.length) return void list.refresh()
        store.appInfo.asset = null
        await switchTo(list.items[0])
      } finally {
        // The apartment is gone, whatever becomes of the next one.
        dataPlugin.refreshApartment()
      }
    })

  return { list, isOnly, setDefault, unbind }
}
