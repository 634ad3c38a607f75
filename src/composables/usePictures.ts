import { computed, ref } from 'vue'
import type { ApiFailure } from '@/api/types'
import { oneAtATime } from '@/common/helpers/one-at-a-time'
import { type PickedPicture, readPicked, takeKeys } from '@/common/picture-entry'
import { type Answer, imagePlugin } from '@/common/plugins'
import { legibleTranslation } from '@/common/translation'
import { $toast } from '@/common/toast'
import { secondThought, startWaiting } from '@/router/errands'
import { dismissLoadingDialog } from '@/router/screen-area'

/**
 * The pictures of a form, from the album to their storage keys:
 *
 *     showLoadingDialog(translation.uploading_pictures)
 *     if (!(await upload())) return
 *     await workOrder.createWorkOrder({ ...form, imageKeys: keys.value })
 */
export function usePictures({ max, code }: { max: number; code: string }) {
  const pictures = ref<PickedPicture[]>([])
  /** Numbers of the pictures that the last upload didn't store. */
  const failed = ref<number[]>([])
  const refusedKey = ref('')

  const room = computed(() => Math.max(max - pictures.value.length, 0))
  const keys = computed(() => pictures.value.flatMap(({ key }) => key || []))
  /** Positions of the pictures to look at: those that failed to upload, and one that was refused. */
  const marked = computed(() =>
    pictures.value.flatMap(({ index, key }, position) =>
      failed.value.includes(index) || (key && key === refusedKey.value) ? position : [],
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
    failed.value = failed.value.filter((index) => index !== removed?.index)
  }

  /**
   * Stores the pictures that have no key yet. True when every picture has one; otherwise the resident has been told,
   * the loading overlay is hidden and the form stays as it is, for the next try. False also while another upload is on
   * its way: whoever asked for that one goes on.
   */
  const upload = async () => (await uploadOnce()) ?? false
  const uploadOnce = oneAtATime(async () => {
    failed.value = []
    // Who goes back while the pictures are on their way has thought better of it, and may ask again at once.
    const isStored = await Promise.race([storeAll(), secondThought().then(() => false)])
    if (isStored) refusedKey.value = ''
    else dismissLoadingDialog()
    return isStored
  })

  /** Goes on until nothing is left: pictures may be added while others are on their way. */
  async function storeAll(): Promise<boolean> {
    const sent = pictures.value.filter(({ key }) => !key)
    if (!sent.length) return true
    const isAwaited = startWaiting()
    const answer = await new Promise<string>((resolve) =>
      // Of a call that fails as a whole nothing is stored, as if the answer named no picture.
      imagePlugin.uploadImages(sent.map((picture) => ({ ...picture, code })), resolve, () => resolve('')),
    )
    const lacking = takeKeys(answer, sent)
    if (!isAwaited()) return false
    failed.value = lacking.map(({ index }) => index)
    if (!failed.value.length) return storeAll()
    $toast.txt(legibleTranslation.neighBorhood_img_upload_err)
    return false
  }

  /** Marks the picture that the backend found unfit, when that is why a creation failed. */
  function markRefused({ code: reason, details }: ApiFailure) {
    if (reason === 'ZELQ_FORUM_1011') refusedKey.value = details?.[0]?.message ?? ''
  }

  return { pictures, keys, marked, room, pickFromAlbum, takePhoto, remove, upload, markRefused }
}
