import { KEEP_TASKS } from '@/core/stores/authorities';
import { businessStore } from '@/core/stores/business';

/** Whether the user's role lets them write, tick and delete tasks. The screens invite users without a business to create one. */
export const mayKeepTasks = (): boolean => !businessStore.hasSelectedBusiness || businessStore.hasAuthority(KEEP_TASKS);
