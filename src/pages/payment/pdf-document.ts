import { getDocument, GlobalWorkerOptions, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf'
import workerSrc from 'pdfjs-dist/legacy/build/pdf.worker.min.js?url'

/**
 * `pdfjs-dist` stays at 2.16: the worker runs as it is published, and later ones need newer web views than ours. It is
 * fetched here because the library never asks again for a worker that was lost once.
 */
async function loadWorker() {
  const reply = await fetch(workerSrc)
  if (!reply.ok) throw new Error(reply.statusText)
  GlobalWorkerOptions.workerSrc = URL.createObjectURL(await reply.blob())
}

/** Chinese invoices seldom bring their fonts. These tables then tell which characters their codes stand for. */
const tables = import.meta.glob<string>('/node_modules/pdfjs-dist/cmaps/*GB*.bcmap', {
  query: '?url',
  import: 'default',
  eager: true,
})

class CMapReaderFactory {
  async fetch({ name }: { name: string }) {
    const reply = await fetch(tables[`/node_modules/pdfjs-dist/cmaps/${name}.bcmap`])
    return { cMapData: new Uint8Array(await reply.arrayBuffer()), compressionType: 1 }
  }
}

export async function openPdf(url: string): Promise<PDFPageProxy[]> {
  if (!GlobalWorkerOptions.workerSrc) await loadWorker()
  // A document must not bring code of its own.
  const pdf = await getDocument({ url, isEvalSupported: false, CMapReaderFactory, useWorkerFetch: false }).promise
  return Promise.all(Array.from({ length: pdf.numPages }, (_, index) => pdf.getPage(index + 1)))
}
