using System.Runtime.CompilerServices;
using BenchmarkDotNet.Running;

// Journeys go back to the state in which their module finds the game: that has to be untouched.
RuntimeHelpers.RunModuleConstructor(typeof(Journey).Module.ModuleHandle);
if (args is [WaitFigures.Word])
    WaitFigures.Play();
else if (!args.Any(word => word.StartsWith('-')))
    FigureTable.Print(args);
else
    BenchmarkSwitcher.FromAssembly(typeof(FigureTable).Assembly).Run(args);
