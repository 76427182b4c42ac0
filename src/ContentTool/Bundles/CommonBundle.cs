using System.Collections.Concurrent;
using System.IO.Compression;
using Engine;

namespace ContentTool.Bundles;

/// <summary>Bundle of the assets that several maps share, such as meshes.</summary>
static class CommonBundle
{
    /// <summary>
    /// Returns the names of all assets that several maps share. If they have changed, writes the common bundle again and deletes the
    /// bundles of the maps, so that these are packed again without the shared assets.
    /// </summary>
    public static IReadOnlySet<string> Update(string common, IReadOnlyDictionary<string, string> bundlesOfMaps)
    {
        var found = new ConcurrentDictionary<string, string>();
        var shared = new ConcurrentDictionary<string, string>();
        Parallel.ForEach(bundlesOfMaps.Keys, map =>
        {
            foreach (var name in SharedPieces.Find(File.ReadAllBytes(map)).Select(piece => piece.Name).Distinct())
            {
                var first = found.GetOrAdd(name, map);
                if (first != map)
                    shared[name] = first;
            }
        });
        var names = shared.Keys.ToHashSet();
        if (File.Exists(common) && names.SetEquals(NamesIn(common)))
            return names;

        File.Delete(common);
        foreach (var bundle in bundlesOfMaps.Values)
            File.Delete(bundle);
        var pieces = new SortedDictionary<string, byte[]>(StringComparer.Ordinal);
        foreach (var map in shared.Values.Distinct())
        {
            var bytes = File.ReadAllBytes(map);
            foreach (var (name, place) in SharedPieces.Find(bytes).Where(piece => shared.GetValueOrDefault(piece.Name) == map))
                pieces[name] = bytes[place];
        }
        File.WriteAllBytes(common + ".new", AssetBundle.Write([.. pieces.Select(piece => (piece.Key, piece.Value))]));
        File.Move(common + ".new", common);
        return names;
    }

    static string[] NamesIn(string bundle)
    {
        using var archive = ZipFile.OpenRead(bundle);
        return [.. archive.Entries.Select(entry => entry.Name)];
    }
}
