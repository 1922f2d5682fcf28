/** The part of the library that writes common formats. */
declare module 'xlsx/dist/xlsx.mini.min.js' {
  export * from 'xlsx';
}
