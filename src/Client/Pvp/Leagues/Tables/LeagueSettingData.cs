using static LeagueUtilBase;

/// <summary>Settings of league fights for each rule: field, duration, stake and matching.</summary>
public sealed class LeagueSettingData : DataParseAllDicAbstract<EntryRule, LeagueSettingElement>
{
    public override bool Create(byte[]? bytes) => Create("LeagueSetting", bytes, reader => (EntryRule)reader.ReadByte(), ReadElement, setting => setting.rule);

    public LeagueSettingElement? Find(EntryRule rule) => FindInternal(rule);
}

public sealed class LeagueSettingElement : ITableRecord
{
    const int VersionWithCampaigns = 3;

    public EntryRule rule;

    /// <summary>Points at stake in a fight; the better player can win fewer of them. 0 for practice.</summary>
    public float stake;
    public int fieldNo;

    /// <summary>Seconds that a fight may last, and that the search for an opponent may take.</summary>
    public int duration, patience;

    /// <summary>Largest difference in points between two opponents, and its growth with each second of the search.</summary>
    public int reach, reachGrowth;
    public int cost_dp;

    /// <summary>Campaign that lowers the price; 0 for none.</summary>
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
        if (c.buildVersion >= VersionWithCampaigns)
            c.I32(ref campaignId, "RoutineCampaign");
    }
}
