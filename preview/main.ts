/*
 * Runs the preview page around the phone: it lists the screens, opens the chosen one in a web view
 * and plays the native app for it. Each phone page fetches its options from this window while it
 * loads, so most choices take effect through a reload; language and text size are handed to the
 * running web views instead. Calls come back through `onCall`, which logs them and shows their
 * effect, while `answers` settles how some of them end. The first screen opens at the very end,
 * once the forms and window functions that it relies on are ready.
 */
import type { AppInfo } from '@/core/app-info'
import type { NativePage } from '@/common/plugins'
import { apartmentName, community } from '@/core/mock/replies/places'
import { choose, pay, situations } from '@/core/mock/situations'
import { ask, tell } from './native-dialogs'
import type { NativeCall, NativeShellOptions, Reply } from './native-shell'
import { phones } from './phones'
import { addressOf, groups } from './screens'
import { closeAllWebViews, closeWebView, galleryAddress, openWebView, reloadWebViews, shells } from './web-views'

const find = <T extends HTMLElement>(selector: string) => document.querySelector<T>(selector)!
const create = <Tag extends keyof HTMLElementTagNameMap>(tag: Tag, ...content: (string | Node)[]) => {
  const element = document.createElement(tag)
  element.append(...content)
  return element
}

// What the native app does

const outcome = async (title: string): Promise<Reply> => {
  const { button } = await ask(title, ['It succeeds', 'It fails'])
  return button === 'It succeeds' ? { success: '' } : { fail: '操作未完成' }
}

/**
 * Takes the place of the shell's usual answers for these actions, so that whoever uses the preview
 * decides how they end. The web view calls these functions directly in this window.
 */
const answers: NativeShellOptions['answers'] = {
  gotoScanView: async () => {
    const { button, text } = await ask('Text of the scanned code', ['Scan', 'Cancel'], 'qrcode://nvr?str=1&type=5&communityId=1')
    // After "Cancel" the screen hears nothing at all: neither its success nor its fail callback
    // runs.
    return button === 'Scan' ? { success: text } : 'silence'
  },
  jumpToWXMiniProgram: async () => {
    const reply = await outcome('The cashier opens. How does the payment end?')
    // `pay` runs before the reply goes back, so the screen hears of success only afterwards. The
    // cast holds because `outcome` gives an object; `in` would throw on the text 'silence'.
    if ('success' in (reply as object)) pay()
    return reply
  },
  shareMiniToWx: () => outcome('The chats open. How does the sharing end?'),
}

/**
 * What can be seen of a call, by action and apart from its reply. An action without an entry is
 * only logged. `finishView` closes the web view on top, whichever one asked.
 */
const effects: Record<string, (...args: never[]) => void> = {
  finishView: closeWebView,
  jumpPage: (page: NativePage) =>
    page.view === 'cordovaView' ? openWebView(`/${page.data.path}`) : tell(`The native app opens: ${page.view}`),
  OpenURLWithBrowser: (url: string) => tell(`The browser opens ${url}`),
  share: () => tell('The phone offers ways to share'),
  popIdentifyView: () => tell('The real-name verification opens'),
  authFail: () => tell('The native app asks to sign in again'),
  tokenOverdue: () => tell('The native app asks to sign in again'),
}

const calls = find('#calls')

/**
 * The shell calls this before it works out the answer, so a call that stays unanswered is in the
 * log too. The newest call stands first.
 */
function onCall({ service, action, args }: NativeCall) {
  const name = create('summary', `${service}.${action}`)
  calls.prepend(create('li', create('details', name, create('pre', JSON.stringify(args, null, 2)))))
  effects[action]?.(...(args as never[]))
}

// Who uses the phone

const choices = find<HTMLFormElement>('#choices')
const chosen = (name: string) => String(new FormData(choices).get(name))

/**
 * Each entry replaces whole fields of the owner's context and isn't merged any deeper, which is
 * why `verifier` brings a complete asset object instead of the one flag.
 */
const residents: Record<string, AppInfo> = {
  owner: {},
  verifier: { asset: { id: '1', type: 0, fullName: apartmentName, ...community, isGateAccessVerifier: 1 } },
  guest: { asset: null },
  nobody: { asset: null, token: '' },
}

find('select[name=phone]').append(...Object.keys(phones).map((name) => create('option', name)))
const chosenPhone = () => phones[chosen('phone') as keyof typeof phones]

const manner = (): AppInfo => {
  const { statusBarHeight, safeBottomHeight } = chosenPhone()
  return { language: chosen('language'), fontSize: chosen('fontSize'), statusBarHeight, safeBottomHeight }
}

/**
 * One object for all web views: their shells write straight into it, so what a screen has cached
 * outlasts closing and reloading a web view, until this page itself loads again.
 */
const caches = {}
// These are functions, so that each phone page gets the choices as they stand at the moment it
// loads.
Object.assign(window, {
  userAgent: () => chosenPhone().userAgent,
  shellOptions: (): NativeShellOptions => ({
    appInfo: { ...residents[chosen('resident')], ...manner() },
    answers,
    caches,
    onCall,
  }),
})

const phone = find('#phone')

function fitPhone() {
  const { width, height, statusBarHeight, safeBottomHeight } = chosenPhone()
  phone.style.width = `${width}px`
  phone.style.height = `${height}px`
  find('#status-bar').style.lineHeight = `${statusBarHeight}px`
  find('#foot-bar').hidden = !safeBottomHeight
}

choices.onchange = ({ target }) => {
  const { name } = target as HTMLSelectElement
  if (name === 'phone') fitPhone()
  // The user agent and the resident are taken up only while a phone page loads. Language and text
  // size can change under a standing screen, and `handOver` leaves the other fields of its context
  // alone.
  if (name === 'phone' || name === 'resident') reloadWebViews()
  else shells().forEach((shell) => shell.handOver(manner()))
}

// What the resident meets

const situation = find<HTMLFormElement>('#situations')

for (const [area, replies] of Object.entries(situations)) {
  const select = create('select', ...[...Object.keys(replies), 'As usual'].map((name) => create('option', name)))
  // The area becomes the field's name, so `enterSituation` can read the form back as pairs of area
  // and chosen situation.
  select.name = area
  situation.append(create('label', area, select))
}

const enterSituation = () => choose(Object.fromEntries(new FormData(situation)) as Record<string, string>)

// The choice has to be made before a screen loads: here ahead of the first one, below ahead of
// each reload.
enterSituation()
situation.onchange = () => {
  enterSituation()
  reloadWebViews()
}

// Which screen is open: the page's own address names it, so that it survives a reload

const list = find('#screens')

function open(address: string) {
  history.replaceState(null, '', `#${address}`)
  // Comes after `replaceState`, because it compares with the new hash. Both sides are read as
  // `hash`, so the browser has written them in the same way.
  for (const link of list.querySelectorAll('a')) link.ariaCurrent = link.hash === location.hash ? 'page' : null
  closeAllWebViews()
  openWebView(address)
}

for (const [title, entries] of Object.entries(groups)) {
  const links = entries.map((entry) => {
    const link = create('a', entry.title, create('small', entry.name))
    link.href = `#${addressOf(entry)}`
    return create('li', link)
  })
  list.append(create('h2', title), create('ul', ...links))
}
const gallery = create('a', 'All shared controls')
gallery.href = `#${galleryAddress}`
list.append(create('h2', 'Controls'), create('ul', create('li', gallery)))

list.onclick = (event) => {
  const link = (event.target as Element).closest('a')
  // With Ctrl or Cmd held the browser handles the link itself, so a screen can be opened in a tab
  // of its own.
  if (!link?.hash || event.ctrlKey || event.metaKey) return
  event.preventDefault()
  open(link.hash.slice(1))
}

find('#reopen').onclick = () => open(location.hash.slice(1))
// The last shell belongs to the web view on top. The gallery has no shell, so there the key does
// nothing.
find('#back-key').onclick = () => shells().pop()?.pressBack()
find('#clear-calls').onclick = () => calls.replaceChildren()

fitPhone()
// An address without a hash opens the first entry of the list, "Light".
open(location.hash.slice(1) || addressOf(groups['Lights, curtains, sensors'][0]))
