import { useEffect, useState } from 'react';
import { generateEstimateWebLink } from '@/api/estimates';
import { businessStore } from '@/core/stores/business';
import type { PrintedType } from '@/features/documents/PdfStack';
import { extractEstimateShareId } from './embedPage';

/** The id by which the web app finds a document: an invoice's own, or the one in an estimate's public link. */
export function useEstimateEmbedId(
  documentId: string | undefined,
  type: PrintedType,
  estimateShareId: string | null = null,
): { embedId: string | null; isResolving: boolean } {
  const [found, setFound] = useState<{ documentId: string; shareId: string | null }>();
  const isAsked = type === 'ESTIMATE' && !estimateShareId && Boolean(documentId);

  useEffect(() => {
    if (!isAsked || !documentId) return undefined;
    let isCurrent = true;
    void generateEstimateWebLink(businessStore.selectedBusinessId, documentId).then((reply) => {
      if (isCurrent) setFound({ documentId, shareId: reply?.success ? extractEstimateShareId(reply.link) : null });
    });
    return () => {
      isCurrent = false;
    };
  }, [isAsked, documentId]);

  if (type !== 'ESTIMATE') return { embedId: documentId ?? null, isResolving: false };
  if (!isAsked) return { embedId: estimateShareId, isResolving: false };
  const isResolving = found?.documentId !== documentId;
  return { embedId: isResolving ? null : (found?.shareId ?? null), isResolving };
}
