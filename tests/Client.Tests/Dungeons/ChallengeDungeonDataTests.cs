/*
 * Builds small binary tables in memory and loads them through the same Create method that takes a
 * table file's bytes. Read takes the columns a test cares about, writes one record with Writer,
 * wraps it with TableFile, sets the version bytes and returns the loaded element. The floor test
 * writes its records with the plain RecordWriter instead, because it checks sorting and lookup and
 * not defaults.
 */
using static DungeonElement;

/// <summary>Dungeon records are read correctly from tables of all versions, even with missing or senseless values.</summary>
public sealed class ChallengeDungeonDataTests : GameTest
{
    /// <summary>
    /// A capacity of 1 wins over both flags, and the guild flag wins over the alliance flag. A flag
    /// that should be unset is passed under the name # or ##, which matches no column; the two
    /// differ because dictionary keys must be unique.
    /// </summary>
    [Theory]
    [InlineData(1, true, true, JoinGroupType.Single)]
    [InlineData(4, true, true, JoinGroupType.Guild)]
    [InlineData(4, false, true, JoinGroupType.Alliance)]
    [InlineData(4, false, false, JoinGroupType.Free)]
    public void DungeonAccessTypeFollowsCapacityAndGuildFlags(int places, bool isGuild, bool isAlliance, JoinGroupType expected) =>
        Assert.Equal(expected, Read(("joinCapacity", places), (isGuild ? "isGuild" : "#", 0), (isAlliance ? "isAlliance" : "##", 0)).joinGroupType);

    [Fact]
    public void MissingDungeonFieldsGetDefaultValues()
    {
        StringTable.SetStringTable(StringTable.TableData.ChallengeDungeonMenuUI16, "Dungeons");
        StringTable.SetStringTable(StringTable.TableData.ChallengeDungeonMenuUI19, "For several");
        // The values are senseless on purpose: a negative spawn rate becomes 1, the unknown
        // category 9 gets the general name, and the empty language is dropped, leaving 2. The
        // missing sort priority takes the id, 7.
        var dungeon = Read(("id", 7), ("mobSpawnRate", -2.5f), ("categoryKind", 9), ("permitLangs", "ja,,en"), ("recommendInspection", "much"));
        Assert.Equal((7, 1f, "Dungeons", 2, 0), (dungeon.sortPriority, dungeon.mobSpawnRate, dungeon.category, dungeon.permitLangs.Length, dungeon.recommendInspection));
        // The text "much" reads as 0, yet a filled column is enough to count as a limit.
        Assert.True(dungeon.hasInspectionLimit);
        Assert.False(dungeon.hasLvLimit || dungeon.createCost.hasCost || dungeon.hasCreatorRewardInfo);
        // An empty cost item has a count of 1, while an empty reward has 0.
        Assert.Equal((1, 0), (dungeon.createCost.itemInfo.count, dungeon.creatorRewardInfo[0].count));
        Assert.Equal("For several", Read(("categoryKind", 3)).category);
    }

    [Fact]
    public void OlderDungeonTableVersionIsRead()
    {
        var dungeon = Read(revision: 31, ("id", 7), ("sortPriority", 3), ("ignoreJoinClearCondition", true), ("startDate", "2026/03/01"), ("endDate", "2026/03/02"));
        // Although both columns are given, revision 31 does not take them: the priority falls back
        // to the id and the flag stays false.
        Assert.Equal((7, false), (dungeon.sortPriority, dungeon.ignoreJoinClearCondition));
        // Counted from January 31, the days are February 27, March 2 and March 5, so just the
        // middle one lies within the schedule.
        Assert.Equal([false, true, false], new[] { 27, 30, 33 }.Select(day => dungeon.activeSchedule.CheckEnable(new DateTime(2026, 1, 31).AddDays(day))));
    }

    [Fact]
    public void DungeonFloorsAreSortedWithoutRewardFloor()
    {
        var floors = new ChallengeDungeonFloorData();
        // The floors are written out of order with the reward floor among them, so the result
        // shows both sorting and filtering.
        floors.Create(TableFile.Write([.. new[] { 3, 1, ChallengeDungeonFloorData.REWARD_FLOOR_NO, 2 }.Select(no =>
        {
            using var writer = new BinaryStreamWriter();
            new ChallengeDungeonFloorElement { dungeon_id = 5, floor_id = no, level = 10 * no }.Fields(new RecordWriter(floors, writer));
            return writer.ToBytes();
        })]));
        Assert.Equal([1, 2, 3], floors.Find(5).Select(floor => floor.floor_id));
        Assert.Equal(20, floors.Find(5, 2)?.level);
        // An unknown dungeon gives an empty result, not null.
        Assert.Empty(floors.Find(6));
    }

    static ChallengeDungeonElement Read(params (string name, object value)[] columns) => Read(99, columns);

    /// <summary>
    /// Returns the one record of a table that was written and loaded again; Single fails if loading
    /// yields none or several.
    /// </summary>
    static ChallengeDungeonElement Read(int revision, params (string name, object value)[] columns)
    {
        var table = new ChallengeDungeonData();
        using var writer = new BinaryStreamWriter();
        // The new element just supplies the order and types of the fields, because Writer replaces
        // its values with the given columns.
        new ChallengeDungeonElement().Fields(new Writer(table, writer, columns.ToDictionary(column => column.name, column => column.value)));
        var file = TableFile.Write([writer.ToBytes()]);
        // Sets the middle and the last part of the file's version number.
        file[4] = 0;
        file[5] = (byte)revision;
        table.Create(file);
        return table.values.Cast<ChallengeDungeonElement>().Single();
    }

    /// <summary>Writes a record with the given columns, and leaves all other columns empty.</summary>
    sealed class Writer(DataAbstract table, BinaryStreamWriter writer, Dictionary<string, object> columns) : RecordWriter(table, writer)
    {
        /// <summary>
        /// Convert accepts any boxed number, so tests can pass a plain int. A column that was not
        /// given becomes 0.
        /// </summary>
        protected override long Whole(long value, Type type, WholeNumber width, string? refersTo, string name) =>
            base.Whole(Convert.ToInt64(columns.GetValueOrDefault(name, 0L)), type, width, refersTo, name);

        /// <summary>
        /// The presence of the name sets the flag and its value is ignored, so ("isGuild", 0)
        /// writes true.
        /// </summary>
        protected override bool Bool(bool value, string name) => base.Bool(columns.ContainsKey(name), name);
        /// <summary>
        /// Unboxing needs an exact float: -2.5f works, but a boxed int or double would throw.
        /// </summary>
        protected override float F32(float value, string name) => base.F32((float)columns.GetValueOrDefault(name, 0f), name);

        protected override string Text(string? value, bool isLong, string? refersTo, string name) =>
            base.Text((string)columns.GetValueOrDefault(name, ""), isLong, refersTo, name);
    }
}
