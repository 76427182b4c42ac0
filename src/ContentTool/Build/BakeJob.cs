namespace ContentTool.Build;

/// <summary>
/// A file to bake: its path, the texts that it is made of, and the function that makes it. Its bytes are not used if a fault was reported.
/// </summary>
public sealed record BakeJob(string Output, IReadOnlyCollection<string> Inputs, Func<Action<TextFault>, byte[]> Bake);
