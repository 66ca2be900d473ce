// The entry. Grows with the shell.
export {};
