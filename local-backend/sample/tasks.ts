/*
 * Gives the coffee shop its task labels and tasks: a few written out by hand, followed by weekly
 * chores that reach back two months. The labels are stored first because tasks refer to them by
 * id. The place of a task in the list decides both its age and, unless it names somebody itself,
 * who it is assigned to.
 */
import type { TaskBody } from '@/api/tasks';
import { DAY, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { taskLabels, tasks } from '@/local-backend/tasks';
import { at, noon, type Sample, type Shop } from './shop';

/**
 * A task as a form sends it, with its steps in short. `addTasks` turns them into full subtasks and
 * doesn't store `steps` itself.
 */
type SampleTask = TaskBody & { steps?: [title: string, completed: boolean][] };

/** The newest come first. */
function addTasks({ business, authors }: Shop, list: SampleTask[]) {
  for (const [index, { steps = [], ...task }] of list.entries()) {
    const _id = newId();
    // Stands before the task's own values, so these win where given. An empty `assignedUserId`
    // counts as given and leaves the task with nobody. Ids and dates come after the task and can't
    // be overridden.
    const rest = { description: '', taskLabel: '', bookMarked: false, completed: false };
    tasks.put({
      ...rest,
      assignedUserId: [at(authors, index)],
      ...task,
      _id,
      companyId: business._id,
      createDate: now() - (index + 1) * DAY,
      subTasks: steps.map(([title, completed]) => ({
        ...rest,
        title,
        completed,
        _id: newId(),
        parentTaskId: _id,
        assignedUserId: [],
        dueDate: task.dueDate,
      })),
    });
  }
}

/** What has to be done each week, for as many weeks back; the older ones are done. */
const chores = (weeks: number, labels: string[]): SampleTask[] =>
  Array.from({ length: weeks }, (_, week) =>
    ['نظافت آسیاب', 'بازبینی تاریخ بسته‌ها', 'سفارش کاغذ فیلتر', 'تسویه صندوق', 'برنامه کار هفته'].map(
      (title, index): SampleTask => ({
        title: `${title}، هفته ${(weeks - week).toLocaleString('fa')}`,
        dueDate: index === 4 ? null : noon(-7 * week - index - 2),
        taskLabel: at(labels, index),
        completed: week > 1,
      }),
    ),
  ).flat();

/**
 * There is no `exportShop` here, so that business gets no tasks from this sample.
 */
export const taskSample: Sample = {
  coffeeShop: (shop) => {
    // The ids come back in the order of the titles.
    const [customers, store, money] = ['پیگیری مشتری', 'انبار', 'مالی'].map(
      (title) => taskLabels.put({ _id: newId(), companyId: shop.business._id, title })._id,
    );
    // Six tasks and 8 * 5 chores make 46, created 1 to 46 days ago. Chores of the two latest weeks
    // are open. The fifth of each week has neither label nor due date.
    addTasks(shop, [
      {
        title: 'تماس با هتل پارسه برای تمدید قرارداد',
        description: 'قرارداد فعلی آخر ماه تمام می‌شود.\nقیمت تازه دانه برزیل را هم بگو.',
        dueDate: noon(0),
        taskLabel: customers,
        bookMarked: true,
      },
      {
        title: 'شمارش موجودی فنجان‌ها',
        dueDate: noon(0),
        taskLabel: store,
        steps: [
          ['فنجان‌های ویترین', true],
          ['قفسه‌های انبار', true],
          ['فنجان‌های لب‌پریده', false],
        ],
      },
      { title: 'ارسال صورت‌حساب فصل', dueDate: noon(1), taskLabel: money, assignedUserId: [...shop.authors] },
      { title: 'سفارش دانه سبز', dueDate: noon(4), taskLabel: customers },
      // Assigned to a former member.
      { title: 'تحویل کلید انبار', dueDate: noon(6), assignedUserId: shop.formerMember ? [shop.formerMember] : [] },
      {
        title: 'پیدا کردن تامین‌کننده تازه برای لیوان‌های کاغذی، در سه اندازه و با چاپ نشان فروشگاه روی بدنه و درپوش',
        dueDate: null,
        assignedUserId: [],
      },
      ...chores(8, [store, store, store, money, '']),
    ]);
  },
};
