import { ref, useTemplateRef } from 'vue'
import { $checkLogin } from '@/common/sign-in'
import type ConsultDialog from '@/components/ConsultDialog.vue'
import type GuesteDialog from '@/components/GuesteDialog.vue'

/**
 * What stands between a resident and something to be done in the forum. The screen draws both dialogs:
 *
 *     <gueste-dialog ref="guesteDialog" />
 *     <consult-dialog ref="consultDialog" :alert-text="consultDialogContent" />
 */
export function useForumGate() {
  const guesteDialog = useTemplateRef<InstanceType<typeof GuesteDialog>>('guesteDialog')
  const consultDialog = useTemplateRef<InstanceType<typeof ConsultDialog>>('consultDialog')
  const consultDialogContent = ref('')

  const inviteGueste = () => guesteDialog.value?.show()

  /** Guests are asked to certify an apartment instead. */
  const verifyGueste = (act: () => void, insteadForGueste = () => {}) =>
    guesteDialog.value?.getVerifyIsGueste((isGueste) => (isGueste ? insteadForGueste() : act()))

  /** For what no one has checked yet whether anybody is signed in. */
  const enter = (act: () => void) => $checkLogin() && verifyGueste(act)

  /** Whoever is barred from the forum learns of what, and whom to ask. */
  function refuse(text: string) {
    consultDialogContent.value = text
    consultDialog.value?.show()
  }

  return { consultDialogContent, inviteGueste, verifyGueste, enter, refuse }
}
