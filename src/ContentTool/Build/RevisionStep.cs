namespace ContentTool.Build;

/// <summary>Writes the file that tells a running client that tables or texts have changed.</summary>
public sealed class RevisionStep : IContentStep
{
    public string Name => "revision";
    public IReadOnlyList<string> Inputs => ["tables", "texts"];
    public IReadOnlyList<string> Outputs => ["XlsDatRevisionInfo.txt"];

    public void Run(StepContext context) => File.WriteAllText(context.OutputPath(Outputs[0]), context.InputHash + "\n");
}
