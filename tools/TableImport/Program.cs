/*
 * Hands the arguments and the environment lookup to the import command, whose result becomes the
 * exit code.
 */
using Slipline.TableImport;

return await ImportCommand.RunAsync(args, Environment.GetEnvironmentVariable);
