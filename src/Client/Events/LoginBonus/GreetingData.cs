/// <summary>Table of the welcome gifts for players who were away for a long time. Only servers load it.</summary>
public sealed class WelcomeData : DataParseRecordDicAbstract<int, WelcomeElement>
{
    public override bool Create(byte[]? bytes) => Create("LoginWelcomes", bytes, reader => reader.ReadInt(), ReadElement, welcome => welcome.days);
}

public sealed class WelcomeElement : ITableRecord
{
    /// <summary>Number of days that a player must have been away to get the gift. Later rows are for longer absences.</summary>
    public int days;
    public string message = "";

    /// <summary>ID of the item that is sent by mail.</summary>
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

/// <summary>Table of the greetings and gifts for all players who log in during a season. Only servers load it.</summary>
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
