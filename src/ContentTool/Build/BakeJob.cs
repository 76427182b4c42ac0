namespace ContentTool.Build;

/// <summary>One result: where it goes, what it is made of, and how. The bytes do not matter once a fault was reported.</summary>
public sealed record BakeJob(string Output, IReadOnlyCollection<string> Inputs, Func<Action<TextFault>, byte[]> Bake);
