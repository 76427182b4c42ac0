using System.Reflection;

public class TableBasesTests
{
    static readonly Func<DataAbstract>[] OneRecordAKey = [() => new ImmediateDic(), () => new AllDic(), () => new RecordDic()];
    static readonly Func<DataAbstract>[] ManyRecordsAKey = [() => new ImmediateList(), () => new AllList(), () => new RecordList()];

    static DataAbstract Load(Func<DataAbstract> create, params string[] rows)
    {
        var table = create();
        Assert.True(table.Create(Row.File(rows)));
        return table;
    }

    [Fact]
    public void LastRecordReplacesEarlierRecordWithSameKey() => Assert.All(OneRecordAKey, create =>
    {
        var table = Load(create, "7A", "3B", "7C");
        Assert.Equal("7C 3B", table.Values());
        Assert.Equal("7C", table.Find(7));
        Assert.Equal("", table.Find(4));
        Assert.Equal("3B", table.Find(row => row.letter == "B"));
        Assert.Equal("", table.Find((Predicate<Row>?)null));
        Assert.Equal("7C 3B", table.FindAll(_ => true));
        Assert.Equal("", table.FindAll(null));
    });

    [Fact]
    public void RecordsWithSameKeyKeepTheirOrder() => Assert.All(ManyRecordsAKey, create =>
    {
        var table = Load(create, "5A", "3B", "5C", "0D");
        Assert.Equal("5A 5C", table.Find(5));
        Assert.Equal("", table.Find(9));
        Assert.Equal("5A 5C 3B 0D", table.Values());
        Assert.Equal("0D", table.Find(0));
        Assert.Equal("3B", table.Find(row => row.letter == "B"));
        Assert.Equal("5C 3B", table.FindAll(row => row.letter is "B" or "C"));
    });

    [Fact]
    public void ReloadedTableReplacesAllRecords() =>
        Assert.All(OneRecordAKey.Concat(ManyRecordsAKey), create =>
        {
            var table = Load(create, "1A", "2B");
            Assert.Equal("1A", table.Find(1));
            Assert.True(table.Create(Row.File("2C")));
            Assert.Equal("2C", table.Values());
            Assert.False(table.Create(null));
            Assert.Equal("", table.Values());
            Assert.Equal("", table.Find(2));
        });

    [Fact]
    public void OnlyRequestedTableRecordsAreParsed()
    {
        var table = Load(() => new RecordDic(), "0Z", "1A", "2B", "3C", "4D");
        Assert.Equal("3C", table.Find(3));
        Assert.Equal("0 1 2 4", table.Held());
        Assert.Equal("3C", table.Find(row => row.no >= 2));
        Assert.Equal("2B", table.Find(row => row.no == 2));
        Assert.Equal("4", table.Held());
        Assert.Equal("", table.Find(0));
        Assert.Equal("3C 0Z 1A 2B 4D", table.Values());
    }

    [Fact]
    public void RecordsWithSameKeyAreParsedTogether()
    {
        var table = Load(() => new RecordList(), "5A", "3B", "5C");
        Assert.Equal("5C", table.Find(row => row.letter == "C"));
        Assert.Equal("3", table.Held());
        Assert.Equal("5A 5C", table.Find(5));
    }

    [Fact]
    public void InvalidRecordAlwaysFailsWithoutDuplicatingOthers() =>
        Assert.All([() => new AllList(), () => new RecordList()], (Func<DataAbstract> create) =>
        {
            var table = Load(create, "1A", "1B", "2!");
            Assert.Throws<FormatException>(table.Values);
            Assert.Throws<FormatException>(table.Values);
            var parsed = (Dictionary<int, List<Row>>)table.GetType()
                .GetProperty("elementDictionary", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(table)!;
            Assert.Equal("1A 1B", string.Join(' ', parsed[1]));
        });

    [Fact]
    public void ArrayTableFindsFirstLastAndAllMatches()
    {
        var table = (ArrayTable)Load(() => new ArrayTable(), "1A", "2B", "2C");
        Assert.Same(table.elements, table.elements);
        Assert.Equal("2B", table.Find(row => row.no == 2));
        Assert.Equal("2C", table.FindLast(row => row.no == 2));
        Assert.Equal("2B 2C", table.FindAll(row => row.no == 2));
        Assert.Equal("", table.Find((Predicate<Row>?)null) + table.FindLast(null) + table.FindAll(null));
        Assert.False(table.Create(null));
        Assert.Empty(table.elements);
    }
}
