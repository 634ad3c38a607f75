/**
 * Describes the phones that can be imitated, by user agent, screen size and the heights of their
 * bars. The user agent and the bar heights travel together in one spread, so an entry adds only
 * its size. The keys of `phones` serve both as labels and for looking an entry up.
 */
export const userAgents = {
  iPhone: 'Mozilla/5.0 (iPhone; CPU iPhone OS 13_4 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
  android: 'Mozilla/5.0 (Linux; Android 10; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/80.0 Mobile Safari/537.36',
}

const withBar = { userAgent: userAgents.iPhone, statusBarHeight: 47, safeBottomHeight: 34 }
const withoutBar = { userAgent: userAgents.android, statusBarHeight: 25, safeBottomHeight: 0 }

/** What the preview can be, by what its choice says. */
export const phones = {
  'Android, 375 × 667': { width: 375, height: 667, ...withoutBar },
  'iPhone, 375 × 812': { width: 375, height: 812, ...withBar },
  'Android, 320 × 568': { width: 320, height: 568, ...withoutBar },
  'Android, 414 × 736': { width: 414, height: 736, ...withoutBar },
}
