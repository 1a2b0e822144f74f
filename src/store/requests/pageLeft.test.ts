import { expect, it } from 'vitest';
import { TAppState } from '@/platform/device/appState';
import { optimisticLoader as loader } from '@/server/loaders';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { appAC, employeesAC } from '../actionCreatorIndex';
import { groupSettings } from '../employees/groupSettings';
import { getEmployees, getGroupsList } from '../selectorIndex';

it('sends what waits for a reading or for its turn before the page goes, over what was read last', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const sent = watchRequests(app);
  app.operator.faults.set({ on: '*', delay: 60_000 });
  for (const group of getGroupsList(app.getState()).slice(0, 2)) {
    const opened = groupSettings(group as never);
    const settings = { ...opened, name: `${group.name} 2` };
    app.dispatch(employeesAC.editGroup({ productId, groupId: group.id, opened, settings, loader }));
  }
  const [oldMember] = getEmployees(app.getState());
  app.dispatch(employeesAC.updateEmployee({ member: { ...oldMember, name: 'Вера' }, oldMember, loader }));
  expect(sent('(group|member)Update')).toEqual([]);

  app.dispatch(appAC.setAppState({ appState: TAppState.Leaving }));
  await expect.poll(() => sent('groupUpdate')).toHaveLength(2);
  expect(sent('memberUpdate')).toEqual([expect.stringMatching(/params: {name: "Вера"}/)]);
});
