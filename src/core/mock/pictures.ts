/** Pictures drawn on the spot: nothing to load, and no address that could be dead. */
const picture = (width: number, height: number, drawing: string) =>
  'data:image/svg+xml,' +
  encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${drawing}</svg>`,
  )

export const landscape = picture(
  600,
  400,
  '<rect width="600" height="400" fill="#cdeff2"/><circle cx="455" cy="105" r="44" fill="#ffd98a"/>' +
    '<path d="M0 290 170 150l130 110 90-70 210 140v70H0z" fill="#5ccedd"/>' +
    '<path d="M0 340q150-60 300-20t300-10v90H0z" fill="#3aa9b8"/>',
)

export const face = picture(
  200,
  200,
  '<rect width="200" height="200" fill="#e4eef0"/><circle cx="100" cy="80" r="36" fill="#8fb8be"/>' +
    '<path d="M30 200c0-90 140-90 140 0z" fill="#8fb8be"/>',
)

export const badge = (sign: string, colour: string) =>
  picture(
    120,
    120,
    `<rect width="120" height="120" rx="32" fill="${colour}"/>` +
      `<text x="60" y="80" font-size="56" fill="#fff" text-anchor="middle">${sign}</text>`,
  )

export const bookCover = (title: string, colour: string) =>
  picture(
    300,
    400,
    `<rect width="300" height="400" fill="${colour}"/><rect x="24" width="4" height="400" fill="#fff" opacity=".5"/>` +
      `<text x="164" y="180" font-size="34" fill="#fff" text-anchor="middle">${title.slice(0, 6)}</text>`,
  )

/** An address behind which there is no picture, for the look of a failed one. */
export const brokenPicture = 'data:image/png;base64,AA=='
