import { useEffect } from 'react';
import { TaskBoard } from '@/showcase/parked/tasks/TaskBoard';
import { startSession } from '@/showcase/startSession';
import { createAppStack } from '@/ui/pages/appStack';
import { ScreenFrame } from '@/ui/pages/frames/ScreenFrame';

const Stack = createAppStack();

function Board() {
  useEffect(() => void startSession(), []);
  return (
    <ScreenFrame>
      <TaskBoard />
    </ScreenFrame>
  );
}

/** The board of tasks, which no screen shows, for whoever is signed in on this device. */
export default function TasksSection() {
  return (
    <Stack.Navigator>
      <Stack.Screen name="TaskManagerScreen" component={Board} />
    </Stack.Navigator>
  );
}
