/// <summary>
/// Binds an empty element type to TotalRankingData and adds nothing else.
/// </summary>
public sealed class GuildRankingData : TotalRankingData<GuildRankingElement>;

public sealed class GuildRankingElement;
