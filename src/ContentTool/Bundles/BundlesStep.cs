/*
 * Turns the baked files below the output folder, and the atlases of the content folder, into one
 * bundle each, and writes a zipped list of them. A run gathers and checks the sources, drops
 * bundles of another packing version, lets CommonBundle settle which pieces the maps share, packs
 * what is outdated and deletes bundles without a source. The file times of the bundles carry the
 * state between runs, so the steps that bake the files must run first.
 */
using System.Text;
using ContentTool.Build;
using ContentTool.Maps;
using Engine;

namespace ContentTool.Bundles;

/// <summary>
/// Packs baked files into bundles, one for each path that the game loads, and lists the bundles with version and checksum.
/// </summary>
public sealed class BundlesStep : IContentStep
{
    const string List = "RevisionInfo";
    const string Common = "commonassetbundle";
    const string Atlases = "atlases";

    /// <summary>Version of the bundle format. Raise it when the format changes, so that all bundles are packed again.</summary>
    const string Packing = "1";

    static readonly string Folder = GameConstants.ResourceDirPath;

    public string Name => "bundles";
    /// <summary>
    /// Names the content from which the baked files are made, because the build hashes inputs below
    /// the content folder only.
    /// </summary>
    public IReadOnlyList<string> Inputs => ["models", "motions", "effects", "maps", "sounds", "pictures/program", "pictures/talks", Atlases];
    public IReadOnlyList<string> Outputs => [$"{Folder}{List}.zip"];

    public void Run(StepContext context)
    {
        var bundles = Sources(context).OrderBy(source => source.Path, StringComparer.Ordinal).ToArray();
        // Paths lose their root folder and extension, so two files that differ only in these would
        // overwrite each other's bundle.
        foreach (var twice in bundles.GroupBy(bundle => bundle.Path).Where(group => group.Count() > 1))
            context.Error(twice.Key, 0, $"Two files want to be the bundle '{twice.Key}': {string.Join(", ", twice.Select(bundle => bundle.File))}.");
        if (context.ErrorCount > 0)
            return;

        // Also creates the bundle folder, without which the search for old bundles in RemoveOthers
        // would throw.
        var common = context.OutputPath(PathOf(Common));
        ForgetOtherPacking(context);
        var maps = bundles.Where(bundle => IsMap(bundle.File)).ToDictionary(bundle => bundle.File, bundle => context.OutputPath(PathOf(bundle.Path)));
        // Must come before packing: if the shared pieces change, this deletes the map bundles, and
        // Pack then finds them missing and writes them again.
        var shared = CommonBundle.Update(common, maps);
        var lines = new string[bundles.Length];
        // Each pass writes only its own element, so the list keeps the sorted order whichever
        // bundle is finished first.
        Parallel.For(0, bundles.Length, i => lines[i] = Pack(context, bundles[i].Path, bundles[i].File, shared));

        RemoveOthers(context, [Common, .. bundles.Select(bundle => bundle.Path)]);
        var list = new StringBuilder("path,version,bytes,checksum\n").AppendJoin('\n', [Line(Common, File.ReadAllBytes(common)), .. lines]).Append('\n');
        context.WriteArchive(Outputs[0], [($"{List}.csv", Encoding.UTF8.GetBytes(list.ToString()))]);
    }

    static IEnumerable<(string Path, string File)> Sources(StepContext context)
    {
        foreach (var root in (string[])[Path.Combine(context.Output, StepContext.Assets), Path.Combine(context.Content, Atlases)])
        {
            if (!Directory.Exists(root))
                continue;
            // For example, assets/effect/fire.object gets the path effect/fire.
            foreach (var file in Directory.GetFiles(root, "*", SearchOption.AllDirectories))
                yield return (Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/'), file);
        }
    }

    static bool IsMap(string file) => Path.GetExtension(file) == MapReader.Ending;

    static void ForgetOtherPacking(StepContext context)
    {
        var stamp = context.OutputPath(Path.Combine(".built", "packing"));
        if (File.Exists(stamp) && File.ReadAllText(stamp) == Packing)
            return;
        // An empty list of wanted paths deletes every bundle. The stamp is written only
        // afterwards, so an interrupted deletion is repeated in the next run.
        RemoveOthers(context, []);
        File.WriteAllText(stamp, Packing);
    }

    // A bundle gets the file time of its source, so that only changed files are packed again.
    static string Pack(StepContext context, string path, string file, IReadOnlySet<string> shared)
    {
        var bundle = context.OutputPath(PathOf(path));
        var changed = File.GetLastWriteTimeUtc(file);
        if (!File.Exists(bundle) || File.GetLastWriteTimeUtc(bundle) != changed)
        {
            var name = Path.GetFileName(file);
            var bytes = path == TitleControl.MapPath ? Backdrop.Reduce(File.ReadAllBytes(file)) : File.ReadAllBytes(file);
            File.WriteAllBytes(bundle, AssetBundle.Write(IsMap(file) ? SharedPieces.LeaveOut(shared, name, bytes) : [(name, bytes)]));
            // Set last, so that a bundle whose writing was interrupted does not pass for a current
            // one.
            File.SetLastWriteTimeUtc(bundle, changed);
        }
        return Line(path, File.ReadAllBytes(bundle));
    }

    // The checksum is also the version, so that players download only bundles that have changed.
    static string Line(string path, byte[] bundle)
    {
        var sum = BundleCache.Sum(bundle);
        return $"{path}{AssetBundleManager.FileExtension},{sum},{bundle.Length},{sum}";
    }

    static void RemoveOthers(StepContext context, IEnumerable<string> paths)
    {
        // Full paths give both sides the same form, because the strings are compared exactly.
        var wanted = paths.Select(path => Path.GetFullPath(context.OutputPath(PathOf(path)))).ToHashSet();
        foreach (var file in Directory.GetFiles(Path.Combine(context.Output, Folder), "*" + AssetBundleManager.FileExtension, SearchOption.AllDirectories))
        {
            if (!wanted.Contains(Path.GetFullPath(file)))
                File.Delete(file);
        }
    }

    static string PathOf(string path) => Folder + path + AssetBundleManager.FileExtension;
}
