import shareArtwork from '@/assets/exit-share.svg'
import { viewPlugin } from '@/common/plugins'
import { sharedPage } from '@/common/shared-page'
import { $toast } from '@/common/toast'
import { settings } from '@/settings'

/** The chats take a photograph only; as any other kind its text could outgrow what the native app passes on. */
async function sharePicture() {
  const picture = new Image()
  picture.src = shareArtwork
  await picture.decode()
  const canvas = document.createElement('canvas')
  canvas.width = picture.naturalWidth
  canvas.height = picture.naturalHeight
  canvas.getContext('2d')!.drawImage(picture, 0, 0)
  return canvas.toDataURL('image/jpeg', 0.8)
}

/** Sends the pass's page to a chat, as a card of the operator's mini program. */
export async function shareMiniProgramToWx(shareUri: string, title?: string) {
  const webPageUrl = sharedPage(shareUri)
  // The mini program expects the last name in this spelling.
  const path = `/pages/main/protocol/protocol?src=${encodeURIComponent(webPageUrl)}&isEncdoe=true`
  const card = { userName: settings.miniProgram, webPageUrl, path, img: await sharePicture() }
  viewPlugin.shareMiniToWx(title === undefined ? card : { ...card, title }, () => {}, $toast.txt)
}
