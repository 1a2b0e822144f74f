import { useEffect, useState } from 'react';
import { type PermissionCode, PermissionService } from './PermissionService';

/**
 * Whether the signed-in user may do it; asked anew with each other `occasion`. Until the answer comes he may, unless
 * `isGrantedAtFirst` says otherwise.
 */
export function usePermission(code: PermissionCode, occasion?: unknown, isGrantedAtFirst = true) {
  const [isGranted, setIsGranted] = useState(isGrantedAtFirst);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the occasion is what asks again
  useEffect(() => {
    let isAsking = true;
    PermissionService.checkPermission(code, (answer) => {
      if (isAsking) setIsGranted(answer);
    });
    return () => {
      isAsking = false;
    };
  }, [code, occasion]);
  return isGranted;
}
