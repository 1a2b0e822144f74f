/*
 * Wraps finished table rows in a complete HTML page with its styles. The rows are inserted exactly
 * as given, so callers must have escaped names beforehand, as createTable does through toText.
 */
import texts from '@/texts/catalogue';

/**
 * Each rule hangs on table_blur, the class of the table below, so the two names must change
 * together. The header is row 1 and counts as odd, so the tint falls on the second, fourth and
 * later even calls. The header cells need their relative position, because the absolutely placed
 * sheen of th::after is measured against them.
 */
const style = `
.table_blur { background: #f5ffff; border-collapse: collapse; text-align: left; }
.table_blur th {
  border-top: 1px solid #777777; border-bottom: 1px solid #777777;
  box-shadow: inset 0 1px 0 #999999, inset 0 -1px 0 #999999;
  background: linear-gradient(#9595b6, #5a567f); color: white; padding: 10px 15px; position: relative;
}
.table_blur th::after {
  content: ""; display: block; position: absolute; left: 0; top: 25%; height: 25%; width: 100%;
  background: linear-gradient(rgba(255, 255, 255, 0), rgba(255, 255, 255, .08));
}
.table_blur tr:nth-child(odd) { background: #ebf3f9; }
.table_blur th:first-child {
  border-left: 1px solid #777777; border-bottom: 1px solid #777777;
  box-shadow: inset 1px 1px 0 #999999, inset 0 -1px 0 #999999;
}
.table_blur th:last-child {
  border-right: 1px solid #777777; border-bottom: 1px solid #777777;
  box-shadow: inset -1px 1px 0 #999999, inset 0 -1px 0 #999999;
}
.table_blur td { border: 1px solid #e3eef7; padding: 10px 15px; position: relative; transition: all .5s ease; }
`;

/** The class of a cell that spreadsheets take as it is written. They read it before the table, as in their own pages. */
export const TEXT_CELL = 'text';

/** The page around the rows of a table. */
export const exportPage = (rows: string) => `<!doctype html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, user-scalable=no, initial-scale=1.0, maximum-scale=1.0, minimum-scale=1.0">
<meta http-equiv="X-UA-Compatible" content="ie=edge">
<title>${texts.historyExport.title}</title>
<style>.${TEXT_CELL} { mso-number-format: "\\@"; }</style>
</head>
<body>
<table class="table_blur">
${rows}
</table>
<style>${style}</style>
</body>
</html>`;
