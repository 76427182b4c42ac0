/*
 * Compiles the real content folder rather than samples, so these tests fail when either the code
 * or a game table breaks a rule. Build runs the whole TablesStep and returns the archive, which
 * the game's own loader then reads. The other tests call TablesStep.Compile and look at its
 * results or at the tables in GlobalResources.instance. That instance is shared static state, so a
 * test compiles first and reads afterwards.
 */
using System.Collections;
using System.IO.Compression;
using System.Reflection;
using System.Runtime.CompilerServices;
using ContentTool.Build;
using ContentTool.Models;
using ContentTool.Tables;
using GuildRoomEdit;

namespace ContentTool.Tests.Tables;

/// <summary>The game's own tables can be built and read back without any loss of data.</summary>
public sealed class GameTablesTests : IDisposable
{
    /// <summary>
    /// Found relative to this source file, three folders up, so the tests need the source tree at
    /// the place where it was compiled.
    /// </summary>
    static readonly string Content = Path.GetFullPath(Path.Combine(SourceFolder(), "../../../content"));

    readonly string _folder = Directory.CreateTempSubdirectory("tables").FullName;
    readonly StringWriter _log = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The compiler fills in the path of the calling source file; callers must leave the argument
    /// out.
    /// </summary>
    static string SourceFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    byte[] Build(string output)
    {
        var context = new StepContext(Content, Path.Combine(_folder, output), "", _log);
        new TablesStep().Run(context);
        // An empty log is demanded, so even a message that does not stop the step fails the test.
        Assert.Equal("", _log.ToString());
        return File.ReadAllBytes(context.OutputPath("dat.zip"));
    }

    [Fact]
    public void UnchangedTablesGiveIdenticalArchiveThatGameLoads()
    {
        var archive = Build("first");
        // Two builds into different folders must agree byte for byte, so neither the time nor the
        // output path may enter the archive.
        Assert.Equal(archive, Build("second"));

        // The loader is an iterator and does its work only as it is stepped, hence the empty loop
        // that runs it to the end.
        var load = GlobalResourceLoader.LoadSystemData(new ZipArchive(new MemoryStream(archive)), dst: null);
        while (load.MoveNext())
        {
        }
        Assert.Equal(20000, GlobalResources.instance.constData.heartBeatTimeout);
        Assert.Contains(GlobalResources.instance.serverMappingInfoList, entry => entry.is_title_server);
    }

    [Fact]
    public void EveryTableRecordReadsBackAsWritten()
    {
        var context = new StepContext(Content, _folder, "", _log);
        foreach (var (name, table, bytes, _) in TablesStep.Compile(context))
        {
            using var file = new BinaryStreamReader(bytes);
            var offsets = DataAbstract.ReadHeader(file).elementOffsets;
            // Runs on over all the files of a table, because their records lie one after another
            // in a single compiled table.
            var i = 0;
            var japanese = JapaneseWords.Read(context, name);
            foreach (var text in TableTexts.Read(context, name))
            {
                var codec = new TextRecordCodec(table, new BinaryStreamWriter(), text, context, japanese);
                foreach (var row in text.Rows)
                {
                    // The same ReadRecord is run twice: once with a codec that takes the values
                    // from the text row, once with one that reads the compiled bytes. Both must
                    // give equal records.
                    codec.Begin(row);
                    using var element = new BinaryStreamReader(DataAbstract.ReadElementBytes(file, offsets, i++));
                    Assert.Equal(Describe(table.ReadRecord(codec)), Describe(table.ReadRecord(new RecordReader(table, element))));
                    // Bytes left over would mean that reading and writing disagree about the
                    // layout, even where the fields happen to match.
                    Assert.True(element.endOfStream, $"{name} reads less than it writes.");
                }
            }
            // No record may be in the compiled table without a row in the texts.
            Assert.Equal(i, offsets.Length);
        }
    }

    // Tests three skills: a fireball, a song for all friends, and a sweeping attack.
    [Theory]
    [InlineData(222, "1", false)]
    [InlineData(4251, "", true)]
    [InlineData(101, "", false)]
    public void SkillElementAndPartyBuffFlagFollowFromAttackAreas(int skill, string elements, bool helpsParty)
    {
        // The returned tables are not needed; the test relies on Compile having filled
        // GlobalResources.instance.
        TablesStep.Compile(new(Content, _folder, "", _log));
        var item = GlobalResources.instance.skillItemData.Find(skill)!;
        Assert.Equal((elements, helpsParty), (string.Join(' ', item.elementTypes), item.isPartyBuffSkill));
    }

    [Fact]
    public void EveryHitThatDealsDamageHasSound()
    {
        TablesStep.Compile(new(Content, _folder, "", _log));
        var areas = GlobalResources.instance.attackCollisionData.values.Where(area => area.isDamageSkill).ToArray();
        // Assert.All passes on an empty list, so a filter that finds nothing must fail here.
        Assert.NotEmpty(areas);
        Assert.All(areas, area => Assert.True(area.damage_sound_id.Length > 0, $"{area.hit_area_no} {area.damage_effect_id}"));
    }

    [Fact]
    public void WallpapersFloorsAndCeilingsHaveModelsForAllRoomSizes()
    {
        TablesStep.Compile(new(Content, _folder, "", _log));
        var tables = GlobalResources.instance;
        // Collects for each pattern one path per room size and one for the hall: with three sizes,
        // a wallpaper gives four paths.
        var paths = tables.furnitureData.values.Where(furniture => furniture.is_pattern).SelectMany(furniture =>
            tables.myRoomSizeData.values.Select(size => size.GetResourcePath(furniture)).Append(EditManager.GetHallPath(furniture))).ToArray();
        Assert.NotEmpty(paths);
        Assert.All(paths, path => Assert.True(File.Exists(Path.Combine(Content, ModelReader.FileOf(path))), path));
    }

    /// <summary>
    /// Writes a value as text, so that records without their own Equals can be compared and a
    /// failure shows the differing field. Strings must come before IEnumerable, since they are
    /// sequences of characters too. Other objects are opened field by field, private ones included,
    /// so a record must not lead back to itself.
    /// </summary>
    static string Describe(object? value) => value switch
    {
        null => "none",
        string or IFormattable or bool => $"{value}",
        IEnumerable items => $"[{string.Join(", ", items.Cast<object?>().Select(Describe))}]",
        _ => string.Join(", ", value.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Select(field => $"{field.Name}: {Describe(field.GetValue(value))}")),
    };
}
