export type Verb = 'get' | 'post' | 'put' | 'delete'

/** A field that is a function is run anew for every answer; everything else is the same for the whole run. */
export type ReplyTemplate = object

interface Request {
  url: string
  method: string
  /** The JSON text that was sent. */
  body?: string
}

export type ReplyBuilder = (request: Request) => ReplyTemplate

export const sent = <T>({ body }: Pick<Request, 'body'>): Partial<T> => (body ? JSON.parse(body) : {})

/** The row of a list that an address names by its end. */
export const named = <T>({ url }: Pick<Request, 'url'>, rows: T[], key: keyof T) =>
  rows.find((row) => url.split('?')[0].endsWith(`/${row[key]}`))

/**
 * Verb, path text and reply. In a path text {digit}, {digits} and {id} stand for one digit, several, and any id, and
 * {end} for the end of the path.
 */
export type CannedReply = [verb: Verb, path: string, reply: ReplyTemplate | ReplyBuilder]

const placeholders: Record<string, string> = { digit: '\\d', digits: '\\d+', id: '\\S+', end: '(?![^?])' }

/** Searched anywhere in an address: a path text also answers the longer paths that contain it. */
export function pathPattern(path: string): RegExp {
  return new RegExp(
    path.replace(/\{(\w+)\}|[\\^$.*+?()[\]|]/g, (part, name) => (name ? placeholders[name] : `\\${part}`)),
  )
}

export function createRegistry(cannedReplies: CannedReply[] = []) {
  // A map keeps the place of a key that is set again, which is what a replaced reply has to do.
  const replies = new Map<string, { verb: Verb; pattern: RegExp; reply: CannedReply[2] }>()

  function register(...[verb, path, reply]: CannedReply) {
    replies.set(`${verb} ${path}`, { verb, pattern: pathPattern(path), reply })
  }

  /** The first match answers, so a special path has to stand before the general one that contains it. */
  function find(method: string, url: string): CannedReply[2] | undefined {
    const verb = method.toLowerCase()
    for (const entry of replies.values()) {
      if (entry.verb === verb && entry.pattern.test(url)) return entry.reply
    }
  }

  cannedReplies.forEach((entry) => register(...entry))
  return { register, find }
}
