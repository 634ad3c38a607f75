import { computed, ref } from 'vue'
import type { ApiFailure } from '@/api/types'
import { oneAtATime } from '@/common/one-at-a-time'
import { type PickedPicture, readPicked, takeKeys } from '@/common/picture-entry'
import { type Answer, imagePlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { translation } from '@/common/translation'
import { dismissLoadingDialog } from '@/core/screen-area'

/**
 * The pictures of a form, from the album to their storage keys:
 *
 *     showLoadingDialog(translation.uploading_pictures)
 *     if (!(await upload())) return
 *     await workOrder.createWorkOrder({ ...form, imageKeys: keys.value })
 */
export function usePictures({ max, code }: { max: number; code: string }) {
  const pictures = ref<PickedPicture[]>([])
  const failedIndex = ref(-1)
  const refusedKey = ref('')

  const room = computed(() => Math.max(max - pictures.value.length, 0))
  const keys = computed(() => pictures.value.flatMap(({ key }) => key || []))
  /** Positions of the pictures to look at: the first that failed to upload, and one that was refused. */
  const marked = computed(() =>
    pictures.value.flatMap(({ index, key }, position) =>
      index === failedIndex.value || (key && key === refusedKey.value) ? position : [],
    ),
  )

  /** Resolves also when nothing was picked. */
  const pick = (ask: (success: Answer, fail: Answer) => void) =>
    new Promise<void>((resolve) => {
      const add = (answer: string) => {
        pictures.value.push(...readPicked(answer, pictures.value))
        resolve()
      }
      ask(add, () => resolve())
    })

  const pickFromAlbum = async () => {
    if (room.value) await pick((success, fail) => imagePlugin.getImages({ limit: room.value }, success, fail))
  }
  const takePhoto = async () => {
    if (room.value) await pick(imagePlugin.takePhotos)
  }

  function remove(position: number) {
    const [removed] = pictures.value.splice(position, 1)
    // Its number may go to the next picture, and the mark must not.
    if (removed?.index === failedIndex.value) failedIndex.value = -1
  }

  /**
   * Stores the pictures that have no key yet. True when every picture has one; otherwise the loading overlay
   * is hidden and the form stays as it is, for the next try.
   */
  const upload = oneAtATime(async () => {
    const sent = pictures.value.filter(({ key }) => !key)
    failedIndex.value = -1
    for (const picture of sent) picture.code = code
    const isStored = !sent.length || (await store(sent))
    if (isStored) refusedKey.value = ''
    else dismissLoadingDialog()
    return isStored
  })

  const store = (sent: PickedPicture[]) =>
    new Promise<boolean>((resolve) => {
      const finish = (answer: string) => {
        const [failed] = takeKeys(answer, sent)
        if (failed) {
          failedIndex.value = failed.index
          $toast.txt(translation.neighBorhood_img_upload_err)
        }
        resolve(!failed)
      }
      // A call that fails as a whole leaves the word to the native app.
      imagePlugin.uploadImages(sent.map((picture) => ({ ...picture, code })), finish, () => resolve(false))
    })

  /** Marks the picture that the backend found unfit, when that is why a creation failed. */
  function markRefused({ code: reason, details }: ApiFailure) {
    if (reason === 'ZELQ_FORUM_1011') refusedKey.value = details?.[0]?.message ?? ''
  }

  return { pictures, keys, marked, room, pickFromAlbum, takePhoto, remove, upload, markRefused }
}
