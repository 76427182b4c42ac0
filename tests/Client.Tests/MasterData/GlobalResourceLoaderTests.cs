using System.IO.Compression;

[Collection("engine")]
public class GlobalResourceLoaderTests
{
    static ZipArchive Archive(params (string name, byte[] bytes)[] entries) => new(new MemoryStream(TestArchive.Of(entries)));

    static void Load(ZipArchive zip, Action<float>? progress = null)
    {
        var steps = GlobalResourceLoader.LoadSystemData(zip, progress);
        using var _ = (IDisposable)steps;
        while (steps.MoveNext())
            Assert.Null(steps.Current);
    }

    [Fact]
    public void AllTablesAreLoadedAndEachOneIsReportedAsProgress()
    {
        var progress = new List<float>();
        using var zip = Archive(("ServerMappings", TestArchive.Mappings), ("Consts", TableFile.Write([[1, (byte)'A', 0, 1, (byte)'7', 0, 0, 0, 0]])));
        Load(zip, progress.Add);

        var tables = GlobalResourceLoader.LoadList(GlobalResources.instance).Length;
        Assert.Equal(tables, progress.Count);
        Assert.Equal(1f / tables, progress[0]);
        Assert.Equal(1, progress[^1]);
        Assert.Equal(7, GlobalResources.instance.constData.Find("A")?.GetValue<int>());
        var mappings = GlobalResources.instance.serverMappingInfoList;
        Assert.Equal(new ServerMappingInfo(1, "localhost", 5, true), mappings[0]);
        Assert.False(mappings[1].is_title_server);
        Assert.Throws<ObjectDisposedException>(() => zip.Entries);
    }

    [Fact]
    public void MissingOrDamagedTableFileIsNamedInError()
    {
        (string name, byte[] bytes) mappings = ("ServerMappings", TestArchive.Mappings);
        var consts = TableFile.Write([[1, (byte)'A', 0, 0, 0, 0, 0, 0]]);
        var archive = TestArchive.Of(mappings, ("Consts", consts));
        archive[archive.AsSpan().IndexOf("Consts.bytes"u8) + "Consts.bytes".Length + consts.Length / 2] ^= 0x40;
        (ZipArchive, string)[] cases =
        [
            (Archive(), "ServerMappings.bytes"),
            (new(new MemoryStream(archive)), "Consts.bytes"),
            (Archive(mappings, ("Consts", [.. consts[..10], 0xFF, .. consts[11..]])), "Consts.bytes"),
        ];
        foreach (var (zip, name) in cases)
            Assert.Contains(name, Assert.Throws<InvalidDataException>(() => Load(zip)).Message);
    }

    [Fact]
    public void EmptyTableFileGivesEmptyTableAndFirstHeaderBytesAreIgnored()
    {
        GlobalResources.instance.levelData.Create(TableFile.Write([[1]]));
        var consts = TableFile.Write([[1, (byte)'A', 0, 1, (byte)'7', 0, 0, 0, 0]]);
        Load(Archive(("ServerMappings", TestArchive.Mappings), ("Consts", [1, 2, 3, .. consts[3..]]), ("Levels", [])));
        Assert.Equal(7, GlobalResources.instance.constData.Find("A")?.GetValue<int>());
        Assert.Equal(0, GlobalResources.instance.levelData.elementCount);
    }

    [Theory]
    [InlineData("true", true)]
    [InlineData("false", false)]
    public void JobRingsCanUseTheirOwnItemLevels(string isSplit, bool ownLevels)
    {
        var tables = GlobalResources.instance;
        using var writer = new BinaryStreamWriter();
        new ConstElement { const_name = "EnableSplitItemLevelData", value = { [0] = isSplit, [1] = "", [2] = "" } }
            .Fields(new RecordWriter(tables.constData, writer));
        tables.constData.Create(TableFile.Write([writer.ToBytes()]));

        Assert.Same(ownLevels ? tables.itemLevelFeatureRingData : tables.itemLevelData, tables.ItemLevelData(isFeatureRing: true));
        Assert.Same(tables.itemLevelData, tables.ItemLevelData(isFeatureRing: false));
    }

    [Theory]
    [InlineData(PvpRoomMode.Challenge, true, false)]
    [InlineData(PvpRoomMode.Defense, true, true)]
    [InlineData(PvpRoomMode.Sport, false, false)]
    public void RoomModeDeterminesDungeonTables(PvpRoomMode mode, bool hasDungeons, bool hasRewards)
    {
        Assert.Equal(hasDungeons, Record.Exception(() => GlobalResources.instance.GetDungeonData(mode)) is null);
        Assert.Equal(hasRewards, Record.Exception(() => GlobalResources.instance.GetDungeonClearRewardData(mode)) is null);
    }
}
