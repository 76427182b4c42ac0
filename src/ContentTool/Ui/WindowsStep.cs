using ContentTool.Build;
using ContentTool.Texts;
using Engine;

namespace ContentTool.Ui;

/// <summary>Reads every window as the game does, reports what is wrong with it, and puts the files beside the other content.</summary>
public sealed class WindowsStep : IContentStep
{
    public string Name => "windows";
    public IReadOnlyList<string> Inputs => ["ui", "sprites", "pictures/program"];
    public IReadOnlyList<string> Outputs => ["ui"];

    public void Run(StepContext context)
    {
        var (source, target) = (Path.Combine(context.Content, "ui"), Path.Combine(context.Output, "ui"));
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        Directory.CreateDirectory(target);
        if (!Directory.Exists(source))
            return;
        var files = Directory.GetFiles(source, "*.xml", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(source, f).Replace('\\', '/')).Order(StringComparer.Ordinal);
        Templates.AddComponents(typeof(DataAbstract).Assembly);
        Templates.Folder = source;
        ProgramFiles.Folder = Path.Combine(context.Output, TextStep.ProgramFolder);
        if (Directory.Exists(Path.Combine(context.Output, "sprites")))
            Engine.Sprites.Load(Path.Combine(context.Output, "sprites"));
        Templates.FaultFound += Report;
        foreach (var file in files)
        {
            File.Copy(Path.Combine(source, file), context.OutputPath("ui/" + file));
            if (!Templates.IsShared(file))
                Templates.Find(file[..^".xml".Length]);
        }
        Templates.FaultFound -= Report;
        Templates.Clear();

        void Report(string file, int line, string text) => context.Error("ui/" + file, line, text);
    }
}
