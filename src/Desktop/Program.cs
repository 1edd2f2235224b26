/*
 * Hands the arguments to CommandLine.Run, whose result becomes the exit code.
 */
using GaleFront.Desktop;

return CommandLine.Run(args);
