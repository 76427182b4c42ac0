/// <summary>
/// Checks how skill items are grouped into series through the lower level that each one requires.
/// Table writes the records to bytes with the production field list and loads them again through
/// Create, so every test also covers reading the file format.
/// </summary>
public class SkillItemDataTests
{
    static SkillItemElement Skill(int no, int level, int below = 0) =>
        new() { skill_item_no = no, skill_level = level, precondition_skill_item_no = [below, 0, 0, 0, 0] };

    /// <summary>Writes null texts as empty ones, because some records keep only the parsed value of a text.</summary>
    sealed class Writer(DataAbstract table, BinaryStreamWriter writer) : RecordWriter(table, writer)
    {
        /// <summary>
        /// The test records leave this list unset, so each is written with 3|x|5. The entry x is
        /// read as 0 and keeps its place.
        /// </summary>
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => base.Text(value ?? (name == "appropreFeatureNos" ? "3|x|5" : ""), isLong, refersTo, name);
    }

    static SkillItemData Table(params SkillItemElement[] skills)
    {
        var table = new SkillItemData();
        Assert.True(table.Create(TableFile.Write([.. skills.Select(skill =>
        {
            using var writer = new BinaryStreamWriter();
            skill.Fields(new Writer(table, writer));
            return writer.ToBytes();
        })])));
        return table;
    }

    [Theory]
    [InlineData(1, new[] { 1, 3, 5, 6 })]
    [InlineData(3, new[] { 1, 3, 5, 6 })]
    [InlineData(5, new[] { 1, 3, 5 })]
    public void SkillSeriesIncludesLowerLevelsAndAllHigherBranches(int from, int[] series)
    {
        // From 5 the way down leads to 3 and 1, but 6 is another branch above 3 and stays out.
        // From 3 or 1 both branches are included. Skill 4 builds on 9, which does not exist, and
        // belongs to none of them. The records are deliberately out of order, while the result
        // starts at the lowest level.
        var table = Table(Skill(5, 3, 3), Skill(3, 2, 1), Skill(1, 1), Skill(4, 2, 9), Skill(6, 3, 3));
        Assert.Equal(series, table.FindSkillSeriesItems(from).Select(skill => skill.skill_item_no));
        Assert.False(table.CheckSameGroup(from, 4));
    }

    [Fact]
    public void InvalidJobInListOfSkillDoesNotRemoveOthers() => Assert.Equal([3, 0, 5], Table(Skill(1, 1)).Find(1)!.appropreFeatureNos);

    /// <summary>
    /// Skills 1 and 2 name each other as lower level, so the search must stop at a skill it has
    /// already found.
    /// </summary>
    [Fact]
    public void CircularSkillRequirementsDoNotCauseEndlessLoop() => Assert.Equal(2, Table(Skill(1, 2, 2), Skill(2, 3, 1)).FindSkillSeriesItems(1).Length);

    [Fact]
    public void OnlySkillsOfSameSeriesBelongToOneGroup()
    {
        // Skill 3 starts a series of its own, and 9 is not in the table. Skill 8 lacks its lower
        // level 7 but still belongs to its own group.
        var table = Table(Skill(1, 1), Skill(2, 2, 1), Skill(3, 1), Skill(8, 2, 7));
        Assert.Equal([true, false, false], new[] { 2, 3, 9 }.Select(other => table.CheckSameGroupWithLevel(1, other)));
        Assert.True(table.CheckSameGroupWithLevel(8, 8));
    }
}
