using static LeagueUtilBase;

/// <summary>Table of the settings for league fights by rule: map, duration, points at stake, and matchmaking.</summary>
public sealed class LeagueSettingData : DataParseAllDicAbstract<EntryRule, LeagueSettingElement>
{
    public override bool Create(byte[]? bytes) => Create("LeagueSetting", bytes, reader => (EntryRule)reader.ReadByte(), ReadElement, setting => setting.rule);

    public LeagueSettingElement? Find(EntryRule rule) => FindInternal(rule);
}

public sealed class LeagueSettingElement : ITableRecord
{
    const int VersionWithCampaigns = 3;

    public EntryRule rule;

    /// <summary>
    /// Maximum number of points that the winner takes from the loser; 0 for practice fights. A winner who is ranked higher than the loser
    /// takes fewer points.
    /// </summary>
    public float stake;
    public int fieldNo;

    /// <summary>Maximum duration of a fight in seconds, and maximum duration of the search for an opponent in seconds.</summary>
    public int duration, patience;

    /// <summary>Maximum difference in points between two opponents, and by how much it grows per second of the search.</summary>
    public int reach, reachGrowth;
    public int cost_dp;

    /// <summary>ID of the campaign that lowers the entry cost; 0 for none.</summary>
    public int campaignId;

    public void Fields(RecordCodec c)
    {
        c.U8(ref rule);
        c.F32(ref stake);
        c.I32(ref fieldNo, "Fields");
        c.I32(ref duration);
        c.I32(ref patience);
        c.I32(ref reach);
        c.I32(ref reachGrowth);
        c.I32(ref cost_dp);
        if (c.revision >= VersionWithCampaigns)
            c.I32(ref campaignId, "RoutineCampaign");
    }
}
