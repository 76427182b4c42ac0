using System.Collections;
using SystemExtension.GameNumber;
using static DungeonElement;

/// <summary>Result and ranking of a defence battle, loaded once for the window that shows them.</summary>
public sealed class DefenseResultDataController
{
    DefenseResultResponsePacket? _defenseResult;
    DefenseRankingResponsePacket? _defenseRanking;

    // Ranking of guilds or of alliances. The server sends both in the same type of message.
    DefenseGuildRankingResponsePacket? _guildRankingPacket;

    public DefenseResultDataController()
    {
    }

    /// <summary>Creates the data from the known result of a defence battle, without a ranking.</summary>
    public DefenseResultDataController(DefenseElement element, DefenseResult result)
    {
        defenseElement = element;
        _defenseResult = new() { result = ServerApiResult.GAMEAPIRESULT_OK, info = result };
    }

    public DefenseElement defenseElement { get; private set; } = null!;

    public IEnumerator Load(DefenseElement element)
    {
        defenseElement = element;
        _defenseResult = null;
        _defenseRanking = null;
        var exchanges = new List<TaskHandle>
        {
            CommonApi.DefenseResultGetStart(reply => _defenseResult = reply),
            CommonApi.DefenseRankingGetStart(reply => _defenseRanking = reply, element.id),
        };
        if (element.joinGroupType == JoinGroupType.Guild)
            exchanges.Add(CommonApi.DefenseGuildRankingGetStart(reply => _guildRankingPacket = reply, element.id, isLastWeek: false));
        else if (element.joinGroupType == JoinGroupType.Alliance)
            exchanges.Add(CommonApi.DefenseAllianceRankingGetStart(reply => _guildRankingPacket = reply.ConvertToGuild(), element.id, isLastWeek: false));
        foreach (var exchange in exchanges)
            yield return exchange;
    }

    public List<DefenseResult.Mission> GetMissionWithAchieved() => [.. (_defenseResult?.info.missionS ?? []).Where(mission => mission.clear)];
    public string GetRankSpriteName() => DefenseResultUtil.GetRankSpriteName(_defenseResult?.info.rank ?? DefenseResult.Rank.INVALID);
    public string GetRewardResultText() => _defenseResult is { info.rank: DefenseResult.Rank.F }
        ? string.Format(StringTable.TooFewForRank, GlobalResources.instance.defenseRewardData.Find(defenseElement.id).Min(row => row.scoreThreshold).DigitText())
        : DefenseResultUtil.GetRewartText(_defenseResult?.info ?? default);
    public IEnumerable<int> GetRewardItemNos() => (_defenseResult?.info.reward_itemS ?? []).Select(item => item.id);
    public int GetBaseScore() => _defenseResult?.info.baseScore ?? 0;
    public int GetScore() => _defenseResult?.info.score ?? 0;

    /// <summary>The player's place in the ranking; 0 for none.</summary>
    public int GetMyRanking() => _defenseRanking is { myRankData.dataNo: >= 1 } ranking ? ranking.myRankData.rankingRank : 0;
    public int GetMyScore() => _defenseRanking switch
    {
        null => 0,
        { isExistMyRankData: true } => _defenseRanking.myRankData.score,
        _ => _defenseRanking.bestScore,
    };

    public int GetRankingCount() => _guildRankingPacket?.dataS!.Length ?? _defenseRanking?.dataS!.Length ?? 0;

    /// <summary>A row of the ranking; an empty one if the index is out of range.</summary>
    public DefenseRanking GetRankingData(int rankIndex)
    {
        if (rankIndex < 0 || rankIndex >= GetRankingCount())
            return default;
        if (_guildRankingPacket is null)
            return _defenseRanking!.dataS![rankIndex];
        var guild = _guildRankingPacket.dataS![rankIndex];
        return new() { firstCharaInfo = new() { character_no = guild.guildNo, name = guild.guildName }, score = guild.score, rankingRank = rankIndex + 1 };
    }

    /// <summary>
    /// Whether a row belongs to the player. In rankings of guilds and alliances, the ID of the player's guild or alliance is compared.
    /// </summary>
    public bool IsOwn(int rankIndex) => _guildRankingPacket is null ? GetMyRanking() == rankIndex + 1
        : GetRankingData(rankIndex).firstCharaInfo.character_no
            == (defenseElement.joinGroupType == JoinGroupType.Guild ? PlayerController.inst.guildNo : PlayerController.inst.alliNo);
}
