using BenchmarkDotNet.Running;

if (args.Length == 0)
    FigureTable.Print();
else
    BenchmarkSwitcher.FromAssembly(typeof(FigureTable).Assembly).Run(args);
