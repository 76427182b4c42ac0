/// <summary>Table of the campaigns that raise rewards or lower costs on some days of the week.</summary>
public sealed class RoutineCampaignData : DataParseAllDicAbstract<int, RoutineCampaignElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, campaign => campaign.id);

    public RoutineCampaignElement? Find(int id) => FindInternal(id);
}

public sealed class RoutineCampaignElement : ITableRecord
{
    const int VersionWithDays = 1;
    const int DaysOfWeek = 7;

    static readonly DateTime Open = new(9999, 12, 31, 23, 59, 59);

    public int id;
    public DateTime startDate = DateTime.MinValue, endDate = Open;
    public float expMagnification = 1, jexpMagnification = 1, moneyMagnification = 1, dpMagnification = 1;

    /// <summary>For each day of the week, beginning with Sunday: whether the campaign runs on it.</summary>
    public bool[] weekTypes = [.. Enumerable.Repeat(true, DaysOfWeek)];

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        startDate = DataAbstract.ParseDateTime(c.Str8(nameof(startDate)), DateTime.MinValue);
        endDate = DataAbstract.ParseDateTime(c.Str8(nameof(endDate)), Open);
        c.F32(ref expMagnification);
        c.F32(ref jexpMagnification);
        c.F32(ref moneyMagnification);
        c.F32(ref dpMagnification);
        if (c.buildVersion >= VersionWithDays)
            c.Each(weekTypes, (c, ref isOn) => c.Bool(ref isOn));
    }

    /// <summary>Whether the campaign is running at the given time. The period includes its first and last moment.</summary>
    /// <param name="now">Current time for events.</param>
    /// <param name="weekChange">Time of day at which a new day of the week begins.</param>
    public bool IsActive(DateTime now, TimeSpan weekChange) => startDate <= now && now <= endDate && weekTypes[(int)(now - weekChange).DayOfWeek];

    /// <summary>Applies a campaign's factor to a reward or a cost.</summary>
    public static long GetValue(long baseVal, double campaignRatio) => (long)Math.Floor(baseVal * campaignRatio);

    public static double GetValue(double baseVal, double campaignRatio) => baseVal * campaignRatio;
}
