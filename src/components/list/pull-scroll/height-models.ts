/** What each kind of list screen keeps free for its title, tabs and headers. */
const taken = {
  'full-screen': '0px',
  'without-title': '70px',
  'without-title-and-slide': '125px',
  'without-title-yellow-page': '110px',
  'topic-info': '70px - 24vw',
  'smart-club': '70px - 27vw',
  'smart-club-order': '70px - 37vw',
  'neighborhood-list': '70px',
  'activities-list': '70px - 20vw',
  'message-noti': '70px - 10vw',
  'message-nh': '70px - 20vw',
  'library-classification': '70px - 19vw',
  'library-classification-book': '70px - 23vw - var(--safe-bottom-height, 0px)',
  'library-book-search': '54.4vw',
  'smart-home': '84vw',
  parking: '70px - 68.1vw - var(--safe-bottom-height, 0px)',
}

/**
 * The added model has no entry in the table, so it takes the whole screen height.
 */
export type HeightModel = keyof typeof taken | 'autofit-top'

/**
 * An entry is pasted in without brackets, so its further terms are subtracted too: "topic-info" on
 * a screen of 800 gives calc(800px - 70px - 24vw). A name that the table lacks subtracts 0px.
 */
export const heightOf = (model: string, screenHeight: number) =>
  `calc(${screenHeight}px - ${(taken as Record<string, string>)[model] ?? '0px'})`
