/// <summary>What somebody gets who was long away. Only servers load it.</summary>
public sealed class WelcomeData : DataParseRecordDicAbstract<int, WelcomeElement>
{
    public override bool Create(byte[]? bytes) => Create("LoginWelcomes", bytes, reader => reader.ReadInt(), ReadElement, welcome => welcome.days);
}

public sealed class WelcomeElement : ITableRecord
{
    /// <summary>After how many days; each further row is for those who stayed away for longer.</summary>
    public int days;
    public string message = "";

    /// <summary>A thing comes by letter.</summary>
    public int item;
    public short count;
    public int coins;

    public void Fields(RecordCodec c)
    {
        c.I32(ref days);
        c.Str16(ref message, days, column: 1);
        c.I32(ref item, "Items");
        c.I16(ref count);
        c.I32(ref coins);
    }
}

/// <summary>With what a season greets everybody who comes in it. Only servers load it.</summary>
public sealed class SeasonGreetingData : DataParseRecordDicAbstract<int, SeasonGreetingElement>
{
    public override bool Create(byte[]? bytes) => Create("LoginSeasons", bytes, reader => reader.ReadInt(), ReadElement, season => season.schedule);
}

public sealed class SeasonGreetingElement : ITableRecord
{
    public int schedule;
    public string message = "";
    public int tickets;

    public void Fields(RecordCodec c)
    {
        c.I32(ref schedule, "ScheduleSetting");
        c.Str16(ref message, schedule, column: 1);
        c.I32(ref tickets);
    }
}
