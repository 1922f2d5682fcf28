import { createContext, useContext, useEffect, useMemo, useState, type ReactNode } from 'react';
import { observer } from 'mobx-react-lite';
import { businessStore } from '@/core/stores/business';
import { userAccountStore } from '@/core/stores/userAccount';
import { Loading } from '@/ui/waiting/Loading';
import {
  emptyDraft,
  keepRequest,
  readRequest,
  REQUEST_TYPES,
  requestKey,
  type IpgRequestDraft,
  type KeptRequest,
} from './ipgRequestDraft';

interface RequestIPGContextValue {
  request: IpgRequestDraft;
  /**
   * Replaces whole parts of the draft at once, and resolves when the device has stored them. They count as
   * saved by the user, unless `ownParts` says which do.
   */
  updateRequest: (parts: Partial<IpgRequestDraft>, ownParts?: string[]) => Promise<void>;
  resetRequest: () => Promise<void>;
  isIndividualRequest: boolean;
  isBusinessRequest: boolean;
  /** What the user has saved since the application was last sent. Nothing that the server or the bank knows replaces it. */
  ownParts: string[];
  currentStorageKey: string;
}

const nothing = async () => undefined;

export const RequestIPGContext = createContext<RequestIPGContextValue>({
  request: emptyDraft(),
  updateRequest: nothing,
  resetRequest: nothing,
  isIndividualRequest: false,
  isBusinessRequest: false,
  ownParts: [],
  currentStorageKey: '',
});

/** The application for a gateway that is being written. */
export const useIpgRequest = () => useContext(RequestIPGContext);

/** Holds the application of the selected business, which the next visit goes on with. */
export const RequestIPGContextProvider = observer(function RequestIPGContextProvider({
  children,
}: {
  children: ReactNode;
}) {
  const key = requestKey(businessStore.selectedBusinessId, userAccountStore.id);
  return (
    <Provider key={key} storageKey={key}>
      {children}
    </Provider>
  );
});

interface ProviderProps {
  storageKey: string;
  children: ReactNode;
}

/** The draft of one user and one business. `show` gets it after each change. */
function openDraft(storageKey: string, show: (kept: KeptRequest) => void) {
  const empty = () => ({ request: emptyDraft() });
  // Newer than the state, as two changes may come before the next drawing.
  let newest: KeptRequest = empty();
  const change = (next: KeptRequest) => {
    newest = next;
    show(next);
  };
  return {
    load: async () => change((await readRequest(storageKey)) ?? empty()),
    updateRequest: (
      parts: Partial<IpgRequestDraft>,
      ownParts = [...new Set([...(newest.ownParts ?? []), ...Object.keys(parts)])],
    ) => {
      change({ request: { ...newest.request, ...parts }, ownParts });
      return keepRequest(storageKey, newest);
    },
    resetRequest: () => {
      change(empty());
      return keepRequest(storageKey, undefined);
    },
  };
}

function Provider({ storageKey, children }: ProviderProps) {
  const [kept, setKept] = useState<KeptRequest>();
  const [{ load, updateRequest, resetRequest }] = useState(() => openDraft(storageKey, setKept));
  useEffect(() => void load(), [load]);
  const context = useMemo(
    () =>
      kept && {
        request: kept.request,
        ownParts: kept.ownParts ?? [],
        updateRequest,
        resetRequest,
        isIndividualRequest: kept.request.requestType === REQUEST_TYPES.INDIVIDUAL,
        isBusinessRequest: kept.request.requestType === REQUEST_TYPES.BUSINESS,
        currentStorageKey: storageKey,
      },
    [kept, storageKey, updateRequest, resetRequest],
  );
  // Waits for the draft, as each step copies its part when it opens.
  return context ? <RequestIPGContext value={context}>{children}</RequestIPGContext> : <Loading />;
}
