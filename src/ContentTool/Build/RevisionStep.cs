namespace ContentTool.Build;

/// <summary>Writes the file by which a running client notices changed tables and texts.</summary>
public sealed class RevisionStep : IContentStep
{
    public string Name => "revision";
    public IReadOnlyList<string> Inputs => ["tables", "texts"];
    public IReadOnlyList<string> Outputs => ["XlsDatRevisionInfo.txt"];

    public void Run(StepContext context) => File.WriteAllText(context.OutputPath(Outputs[0]), context.InputHash + "\n");
}
