using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using ContentTool.Build;
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>The models that stand on maps. Most stand on several of them, and are kept for all that are built together.</summary>
public sealed class SceneryModels(string content)
{
    /// <summary>Where the models lie that only maps use.</summary>
    const string Folder = "parts/scenery/";

    /// <param name="Faults">What is wrong with its text, for each map to report.</param>
    public sealed record Known(Mesh Mesh, Scenery Scenery, bool Sways, float Reach, IReadOnlyList<TextFault> Faults);

    readonly ConcurrentDictionary<string, Once<Known>> _known = [];
    readonly ConcurrentDictionary<string, Once<Mesh[]>> _drawn = [];
    readonly ConditionalWeakTable<Mesh, Once<Mesh>> _extended = [], _backdrops = [];

    public string Content => content;

    /// <summary>The files of all of them.</summary>
    public static IEnumerable<string> Files(StepContext context) =>
        context.Paths("models", ModelReader.Ending).Where(path => path.StartsWith(Folder, StringComparison.Ordinal)).Select(ModelReader.FileOf);

    public static string FileOf(string name) => ModelReader.FileOf(Folder + name);

    /// <summary>The model of a name, or none when there is no such text.</summary>
    public Known? Find(string name) =>
        File.Exists(Path.Combine(content, FileOf(name))) ? _known.GetOrAdd(name, _ => new(() => Draw(name))).Value : null;

    /// <summary>The meshes of something that has no text but is drawn here. All maps that name it alike get the same.</summary>
    public Mesh[] Find(string name, Func<Mesh[]> draw) => _drawn.GetOrAdd(name, _ => new(() =>
    {
        var meshes = draw();
        Array.ForEach(meshes, Strings.Mark);
        return meshes;
    })).Value;

    /// <summary>A thing of a map with its degrees of detail for greater distances.</summary>
    public Mesh Extend(Mesh mesh, bool isBackdrop) =>
        (isBackdrop ? _backdrops : _extended).GetValue(mesh, given => new(() => Afar.Extend(given, isBackdrop))).Value;

    Known Draw(string name)
    {
        var faults = new List<TextFault>();
        var plan = ModelReader.Read(content, Folder + name, faults.Add);
        var levels = ModelBaker.Draw(plan);
        var corners = levels[0].Sketch.Vertices;
        var mesh = Sketch.ToMesh(name, null, [.. levels]);
        Strings.Mark(mesh);
        return new(mesh, plan.Scenery, corners.Exists(v => v.Shine > 0), corners.Max(v => v.Position.Length()), faults);
    }
}
