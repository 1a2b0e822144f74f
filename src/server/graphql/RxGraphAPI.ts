/*
 * Sends GraphQL documents to the application server and turns what comes back into data or a
 * failure. sendRequest does the HTTP work; queryAnswer adds the alert about a broken server, query
 * also rejects answers that hold only errors, and queryCycle lets runReport poll for a report.
 * setStore and init must both run before the first request, since the token comes from the store
 * and the address from the environment. The two alert flags are shared by all requests.
 */
import type { AxiosInstance, AxiosResponse } from 'axios';
import dayjs from 'dayjs';
import type { Store } from 'redux';
import { catchError, defer, map, type Observable, throwError } from 'rxjs';
import { showAlert } from '@/platform/dialogs/dialogs';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { ConfigService } from '@/services/ConfigService';
import { Log } from '@/services/Log';
import { getAuthToken } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { ResponseMapper } from '../auth/ResponseMapper';
import { createHttpClient, PATIENT_LIMIT_MS, toArrive } from '../http/createHttpClient';
import { statusOf, toHttpFailure } from '../http/httpFailure';
import { isMutation, str, word } from '../operations/document';
import { costsQuery, cycle } from '../operations/queryBuilderIndex';
import type { AnswerData, CycleOptions } from '../requestOptions';
import { getFormData } from './multipart';
import { runReport } from './report';
import { isServerFailure, NOT_ENOUGH_RIGHTS, toRequestError, UNAUTHORISED } from './requestErrors';
import { withoutGaps } from './withoutGaps';

export interface GraphAnswer {
  data: AnswerData;
  errors?: { message?: string; path?: (string | number)[] }[];
}

/** The only client of the application server: one document out, its `data` back. */
class RxGraphAPIClient {
  private store?: Store<RootState>;
  private baseUrl?: string;
  private httpClient?: AxiosInstance;
  /** The server's failure has been told; one alert is enough until it works again. */
  private isError = false;
  private isAlertOpen = false;

  setStore = (store: Store<RootState>) => {
    this.store = store;
    this.isError = false;
    this.isAlertOpen = false;
  };

  init = () => {
    const url = ConfigService.getEnvConfig().GRAPHQL_VVPBX_URL;
    // The client is replaced only when the address changes, so init can be called repeatedly.
    if (url === this.baseUrl && this.httpClient) return;
    this.baseUrl = url;
    this.httpClient = createHttpClient(url);
  };

  changeUrlListener = () => this.init();

  /**
   * Reads the store at each access, so a renewed token is used from the next request on. Without a
   * token there is no Authorization header at all.
   */
  get authParams(): { headers: { Authorization?: string } } {
    const token = getAuthToken(this.state());
    return { headers: token ? { Authorization: `Bearer ${token}` } : {} };
  }

  getFormData = getFormData;

  /**
   * The refusal sits in the status of a single member of an otherwise successful answer, so each
   * member is looked at. One refused member fails the whole answer in sendRequest.
   */
  checkEnoughRights = (answer: { data?: { data?: AnswerData | null } }): boolean =>
    Object.values(answer.data?.data ?? {}).some((member) => member?.status === NOT_ENOUGH_RIGHTS);

  sendRequest = async (
    query: string,
    url?: string,
    variables?: string,
    files?: PickedFile[],
    timeout = files && PATIENT_LIMIT_MS,
  ): Promise<AxiosResponse<GraphAnswer>> => {
    if (!this.httpClient) throw new Error('The application server is asked before the environment is known');
    // An empty files array counts as well: it makes the request a form and gives it the patient
    // limit.
    const isForm = Boolean(variables || files);
    const body = isForm ? getFormData(query, variables, files) : { query };
    const settings = isMutation(query) && !isForm ? toArrive(this.httpClient, query) : {};
    const answer = await this.httpClient
      .post<GraphAnswer>(url ?? '', body, { ...this.authParams, ...settings, timeout })
      .catch((error) => {
        // Only failures of the request itself are converted here; the refusal for missing rights
        // is thrown later and keeps its bare shape.
        throw toHttpFailure(error);
      });
    Log.headers(answer.config.headers);
    if (this.checkEnoughRights(answer)) throw { status: NOT_ENOUGH_RIGHTS };
    return { ...answer, data: withoutGaps(answer.data) };
  };

  /**
   * Sends one document and gives the whole answer, partial failures included. Of what nobody waits for a broken server
   * isn't told.
   */
  queryAnswer = (
    query: string,
    variables?: string,
    files?: PickedFile[],
    isAwaited = true,
  ): Observable<GraphAnswer> =>
    defer(() => this.sendRequest(query, undefined, variables, files)).pipe(
      map((answer) => {
        // Any answer that gets this far arms the alert again, even one that query then rejects for
        // its errors.
        this.isError = false;
        return answer.data;
      }),
      catchError((failure) => {
        const error = toRequestError(failure);
        // An unawaited request still fails for its subscriber. It merely shows no alert and leaves
        // the flags alone, so the next awaited failure is told.
        if (isServerFailure(error) && isAwaited) this.tellServerFailure();
        return throwError(() => error);
      }),
    );

  /** The answer's `data`. An answer that holds nothing but errors is a failure. */
  query = (query: string, variables?: string, files?: PickedFile[]): Observable<AnswerData> =>
    this.queryAnswer(query, variables, files).pipe(
      map(({ data, errors }) => {
        // With errors present, { a: null, b: null } and {} are failures, while { a: null, b: {} }
        // passes and its errors are dropped. Without errors, even an answer full of nulls is
        // returned.
        const empty = !data || Object.values(data).every((member) => member === null);
        if (errors?.length && empty) throw texts.api.mainError;
        return data;
      }),
    );

  queryCycle = (options: CycleOptions): Observable<Record<string, unknown>> =>
    runReport(options, {
      // Goes around queryAnswer, so a failing poll neither shows the alert nor touches its flags.
      // defer sends a new request, with the token of that moment, for each subscription.
      send: (query, silenceLimit) =>
        defer(() => this.sendRequest(query, options.url, undefined, undefined, silenceLimit)).pipe(
          map((answer) => answer.data.data),
          catchError((failure) =>
            throwError(() => (statusOf(failure) === UNAUTHORISED ? UNAUTHORISED : failure)),
          ),
        ),
      state: this.state,
    });

  getWeekAccountCosts = () => this.accountCosts('weekAccountCosts', 7);
  getMonthAccountCosts = () => this.accountCosts('monthAccountCosts', 30);

  private accountCosts(stateKey: string, days: number) {
    const day = (date: dayjs.Dayjs) => str(date.format(DateUtil.BACK_FULL_DATE_FORMAT));
    // Taken once, so both ends count from the same moment even around midnight. With 7 days, 10
    // May gives 3 May as the start.
    const today = dayjs();
    return this.queryCycle({
      hashRequest: cycle('expensesReportRequest', {
        start_date: day(today.subtract(days, 'day')),
        end_date: day(today),
        period_group: word('DAY'),
      }),
      // The first answer carries only the hash, by which the finished report is then asked for.
      mapperRequest: (answer) => costsQuery({ hash: answer.expensesReportRequest.hash }),
      resultKey: 'expensesReportResult',
      stateKey,
    }).pipe(map((report) => ResponseMapper.getWeekAccountCosts(stateKey)(report as never)));
  }

  /** Whoever tries again by hand is told again that the server is down. */
  tellFailureAgain = () => {
    // Leaves isAlertOpen alone, so an alert still on the screen isn't doubled.
    this.isError = false;
  };

  /**
   * An arrow function, because queryCycle hands it to runReport as a bare value and it must keep
   * its this.
   */
  private state = (): RootState => {
    if (!this.store) throw new Error('The application server is asked before there is a store');
    return this.store.getState();
  };

  private tellServerFailure() {
    // Another request may have succeeded meanwhile: a second alert would only cover the first.
    if (this.isError || this.isAlertOpen) return;
    // Both flags are set before the alert is shown: if onClose ran at once, setting isAlertOpen
    // afterwards would leave it true and silence later alerts.
    this.isError = true;
    this.isAlertOpen = true;
    showAlert({
      title: texts.api.noAnswerTitle,
      buttons: [{ text: texts.global.ok }],
      // Closing doesn't arm the alert again; that takes a successful answer, tellFailureAgain or a
      // new store.
      onClose: () => {
        this.isAlertOpen = false;
      },
    });
  }
}

export const RxGraphAPI = new RxGraphAPIClient();
export default RxGraphAPI;
