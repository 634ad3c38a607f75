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

  const setDefault = useSubmit(async (chosen: UserAsset) => {
    await switchTo(chosen)
    dataPlugin.refreshApartment()
  })

  const isOnly = () => list.items.length < 2

  const unbind = useSubmit(async (left: UserAsset) => {
    const needsOther = left.isDefault && !isOnly()
    await apartment.unbindUserAsset(left)
    try {
      if (!needsOther) return void list.refresh()
      store.appInfo.asset = null
      list.items = list.items.filter(({ id }) => id !== left.id)
      await switchTo(list.items[0])
    } finally {
      // The apartment is gone, whatever becomes of the next one.
      dataPlugin.refreshApartment()
    }
  })

  return { list, isOnly, setDefault, unbind }
}
