using System.Runtime.CompilerServices;
using BenchmarkDotNet.Running;

// Loads the module of the game tests before anything else changes the game's state, because those tests reset the game to the state at that
// moment.
RuntimeHelpers.RunModuleConstructor(typeof(Journey).Module.ModuleHandle);
if (args is [WaitFigures.Word])
    WaitFigures.Play();
else if (!args.Any(word => word.StartsWith('-')))
    FigureTable.Print(args);
else
    BenchmarkSwitcher.FromAssembly(typeof(FigureTable).Assembly).Run(args);
