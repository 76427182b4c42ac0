/// <summary>
/// All master tables. The loader fills them in place, so a table may be kept while its records change. The game has one
/// set; a local server in the same process has its own.
/// </summary>
public sealed partial class GlobalResources
{
    public static readonly GlobalResources instance = new();

    public GlobalResources()
    {
        foreach (var field in typeof(GlobalResources).GetFields())
        {
            if (field.GetValue(this) is TableSetMember table)
                table.tables = this;
        }
    }

    /// <summary>The revision of the loaded tables: the first line of the revision file.</summary>
    public static string? XlsDatDateInfo { get; set; }

    public ServerMappingInfoList serverMappingInfoList { get; set; } = [];

    public ItemLevelData ItemLevelData(bool isFeatureRing) =>
        isFeatureRing && constData.enableSplitItemLevelData ? itemLevelFeatureRingData : itemLevelData;

    public TotalRankingRankRewardData GetTotalRankingRankRewardData(bool isGuild) =>
        isGuild ? guildRankingRankRewardData : soloRankingRankRewardData;

    public TotalRankingScoreRewardData GetTotalRankingScoreRewardData(bool isGuild) =>
        isGuild ? guildRankingScoreRewardData : soloRankingScoreRewardData;

    public DungeonData GetDungeonData(PvpRoomMode pvpMode) => pvpMode switch
    {
        PvpRoomMode.Challenge => challeDungeonData,
        PvpRoomMode.TechnicalBattle => technicalBattleData,
        PvpRoomMode.Defense => defenseData,
        _ => throw new InvalidProgramException($"Rooms of mode {pvpMode} have no dungeon table."),
    };

    public DungeonClearRewardData GetDungeonClearRewardData(PvpRoomMode pvpMode) => pvpMode switch
    {
        PvpRoomMode.TechnicalBattle => technicalBattleRewardData,
        PvpRoomMode.Defense => defenseRewardData,
        _ => throw new InvalidProgramException($"Rooms of mode {pvpMode} have no clear rewards."),
    };
}
