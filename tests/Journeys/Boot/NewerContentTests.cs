/*
 * Changes the served content on disk while the game runs and checks that the client picks it up,
 * once by travelling to a changed map and once by entering again after a server restart. ChangeMap
 * edits two bundles and their revision list through Edit, which opens an archive, and Rewrite,
 * which replaces the text of one entry.
 */
using System.IO.Compression;

/// <summary>The content is built anew while somebody plays.</summary>
public sealed class NewerContentTests() : FieldJourney(hasOwnContent: true)
{
    const int Meadow = 10101;

    string Bundles => Path.Combine(Served, "win1");

    [Fact]
    public void MapChangedOnServerLoadsWithoutRestart()
    {
        EnterField();
        ChangeMap(GlobalResources.instance.fieldData.Find(Meadow)!.landscape);
        Travel.Send(OnServer!, Places.At(Server, Meadow, 0));
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the changed map");
    }

    [Fact]
    public void ChangedTablesAreLoadedAfterServerRestart()
    {
        File.WriteAllText(Path.Combine(Served, TableArchive.Revision), "newer");
        EnterField();
        Assert.NotEqual("newer", GlobalResources.XlsDatDateInfo);
        BeginServerAnew();
        Until(() => GlobalResources.XlsDatDateInfo == "newer" && IsOut, "the newer tables");
        EnterField();
    }

    // Gives another name to a piece that the map shares with others, so that both its own bundle and the common one are new.
    void ChangeMap(string map)
    {
        var (bundle, common) = (map + AssetBundleManager.FileExtension, "commonassetbundle" + AssetBundleManager.FileExtension);
        var piece = "";
        Edit(bundle, archive => Rewrite(archive.Entries.Single(entry => entry.Name.EndsWith(".pieces", StringComparison.Ordinal)), list =>
        {
            // Splitting "a b\nc d" at spaces and newlines gives "b" at index 1. The name is kept
            // for the edit of the common bundle, so this edit has to come first.
            piece = list.Split(' ', '\n')[1];
            return list.Replace(piece, "new.piece");
        }));
        Edit(common, archive =>
        {
            using var old = archive.GetEntry(piece)!.Open();
            using var renamed = archive.CreateEntry("new.piece").Open();
            old.CopyTo(renamed);
        });
        // Has to run last, because the sums are taken from the bundles as the two edits left them
        // on disk. Lines of other files stay as they are.
        Edit("RevisionInfo.zip", archive => Rewrite(archive.Entries.Single(), list => string.Join('\n', list.Split('\n').Select(line =>
            line.Split(',')[0] is var file && (file == bundle || file == common) && BundleCache.Sum(File.ReadAllBytes(Path.Combine(Bundles, file))) is var sum
                ? $"{file},{sum},0,{sum}" : line))));
    }

    void Edit(string file, Action<ZipArchive> edit)
    {
        using var archive = ZipFile.Open(Path.Combine(Bundles, file), ZipArchiveMode.Update);
        edit(archive);
    }

    static void Rewrite(ZipArchiveEntry entry, Func<string, string> change)
    {
        string text;
        // The reader must be closed before the entry is opened again, because an archive in update
        // mode allows one open stream per entry.
        using (var reader = new StreamReader(entry.Open()))
            text = change(reader.ReadToEnd());
        using var stream = entry.Open();
        // Without this, a shorter text would leave the end of the old one behind it.
        stream.SetLength(0);
        stream.Write(System.Text.Encoding.UTF8.GetBytes(text));
    }
}
