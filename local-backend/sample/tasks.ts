import { DAY, now } from '@/local-backend/server/clock';
import { newId } from '@/local-backend/server/records';
import { taskLabels, tasks } from '@/local-backend/tasks';
import { at, noon, type Sample, type Shop } from './shop';

function addTasks({ business, authors }: Shop, labels: string[], titles: [title: string, dueInDays: number][]) {
  const companyId = business._id;
  const labelIds = labels.map((title) => taskLabels.put({ _id: newId(), companyId, title })._id);
  for (const [index, [title, days]] of titles.entries()) {
    tasks.put({
      _id: newId(),
      companyId,
      title,
      description: '',
      dueDate: noon(days),
      assignedUserId: [at(authors, index)],
      taskLabel: at(labelIds, index),
      bookMarked: index === 0,
      completed: false,
      createDate: now() - (index + 1) * DAY,
    });
  }
}

export const taskSample: Sample = {
  coffeeShop: (shop) =>
    addTasks(
      shop,
      ['پیگیری مشتری', 'انبار', 'مالی'],
      [
        ['تماس با هتل پارسه برای تمدید قرارداد', 0],
        ['شمارش موجودی فنجان‌ها', 0],
        ['ارسال صورت‌حساب فصل', 1],
        ['سفارش دانه سبز', 4],
      ],
    ),
};
