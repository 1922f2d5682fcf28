const { DefaultReporter } = require('@jest/reporters');

/** Tells only of files in which something failed. In a terminal it also shows what runs now. */
module.exports = class extends DefaultReporter {
  // The count grows by whole files: Jest would count each test twice, alone and with its file.
  onTestCaseResult() {}

  printTestFileHeader(file, config, result) {
    if (result.numFailingTests > 0 || result.testExecError) super.printTestFileHeader(file, config, result);
  }
};
