/*
 * Hands the arguments to the commands and returns their exit code.
 */
using Grimhold.ConfigTool;

return await new Commands(Console.Out, Console.Error).Run(args);
