namespace GELM;

/// <summary>Weekly and monthly rankings of characters.</summary>
public sealed class SoloRankingData : TotalRankingData
{
    public override bool isGuildMode => false;

    protected override IEnumerable<TotalRankingElement> totalRankingElements => GlobalResources.instance.soloRankingData.values;

    protected override object Fetch(Action<TotalRankingRankInfoResponsePacket> keep, int rankingId, bool currentPeriod) =>
        CommonApi.GetSoloRankingInfo(reply => keep(new(Convert(reply.myRank), [.. reply.rankS!.Select(Convert).OrderBy(place => place.rank)])), rankingId, currentPeriod);

    protected override object FetchUser(Action<RankingUserInfo> keep, int number) => CommonApi.GetCharacterProfileStart(reply =>
        keep(new(number, reply.info.character_name ?? "", reply.info.level, reply.info.job_no, reply.info.cdn_dir ?? "")), number);

    static TotalRankingInfo Convert(SoloRankingInfo place) => new(place.rank, place.character_no, place.score);
}

/// <summary>Weekly and monthly rankings of guilds.</summary>
public sealed class GuildRankingData : TotalRankingData
{
    public override bool isGuildMode => true;

    protected override IEnumerable<TotalRankingElement> totalRankingElements => GlobalResources.instance.guildRankingData.values;

    protected override object Fetch(Action<TotalRankingRankInfoResponsePacket> keep, int rankingId, bool currentPeriod) =>
        CommonApi.GetGuildRankingInfo(reply => keep(new(Convert(reply.myRank), [.. reply.rankS!.Select(Convert).OrderBy(place => place.rank)])), rankingId, currentPeriod);

    protected override object FetchUser(Action<RankingUserInfo> keep, int number) =>
        CommonApi.GetGuildInfoStartWithTrap((guild, _) => keep(new(number, guild.name ?? "")), number, false, false, false);

    static TotalRankingInfo Convert(GuildRankingInfo place) => new(place.rank, place.guild_no, place.score);
}
