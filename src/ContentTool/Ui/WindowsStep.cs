/*
 * Copies the window files to the output, then loads each template that is not shared, and opens
 * the windows in a trial if their texts are built. The template folder, program files and fault
 * event are shared state of the engine, so the run sets them up before loading and clears the
 * templates at the end.
 */
using ContentTool.Build;
using ContentTool.Texts;
using Engine;

namespace ContentTool.Ui;

/// <summary>Loads and opens every window as the game does, reports faults, and copies the window files to the output folder.</summary>
public sealed class WindowsStep : IContentStep
{
    public string Name => "windows";
    public IReadOnlyList<string> Inputs => ["ui", "texts", "sprites", "pictures/program"];
    public IReadOnlyList<Type> Code => [typeof(GameWindows)];
    public IReadOnlyList<string> Outputs => ["ui"];

    public void Run(StepContext context)
    {
        var source = Path.Combine(context.Content, "ui");
        var target = Path.Combine(context.Output, "ui");
        // Starts from an empty folder, so that windows deleted from the content do not linger in
        // the output.
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);
        Directory.CreateDirectory(target);
        if (!Directory.Exists(source))
            return;
        var files = Directory.GetFiles(source, "*.xml", SearchOption.AllDirectories).Select(f => Path.GetRelativePath(source, f).Replace('\\', '/'))
            .Order(StringComparer.Ordinal).ToList();
        GameWindows.Load();
        Templates.Folder = source;
        ProgramFiles.Folder = Path.Combine(context.Output, TextStep.ProgramFolder);
        if (Directory.Exists(Path.Combine(context.Output, "sprites")))
            Engine.Sprites.Load(Path.Combine(context.Output, "sprites"));
        foreach (var file in files)
            File.Copy(Path.Combine(source, file), context.OutputPath("ui/" + file));
        var windows = files.Where(file => !Templates.IsShared(file)).Select(file => file[..^".xml".Length]).ToList();
        // Must follow the setting of Templates.Folder, where IsPossible looks for a file.
        var isTried = WindowTrial.IsPossible(context);
        if (isTried)
            WindowTrial.Begin(context);
        Templates.FaultFound += Report;
        windows.ForEach(path => Templates.Find(path));
        // Loading comes first for all windows; a single error in the context, even an earlier one,
        // prevents the trial.
        if (isTried && context.ErrorCount == 0)
            windows.Where(path => path != "GELM/GELM").ToList().ForEach(path => WindowTrial.Run(context, path));
        // The event would otherwise keep this handler and report later faults to an old context.
        Templates.FaultFound -= Report;
        WindowTrial.End();
        Templates.Clear();

        void Report(string file, int line, string text) => context.Error("ui/" + file, line, text);
    }
}
