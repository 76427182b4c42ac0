/// <summary>
/// Checks that monster tables of several format revisions are parsed into the same fields. Each
/// test has a helper write one binary record field by field, wrap it as a table file, stamp the
/// revision into the header and load it through MonsterData. The write order must match the
/// reader's order exactly, since the record carries no field names and one wrong length shifts all
/// that follows.
/// </summary>
public class MonsterTablesTests
{
    /// <summary>
    /// Revision is the index of the header byte that holds the format revision. Strength exceeds
    /// 32,767, so the 16-bit form only gives 40,000 back if it is read as unsigned.
    /// </summary>
    const int Revision = 5, Strength = 40_000;

    // Creates a monster record with all fields, most of them empty.
    static MonsterElement Monster(int revision, int element = 0, int elementLevel = 0, string ranks = "")
    {
        using var writer = new BinaryStreamWriter();
        void Text(int count)
        {
            for (var i = 0; i < count; i++)
                writer.WriteString("", isLongLen: false);
        }
        writer.WriteInt(7);
        Text(8);
        writer.stream.Write(new byte[9]);
        // Hit points take 64 bits from revision 20 on; 1L << 40 would be lost if only 32 bits were
        // read.
        if (revision >= 20)
            writer.WriteLong(1L << 40);
        else
            writer.WriteInt(40);
        writer.WriteFloat(0);
        writer.WriteByte((byte)element);
        writer.WriteByte(0);
        writer.stream.Write(new byte[15]);
        // The radius equals the index, so reading 9 from the last area proves that all ten entries
        // had the right size.
        for (var i = 0; i < 10; i++)
        {
            writer.WriteFloat(i);
            Text(1);
            writer.stream.Write(new byte[12]);
        }
        for (var i = 0; i < 5; i++)
        {
            if (revision >= 27)
                writer.WriteInt(Strength);
            else
                writer.WriteShort(unchecked((short)Strength));
        }
        writer.stream.Write(new byte[24 + 48 + 4]);
        Text(1);
        writer.stream.Write(new byte[1 + 20 + 4 + 1 + 2 + 47 + 4 + (revision >= 21 ? 4 : 0) + 1]);
        writer.WriteInt(9);
        writer.WriteInt(elementLevel);
        writer.stream.Write(new byte[16]);
        if (revision >= 27)
            writer.WriteString(ranks, isLongLen: false);

        var file = TableFile.Write([writer.ToBytes()]);
        file[4] = 0;
        file[Revision] = (byte)revision;
        var table = new MonsterData();
        table.Create(file);
        return table.Find(7)!;
    }

    [Theory]
    [InlineData(19, 40)]
    [InlineData(20, 1L << 40)]
    [InlineData(27, 1L << 40)]
    public void MonsterTablesOfAllVersionsAreRead(int revision, long hitPoints)
    {
        var monster = Monster(revision);
        Assert.Equal((hitPoints, 9, 9f, Strength, Strength),
            (monster.status_mhp, monster.combatRank, monster.damage_area[9].damage_radius, monster.status_str, monster.status_int));
    }

    /// <summary>
    /// Ten is added per level: element 3 at level 2 gives 23. Element -1 is stored as byte 255 and
    /// counts as 0, so level 2 alone gives 20.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 3)]
    [InlineData(3, 2, 23)]
    [InlineData(-1, 0, 0)]
    [InlineData(-1, 2, 20)]
    public void MonsterElementIncludesItsLevel(int element, int level, int expected) => Assert.Equal(expected, Monster(27, element, level).atk_element_no);

    [Fact]
    public void MonsterCanBeVisibleOnlyToCertainJobRanks()
    {
        // Empty and non-numeric entries are dropped from the list. With no ranks at all, the
        // monster is visible to every rank.
        var monster = Monster(27, ranks: ",3,x,5,");
        Assert.Equal([3, 5], monster.showJobRanks);
        Assert.Equal((true, false), (monster.ContainShowJobRank(3), monster.ContainShowJobRank(4)));
        Assert.True(Monster(27).ContainShowJobRank(4));
    }
}
