import { useStore } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { PERMISSION } from '@/services/PermissionService';
import { usePermission } from '@/services/usePermission';
import { IVRAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';
import { sendOrder } from '@/store/requests/recognise';
import { getIncomingLines, getSchemas } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { activateSchemeLoader, activationRecognition, linesLoader, schemesLoader } from './recogniseScheme';

/** Numbers are switched by profile: these have none yet that follows a scheme. */
function getFreeProfiles(state: RootState) {
  const schemeIds = getSchemas(state)?.map(({ id }) => id) ?? [];
  const lines = getIncomingLines(state).flatMap(({ data }) => data);
  const isTaken = (profile: string) =>
    lines.some(
      ({ profile_id, active_fwd_schema_id }) =>
        profile_id === profile && schemeIds.includes(active_fwd_schema_id ?? ''),
    );
  // A number without a profile can't be switched, and keeps no other from it.
  const profiles = new Set(lines.flatMap(({ profile_id }) => profile_id || []));
  return [...profiles].filter((profile) => !isTaken(profile));
}

/**
 * Gives a function that has the numbers without a scheme follow the new one of that name: it would take no call
 * otherwise. Tells whether none is left.
 */
export function useFirstNumbers(productId: string) {
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  const isGranted = usePermission(PERMISSION.ACTIVATE_IVR, undefined, false);
  const canActivate = useHandler(() => isGranted);

  return async (name: string): Promise<boolean> => {
    const readings = await Promise.all([
      sendAndWait(dispatch, IVRAC.getFwdSchemas(productId), schemesLoader),
      sendAndWait(dispatch, IVRAC.loadIncomeLinesStart(productId), linesLoader),
    ]);
    if (readings.some(({ end }) => end === 'failed')) return false;
    const profiles = getFreeProfiles(getState());
    const scheme = getSchemas(getState())?.find((known) => known.name === name);
    if (!canActivate() || !scheme) return profiles.length === 0;
    for (const profile of profiles) {
      const order = IVRAC.activateFwdSchemaStart(scheme.id, profile, productId, activateSchemeLoader);
      const fate = await sendOrder(store, order, activateSchemeLoader, activationRecognition);
      if (fate !== 'done') return false;
    }
    return true;
  };
}
