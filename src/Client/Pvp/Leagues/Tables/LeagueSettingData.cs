using static LeagueUtilBase;

/// <summary>What a fight of each rule of the league is like.</summary>
public sealed class LeagueSettingData : DataParseAllDicAbstract<EntryRule, LeagueSettingElement>
{
    public override bool Create(byte[]? bytes) => Create("LeagueSetting", bytes, reader => (EntryRule)reader.ReadByte(), ReadElement, setting => setting.rule);

    public LeagueSettingElement? Find(EntryRule rule) => FindInternal(rule);
}

public sealed class LeagueSettingElement : ITableRecord
{
    const int VersionWithCampaigns = 3;

    public EntryRule rule;

    /// <summary>The points for which two fight; the better one of both can win fewer of them. None in practice.</summary>
    public float stake;
    public int fieldNo;

    /// <summary>Seconds for a fight, and for the search for an opponent.</summary>
    public int duration, patience;

    /// <summary>How many points two may be apart who meet, and by how many more with each second.</summary>
    public int reach, reachGrowth;
    public int cost_dp;

    /// <summary>The campaign that makes it cheaper; 0 for none.</summary>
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
