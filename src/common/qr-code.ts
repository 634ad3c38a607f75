/**
 * The address of a picture, `width` pixels wide, that scanners read as the text. It reaches to its edges: scanners need
 * some white around it. Rejects a text that is too long for any code.
 */
export async function drawQrCode(text: string, width: number) {
  const { generate } = await import('lean-qr')
  const dots = document.createElement('canvas')
  generate(text).toCanvas(dots, { pad: 0, off: [255, 255, 255] })

  const picture = document.createElement('canvas')
  picture.width = picture.height = width
  const context = picture.getContext('2d')!
  context.imageSmoothingEnabled = false
  context.drawImage(dots, 0, 0, width, width)
  return picture.toDataURL()
}
