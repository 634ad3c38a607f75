import { installNativeShell, type NativeShellOptions } from './native-shell'

/** The page around this web view decides who uses the phone and how questions are answered. */
const { shellOptions } = window.parent as unknown as { shellOptions: () => NativeShellOptions }
installNativeShell(shellOptions())
import('@/main')
