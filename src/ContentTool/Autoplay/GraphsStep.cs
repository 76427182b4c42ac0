using ContentTool.Build;
using ContentTool.Texts;
using Morvik.AutoGuide;
using static Morvik.AutoGuide.AutoGuideNodePresets;

namespace ContentTool.Autoplay;

/// <summary>Checks the graphs of auto-play by building each of them, and writes them in the game's format.</summary>
public sealed class GraphsStep : IContentStep
{
    const string Source = "autoplay";

    public string Name => Source;
    public IReadOnlyList<string> Inputs => [Source];
    public IReadOnlyList<string> Outputs => [.. Enum.GetNames<PresetType>().Append(KeyName).Select(FileOf)];

    public void Run(StepContext context)
    {
        var key = File.ReadAllText(Path.Combine(context.Content, Source, "key.txt")).Trim();
        EncryptUtil.SetKey(key);
        Write(context, KeyName, key);
        // Sets dummy values for the check, because the values that a graph reads from the game are only known while the game runs.
        foreach (var parameter in Enum.GetValues<ParameterType>())
            GlobalParameter.Set(parameter, 0);
        foreach (var preset in Enum.GetNames<PresetType>())
        {
            if (new GraphCompiler(context, $"{Source}/{preset}.json").Compile() is { } graph)
                Write(context, preset, ActionNodeConverter.Encrypt(graph));
        }
    }

    static string FileOf(string name) => $"{TextStep.ProgramFolder}/{Folder}{name}.bytes";

    static void Write(StepContext context, string name, string text) => File.WriteAllText(context.OutputPath(FileOf(name)), text);
}
