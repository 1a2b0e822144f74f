// The phones' own engine has all that the application uses.
export {};
