using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>Bakes maps, one file for each path by which the game asks.</summary>
public sealed class MapsStep : IContentStep
{
    /// <summary>Texts below this folder only serve others.</summary>
    const string Shared = "parts/";

    public string Name => "maps";
    public IReadOnlyList<string> Inputs => ["maps"];
    public IReadOnlyList<string> Outputs => [ModelsStep.Folder];

    public void Run(StepContext context)
    {
        var paths = ModelsStep.Paths(context.Content, "maps", MapReader.Ending);
        var jobs = paths.Where(path => !path.StartsWith(Shared, StringComparison.Ordinal)).Select(path => new BakeJob(
            $"{ModelsStep.Folder}/{path}{MapReader.Ending}",
            [MapReader.FileOf(path), .. paths.Where(p => p.StartsWith(Shared, StringComparison.Ordinal)).Select(MapReader.FileOf)],
            report =>
            {
                using var bytes = new MemoryStream();
                using (var writer = new BinaryWriter(bytes))
                    MapReader.Build(context.Content, path, report)?.Write(writer);
                return bytes.ToArray();
            }));
        new BakeCache(context, "maps").Bake([.. jobs]);
    }
}
