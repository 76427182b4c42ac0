using System.Runtime.CompilerServices;
using BenchmarkDotNet.Running;

// Journeys reset the game to the state that it has when their module is loaded, so it is loaded before anything else changes that state.
RuntimeHelpers.RunModuleConstructor(typeof(Journey).Module.ModuleHandle);
if (args is [WaitFigures.Word])
    WaitFigures.Play();
else if (!args.Any(word => word.StartsWith('-')))
    FigureTable.Print(args);
else
    BenchmarkSwitcher.FromAssembly(typeof(FigureTable).Assembly).Run(args);
