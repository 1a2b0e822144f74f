import { rootFieldOf } from '../operations/document';
import type { AnswerData, QueryOptions } from '../requestOptions';
import { checkGraphApiErrorByResultKey } from './resultCheck';

interface Question {
  /** How many wait for an answer to it. */
  asked: number;
  /** The newest of them that has one. */
  answered: number;
}

const questions = new Map<string, Question>();
let last = 0;

/**
 * Follows a reading while it runs. When the very same was asked later for the same place, and answered sooner, its
 * own answer is out of date: it ends the loader, but must not take the newer one's place.
 */
export function follow(record: QueryOptions) {
  const key = `${record.place}\n${record.query}`;
  const question = questions.get(key) ?? { asked: 0, answered: 0 };
  questions.set(key, question);
  question.asked++;
  const order = ++last;

  return {
    judge: (data?: AnswerData | null): QueryOptions => {
      if (question.answered > order) {
        return { query: record.query, loader: record.loader, dataMapperModel: () => ({}) };
      }
      if (data?.[rootFieldOf(record.query)] && !checkGraphApiErrorByResultKey(data, record)) {
        question.answered = order;
      }
      return record;
    },
    end: () => {
      question.asked--;
      if (question.asked === 0) questions.delete(key);
    },
  };
}
