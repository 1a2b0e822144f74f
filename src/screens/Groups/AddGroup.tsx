/*
 * Opens the group form without a group; the caller's onSubmit, if given, becomes onCreated.
 */
import { GroupForm } from '@/blocks/GroupForm';
import type { ScreenProps } from '@/navigation/screenNavigation';

export function AddGroup({ navigation, route: { params } }: ScreenProps<'AddGroup'>) {
  return <GroupForm navigation={navigation} onLeave={navigation.goBack} onCreated={params?.onSubmit} />;
}
