using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using ContentTool.Build;
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>Models that stand on maps. They stay in memory for the whole build, because most are used on several maps.</summary>
public sealed class SceneryModels(string content)
{
    /// <summary>Folder of the models that only maps use.</summary>
    const string Folder = "parts/scenery/";

    /// <param name="Faults">Faults in the model's text, which each map reports.</param>
    public sealed record Known(Mesh Mesh, Scenery Scenery, bool Sways, float Reach, IReadOnlyList<TextFault> Faults);

    readonly ConcurrentDictionary<string, Once<Known>> _known = [];
    readonly ConcurrentDictionary<string, Once<Mesh[]>> _drawn = [];
    readonly ConditionalWeakTable<Mesh, Once<Mesh>> _extended = [], _backdrops = [];

    public string Content => content;

    /// <summary>Returns the paths of all model files that only maps use.</summary>
    public static IEnumerable<string> Files(StepContext context) =>
        context.Paths("models", ModelReader.Ending).Where(path => path.StartsWith(Folder, StringComparison.Ordinal)).Select(ModelReader.FileOf);

    public static string FileOf(string name) => ModelReader.FileOf(Folder + name);

    /// <summary>Returns the model with a name; null if there is no text file for it.</summary>
    public Known? Find(string name) =>
        File.Exists(Path.Combine(content, FileOf(name))) ? _known.GetOrAdd(name, _ => new(() => Draw(name))).Value : null;

    /// <summary>Returns meshes that are drawn by code instead of a text file. Maps that use the same name share the meshes.</summary>
    public Mesh[] Find(string name, Func<Mesh[]> draw) => _drawn.GetOrAdd(name, _ => new(() =>
    {
        var meshes = draw();
        Array.ForEach(meshes, Strings.Mark);
        return meshes;
    })).Value;

    /// <summary>Adds simplified versions (levels of detail) to a mesh, which are drawn at greater distances.</summary>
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
