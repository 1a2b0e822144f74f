/*
 * Creates the shared loaders once, when the module loads, so that whoever starts a request and
 * whoever shows its progress can import the same one. What counts is the key, not the object: the
 * bare name, or the name with one detail behind it. getMonthCostsLoader makes a new object at each
 * call, yet equal periods give equal keys, and the month check of a report relies on that.
 */
import { ILoaderName } from './ILoaderName';
import { Loader } from './Loader';

// Slots that several screens and epics share.
export const tariffInfoLoader = new Loader(ILoaderName.tariffInfo);
/**
 * Switching has a name of its own, apart from reading the tariff, so its failure isn't taken for a
 * failure to load.
 */
export const switchTariffLoader = new Loader(ILoaderName.switchTariff);
export const planInfoLoader = new Loader(ILoaderName.planInfo);
export const switchPlanLoader = new Loader(ILoaderName.switchPlan);
export const getCloudStorageInfoLoader = new Loader(ILoaderName.getCloudStorageInfo);
export const cloudStorageUpgradeLoader = new Loader(ILoaderName.cloudStorageUpgrade);
export const callRecTariffLoader = new Loader(ILoaderName.GetCallRecTariff);
/**
 * bpmRequestQueryOption takes its loader from the caller, so this slot is used only where it is
 * passed in.
 */
export const bpmRequestLoader = new Loader(ILoaderName.bpmRequest);
export const getPushSettingsLoader = new Loader(ILoaderName.getPushSettings);
export const setCallRecTariffLoader = new Loader(ILoaderName.SetCallRecTariff);
export const setCallRecModeLoader = new Loader(ILoaderName.SetCallRecMode);
export const tariffPlanLoader = new Loader(ILoaderName.GetCurrentTariffPlan);
export const productInfoLoader = new Loader(ILoaderName.ProductInfo);
/**
 * Requests given this loader share one slot, so its state can't tell which of them is running.
 */
export const optimisticLoader = new Loader(ILoaderName.NoLoader);
/**
 * accountQueryOptions sets this loader itself, so each request built from it reports here.
 */
export const accountLoader = new Loader(ILoaderName.getAccount);
/** The days of the month that begins on this one. */
export const getMonthCostsLoader = (period: string) => new Loader(ILoaderName.CostsDay, { onDate: period });
export const receiveSupportCategoriesLoader = new Loader(ILoaderName.receiveSupportCategories);
export const supportCreateCommentLoader = new Loader(ILoaderName.supportCreateCommentLoader);
export const supportViewRequestLoader = new Loader(ILoaderName.supportViewRequest);
export const createSupportRequestLoader = new Loader(ILoaderName.createSupportRequestLoader);
export const receiveSupportRequestsLoader = new Loader(ILoaderName.receiveSupportRequests);
/**
 * The pager has its own name beside the list, so the two can be in different states at the same
 * time.
 */
export const receiveSupportRequestsPagerLoader = new Loader(ILoaderName.receiveSupportRequestsPager);
export const receiveSupportRequestLoader = new Loader(ILoaderName.receiveSupportRequest);
/**
 * Spelt one letter shorter than the next constant and built from another member of ILoaderName.
 * Watch the same one that the request was given.
 */
export const registrationLegalEnityStart = new Loader(ILoaderName.registrationLegalEnityStart);
export const registrationLegalEntityStartLoader = new Loader(ILoaderName.registrationLegalEntityStart);
export const registrationIndividualStep1StartLoader = new Loader(
  ILoaderName.registrationIndividualStep1Start,
);
export const registrationIndividualStep2StartLoader = new Loader(
  ILoaderName.registrationIndividualStep2Start,
);
export const registerCustomerLoader = new Loader(ILoaderName.registerCustomer);
export const listAvailablePlansLoader = new Loader(ILoaderName.listAvailablePlans);
/**
 * The prefix keeps this search and the next two apart although they share a name: the keys end in
 * _didPrefix:8800, _didPrefix:495 and _didPrefix:812.
 */
export const getDidNumbersFree8800Loader = new Loader(ILoaderName.getDidNumbersFree, { didPrefix: '8800' });
export const getDidNumbersFree495Loader = new Loader(ILoaderName.getDidNumbersFree, { didPrefix: '495' });
export const getDidNumbersFree812Loader = new Loader(ILoaderName.getDidNumbersFree, { didPrefix: '812' });
/**
 * Without a prefix the key is the bare name, so this search leaves the three slots above alone.
 */
export const getDidNumbersFreeSearchLoader = new Loader(ILoaderName.getDidNumbersFree);
export const getRegionDictionaryLoader = new Loader(ILoaderName.getRegionDictionary);
export const addDidNumbersLoader = new Loader(ILoaderName.addDidNumbers);
export const selfPurchaseGetAgreementsLoader = new Loader(ILoaderName.selfPurchaseGetAgreements);
export const selfPurchaseSetAgreementsLoader = new Loader(ILoaderName.selfPurchaseSetAgreements);
export const selfPurchaseUpdateAddressDataLoader = new Loader(ILoaderName.selfPurchaseUpdateAddressData);
export const selfPurchaseUpdateBillingDataLoader = new Loader(ILoaderName.selfPurchaseUpdateBillingData);
export const selfPurchaseUpdatePassportDataLoader = new Loader(ILoaderName.selfPurchaseUpdatePassportData);
export const updateEmployeeLoader = new Loader(ILoaderName.UpdateEmployee);
export const deleteEmployeeLoader = new Loader(ILoaderName.DeleteEmployee);
export const employeesListLoader = new Loader(ILoaderName.EmployeesList);
export const membersListLoader = new Loader(ILoaderName.MembersList);
/** The lists of groups come and fail by themselves: beside each other, and beside what the forms read. */
export const pagedGroupsLoader = new Loader(ILoaderName.PagedGroups);
export const widgetGroupsLoader = new Loader(ILoaderName.WidgetGroups);
export const getSpeechToTextServiceLoader = new Loader(ILoaderName.getSpeechToTextService);
export const setSpeechToTextServiceLoader = new Loader(ILoaderName.setSpeechToTextService);
export const callRecordListLoader = new Loader(ILoaderName.callRecordList);
export const voiceMailListLoader = new Loader(ILoaderName.voiceMailList);
export const getCallbackServiceStatusLoader = new Loader(ILoaderName.getCallbackServiceStatus);
export const getSpeechToTextServiceStateLoader = new Loader(ILoaderName.getSpeechToTextServiceState);
export const switchBALoader = new Loader(ILoaderName.switchBusinessAnalytics);
/**
 * The report by members and the one without them are stored apart but run in this one slot.
 */
export const outgoingQualityCallsLoader = new Loader(ILoaderName.outgoingQualityCallsState);
export const missedCallsReasonsLoader = new Loader(ILoaderName.missedCallsReasonsState);
export const incomingMissedTimeLoader = new Loader(ILoaderName.incomingMissedTimeState);
export const callMonitoringLoader = new Loader(ILoaderName.callMonitoringState);
/**
 * First and later pages of the history share this slot, so its state alone doesn't tell which is
 * loading.
 */
export const missedCallsReasonsHistory = new Loader(ILoaderName.missedCallsReasonsHistoryState);
/**
 * The same report asked for with isWidget runs in widgetIncomingRecalls instead.
 */
export const incomingRecalls = new Loader(ILoaderName.incomingRecallsState);
/** The home screen's figures come and fail by themselves. */
export const widgetIncomingRecalls = new Loader(ILoaderName.widgetIncomingRecalls);
export const callHistory = new Loader(ILoaderName.History);
export const employee = new Loader(ILoaderName.Employee);
