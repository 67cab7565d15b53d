import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { take } from 'rxjs';
import { HttpService } from '@app/core/http/http-service';
import { transformBase64toBlob, writeCacheFile } from '@app/core/phone/documents';
import { isNative } from '@app/core/phone/platform';
import { SessionEnd } from '@app/core/session/session-end';
import type { ParameterValue } from './parameter-value';

const FileViewer = registerPlugin<{ openDocumentFromLocalPath(options: { path: string }): Promise<void> }>(
  'FileViewer',
);

/** PDF documents: those that the bank publishes, and those that it writes for one customer. */
@Service()
export class PdfService {
  private readonly http = inject(HttpService);
  private readonly sessionEnd = inject(SessionEnd);

  /** The address of the document that the bank publishes under the code. */
  async getPdf(code: string): Promise<string> {
    const { value } = await this.http.get<ParameterValue>(`/parameterhbk/${code}`);
    if (!value) throw new Error(`There is no document under ${code}`);
    return value;
  }

  /** An address for a document that came as base64. A phone's viewer shows the name above it. */
  async decodeBase64DataToObjectUrl(base64: string, name: string): Promise<string> {
    if (isNative()) return writeCacheFile(`${name}.pdf`, base64);
    const address = URL.createObjectURL(transformBase64toBlob(base64));
    // The browser's history keeps it, and outlives the session.
    this.sessionEnd.ended.pipe(take(1)).subscribe(() => URL.revokeObjectURL(address));
    return address;
  }

  /**
   * Shows a document whose address may still be on its way: in the phone's own viewer, or in a new window. Without an
   * address nothing stays open. To be called right after the customer's tap: browsers block a window that comes later.
   */
  async openPdf(address: Promise<string | undefined>): Promise<void> {
    const page = isNative() ? null : openWaitingWindow();
    try {
      const url = await address;
      if (!url) page?.close();
      else if (page) page.location.replace(url);
      else if (isNative() && !/^https?:/.test(url)) await FileViewer.openDocumentFromLocalPath({ path: url });
      else window.open(url, '_blank', 'noopener');
    } catch (failure) {
      page?.close();
      throw failure;
    }
  }
}

function openWaitingWindow(): Window | null {
  const page = window.open('', '_blank');
  if (!page) return null;
  // What is shown there later has no business here.
  page.opener = null;
  const { body, head } = page.document;
  const viewport = page.document.createElement('meta');
  head.append(Object.assign(viewport, { name: 'viewport', content: 'width=device-width' }));
  page.document.title = body.textContent = 'Cargando ...';
  Object.assign(body.style, {
    display: 'grid',
    placeItems: 'center',
    minHeight: '90vh',
    color: '#523178',
    font: '600 17px sans-serif',
  });
  return page;
}
