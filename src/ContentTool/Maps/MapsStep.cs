/*
 * Makes one job for each map outside the shared folder and gives them all to the BakeCache. A job
 * builds its map, adds levels of detail to some of the meshes and writes the scene to bytes. All
 * jobs use the same SceneryModels, so models are drawn once for all maps.
 */
using ContentTool.Build;
using Engine;

namespace ContentTool.Maps;

/// <summary>Bakes maps, one file for each path that the game loads.</summary>
public sealed class MapsStep : IContentStep
{
    /// <summary>Folder of texts that are not maps themselves, but are used by maps.</summary>
    const string Shared = "parts/";

    public string Name => "maps";
    public IReadOnlyList<string> Inputs => ["maps", "models/parts"];
    public IReadOnlyList<string> Outputs => [StepContext.Assets];

    public void Run(StepContext context)
    {
        var paths = context.Paths("maps", MapReader.Ending);
        var models = new SceneryModels(context.Content);
        var modelFiles = SceneryModels.Files(context).ToArray();
        // Every job lists all shared texts and scenery models as inputs, whether its map uses them
        // or not.
        var jobs = paths.Where(path => !path.StartsWith(Shared, StringComparison.Ordinal)).Select(path => new BakeJob(
            $"{StepContext.Assets}/{path}{MapReader.Ending}",
            [MapReader.FileOf(path), .. paths.Where(p => p.StartsWith(Shared, StringComparison.Ordinal)).Select(MapReader.FileOf), .. modelFiles],
            report =>
            {
                if (MapReader.Build(models, path, report) is not { } map)
                    return [];
                foreach (var mesh in map.Things.Select(thing => thing.Mesh).Distinct())
                    Strings.Mark(map.Meshes[mesh]);
                // Extends each mesh once, although many things may share it. Backdrops sort last,
                // so a mesh that is also used nearer is extended as a normal one.
                foreach (var thing in map.Things.Where(thing => thing.Shader is "Solid" or "Cloth" or "Backdrop").OrderBy(thing => thing.Shader == "Backdrop").DistinctBy(thing => thing.Mesh))
                    map.Meshes[thing.Mesh] = models.Extend(map.Meshes[thing.Mesh], thing.Shader == "Backdrop");
                using var bytes = new MemoryStream();
                // The writer has to be closed before the bytes are taken, so that nothing stays in
                // its buffer. ToArray still works on a closed MemoryStream.
                using (var writer = new BinaryWriter(bytes))
                    map.Write(writer);
                return bytes.ToArray();
            }));
        new BakeCache(context, "maps").Bake([.. jobs]);
    }
}
