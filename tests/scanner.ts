import type { Locator } from '@playwright/test'
import jsqr from 'jsqr'

/** What a scanner reads in a picture that the page shows, with some white held around it. */
export async function scan(picture: Locator) {
  const { data, width } = await picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode()
    const canvas = document.createElement('canvas')
    canvas.width = canvas.height = image.naturalWidth + 40
    const pen = canvas.getContext('2d')!
    pen.fillStyle = 'white'
    pen.fillRect(0, 0, canvas.width, canvas.height)
    pen.drawImage(image, 20, 20)
    return { data: [...pen.getImageData(0, 0, canvas.width, canvas.width).data], width: canvas.width }
  })
  return jsqr(Uint8ClampedArray.from(data), width, width)?.data
}
