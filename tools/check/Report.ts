/** What a check found: faults, and the files that the game will ask for. */
export class Report {
  readonly faults: string[] = [];
  /** Every needed file with the first place that names it. */
  readonly files = new Map<string, string>();

  fault(table: string, row: string | number, column: string, text: string): void {
    this.faults.push(`${place(table, row, column)}: ${text}`);
  }

  /** A shorter `fault` for rules about a single table. */
  in(table: string): (row: string | number, column: string, text: string) => void {
    return (row, column, text) => this.fault(table, row, column, text);
  }

  needs(file: string, table: string, row: string | number, column: string): void {
    if (!this.files.has(file)) this.files.set(file, place(table, row, column));
  }
}

function place(table: string, row: string | number, column: string): string {
  return [table, row, column].filter(part => part !== '').join(' ');
}
