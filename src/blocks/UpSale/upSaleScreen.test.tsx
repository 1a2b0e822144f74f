// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { appAC } from '@/store/actionCreatorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { UpSaleScreen } from '.';

it('opens the web cabinet signed in unless it has something else to do, and reports the plan it offers once seen', () => {
  // The stub keeps events from being sent, and its calls add up over all three renders.
  const report = vi.spyOn(AnalyticsService, 'reportEvent').mockResolvedValue();
  // A modal is hidden unless isModalVisible is given, so the plan does not count as seen yet.
  const { getActions, rerender } = renderInApp(<UpSaleScreen plan="maximal" isModal />);
  expect(report).not.toHaveBeenCalled();

  rerender(<UpSaleScreen plan="maximal" urlQueries="&page=plans" />);
  fireEvent.click(screen.getByRole('button', { name: 'Перейти' }));
  // No url is passed, so the address comes from the configuration and only its beginning is
  // checked.
  expect(getActions()).toContainEqual(
    appAC.openLinkWithAuthorization(expect.stringMatching(/^http/), '&page=plans'),
  );
  // The press adds no second report, since accept reports only a reportEvent prop.
  expect(report).toHaveBeenCalledExactlyOnceWith('Upsale_Maximal');

  // Counted beforehand to show that onPress replaces the dispatch.
  const sent = getActions().length;
  const act = vi.fn();
  rerender(<UpSaleScreen plan="maximal" onPress={act} />);
  fireEvent.click(screen.getByRole('button', { name: 'Перейти' }));
  expect(act).toHaveBeenCalledOnce();
  expect(getActions()).toHaveLength(sent);
});
