/*
 * Explains that a group has to exist first and leads to creating one. The route's emptyGroupType
 * picks the reason, and the press replaces this screen with AddGroup, so going back from there
 * doesn't return here.
 */
import { NeededFirst } from '@/blocks/NeededFirst';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { PERMISSION } from '@/services/PermissionService';
import texts from '@/texts/catalogue';

const { noGroupTitle, createGroup } = texts.dashboard.settings.callRecordSettings;

/** Says why a group is needed first, and leads to making one. */
export const EmptyGroup = ({ navigation, route }: ScreenProps<'EmptyGroup'>) => (
  <NeededFirst
    title={route.params.title}
    picture={TImage.add_group}
    missing={noGroupTitle}
    reason={texts.needGroup[route.params.emptyGroupType]}
    buttonTitle={createGroup}
    permission={PERMISSION.CREATE_GROUP}
    onPress={() => navigation.replace('AddGroup')}
  />
);
