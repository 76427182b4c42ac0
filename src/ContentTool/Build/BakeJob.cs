namespace ContentTool.Build;

/// <summary>
/// A file to bake: its path, the texts from which it is made, and the function that returns its bytes. The bytes are discarded if a fault
/// was reported.
/// </summary>
public sealed record BakeJob(string Output, IReadOnlyCollection<string> Inputs, Func<Action<TextFault>, byte[]> Bake);
