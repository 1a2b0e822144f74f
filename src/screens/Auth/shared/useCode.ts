import { useState } from 'react';

interface Options {
  errorText?: string;
  onEdit: () => void;
  onSubmit: (code: string) => void;
}

/** The code being typed. A refusal that comes late isn't told of what the user has corrected since. */
export function useCode({ errorText, onEdit, onSubmit }: Options) {
  const [code, setCode] = useState('');
  const [sent, setSent] = useState('');
  return {
    code,
    refusal: code === sent ? errorText : undefined,
    edit: (typed: string) => {
      onEdit();
      setCode(typed);
    },
    send: () => {
      setSent(code);
      onSubmit(code);
    },
  };
}
