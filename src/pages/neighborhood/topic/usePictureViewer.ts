import { reactive } from 'vue'
import type { PictureEntry } from '@/common/picture-entry'
import { useBackKey } from '@/composables/useBackKey'
import { leaveScreen } from '@/router/navigation'

/** The pictures of a topic over the whole screen. The way back closes them before it leads away. */
export function usePictureViewer(goBack: () => void = leaveScreen) {
  const viewer = reactive({ visible: false, imgs: [] as PictureEntry[], initialIndex: 0 })

  useBackKey(() => {
    if (viewer.visible) viewer.visible = false
    else goBack()
  })

  const showBigImgs = (imgs: PictureEntry[], initialIndex: number) =>
    Object.assign(viewer, { visible: true, imgs, initialIndex })

  return { viewer, showBigImgs }
}
