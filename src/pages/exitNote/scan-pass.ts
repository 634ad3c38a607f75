import { viewPlugin } from '@/common/plugins'
import { readExitPass } from '@/common/qr-payload'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { store } from '@/core/store'
import { $jumpTo } from '@/router/navigation'

/** Opens the pass whose code the verifier scans, on the road that leads on to the next scan. */
export function scanPass() {
  const frame = { title: translation.exit_note_scan_title, tip: translation.exit_note_scan_tip }
  viewPlugin.gotoScanView(frame, (text) => {
    const pass = readExitPass(text, store.appInfo.asset?.communityId)
    if ('refusal' in pass) $toast.txt(translation[pass.refusal])
    else $jumpTo('ExitNoteInfo', null, { id: pass.id, isScan: true })
  })
}
