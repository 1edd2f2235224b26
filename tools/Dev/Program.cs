/*
 * Makes a command of each catalogued tool and returns the exit code.
 */
using GaleFront.Dev;

RootCommand root = new("Tools for working on Gale Front. Each exits with 1 when anything threw or logged an error.");
foreach (var tool in Catalogue.Of<ITool>())
{
    root.Add(tool.Describe());
}

return root.Parse(args).Invoke();
