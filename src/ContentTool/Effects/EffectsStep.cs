using ContentTool.Build;
using ContentTool.Models;
using ContentTool.Texts;
using Engine;

namespace ContentTool.Effects;

/// <summary>Builds every visual effect from its text file, and writes its objects together with their meshes.</summary>
public sealed class EffectsStep : IContentStep
{
    const string Source = "effects", Ending = ".object", Meshes = "effect/mesh/", Floor = "floor";

    /// <summary>Folder of the cutscenes. They are built like effects, but the game loads them from a path of their own.</summary>
    const string Films = "movie/";

    static readonly string Folder = $"{StepContext.Assets}/effect";

    public string Name => Source;
    public IReadOnlyList<string> Inputs => [Source, "models/effect", "pictures/program", "sprites"];
    public IReadOnlyList<string> Outputs => [];

    public void Run(StepContext context)
    {
        var paths = context.Paths(Source, ".xml").Where(path => !Templates.IsShared(path + ".xml")).ToArray();
        var meshes = new Dictionary<string, Mesh?>();
        Templates.AddComponents(typeof(DataAbstract).Assembly);
        ProgramFiles.Folder = Path.Combine(context.Output, TextStep.ProgramFolder);
        Materials.Clear();
        if (Directory.Exists(Path.Combine(context.Output, "sprites")))
            Engine.Sprites.Load(Path.Combine(context.Output, "sprites"));
        Templates.Folder = Path.Combine(context.Content, Source);
        Templates.MeshOf = name => name == Floor ? Shapes.Floor : meshes.TryGetValue(name, out var known) ? known : meshes[name] = Bake(context, name);
        Templates.FaultFound += Report;
        foreach (var path in paths)
            Write(context, path);
        Templates.FaultFound -= Report;
        Templates.MeshOf = null;
        Templates.Clear();
        RemoveOthers(context, paths);

        void Report(string file, int line, string text) => context.Error($"{Source}/{file}", line, text);
    }

    static string FileOf(string path) => $"{(path.StartsWith(Films, StringComparison.Ordinal) ? StepContext.Assets : Folder)}/{path}{Ending}";

    // Does not rewrite an unchanged effect, so that its file time stays the same and its bundle is not packed again.
    static void Write(StepContext context, string path)
    {
        if (Templates.Find(path) is not { } effect)
            return;
        // Saves the effect as inactive, so that it starts only when the game shows it.
        effect.Active = false;
        var file = context.OutputPath(FileOf(path));
        try
        {
            var bytes = StoredObject.Write(effect);
            if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
                File.WriteAllBytes(file, bytes);
        }
        catch (InvalidDataException e)
        {
            context.Error($"{Source}/{path}.xml", 0, e.Message);
        }
    }

    static Mesh? Bake(StepContext context, string name)
    {
        var path = Meshes + name;
        if (!File.Exists(Path.Combine(context.Content, ModelReader.FileOf(path))))
            return null;
        // Ignores faults in the text of the mesh, because the build step for models reports them.
        return ModelBaker.Bake(ModelReader.Read(context.Content, path, _ => { }), []).Meshes is [var mesh, ..] ? mesh : null;
    }

    static void RemoveOthers(StepContext context, string[] paths)
    {
        var wanted = paths.Select(path => Path.GetFullPath(context.OutputPath(FileOf(path)))).ToHashSet();
        foreach (var file in Directory.GetFiles(context.OutputPath($"{Folder}/")[..^1], "*" + Ending, SearchOption.AllDirectories))
        {
            if (!wanted.Contains(Path.GetFullPath(file)))
                File.Delete(file);
        }
    }
}
