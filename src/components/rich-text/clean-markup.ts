import createPurifier from 'dompurify'

const words = 'a b strong i em u s del ins sub sup small mark code span font br img'
const blocks = 'p div section article h1 h2 h3 h4 h5 h6 blockquote pre hr center figure figcaption ul ol li dl dt dd'
const tables = 'table caption colgroup col thead tbody tfoot tr th td'
const media = 'video audio source'

const rules = {
  ALLOWED_TAGS: [words, blocks, tables, media].join(' ').split(' '),
  ALLOWED_ATTR:
    'href src alt title class style align width height color size face start colspan rowspan border controls poster'.split(
      ' ',
    ),
}

/** Whatever only changes how a text looks where it stands. None of these can lay it over the rest of the screen. */
const looks = [
  ...['color', 'background-color', 'font-size', 'font-weight', 'font-style', 'font-family', 'line-height'],
  ...['text-align', 'text-decoration-line', 'text-indent', 'vertical-align', 'list-style-type', 'width'],
]

const purifier = createPurifier(window)

purifier.addHook('uponSanitizeAttribute', (element, attribute) => {
  if (attribute.attrName === 'style') {
    const { style } = element as HTMLElement
    const kept = looks.filter((name) => style.getPropertyValue(name))
    attribute.attrValue = kept.map((name) => `${name}: ${style.getPropertyValue(name)}`).join('; ')
  }
  // Only the editor's own classes: one of ours might cover the screen.
  if (attribute.attrName === 'class') {
    attribute.attrValue = attribute.attrValue.split(/\s+/).filter((name) => name.startsWith('ql-')).join(' ')
  }
})

/** Markup that somebody else wrote, without whatever could run, ask for input or leave its place. */
export const cleanMarkup = (markup: string) => purifier.sanitize(markup, rules)
