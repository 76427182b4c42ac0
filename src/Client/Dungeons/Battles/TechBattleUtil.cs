using GELM.Dungeon;
using SystemExtension.GameNumber;
using static PvController;
using static StringTable.TableData;
using static TechnicalBattleElement;

/// <summary>Rules for the scores of skill battles, and texts that show them.</summary>
public static class TechBattleUtil
{
    /// <summary>Whether the score of a battle is the number of defeated monsters.</summary>
    public static bool ScoreAsKillCount(TechnicalBattleElement element) => ScoreAsKillCount(element.ruleType);
    public static bool ScoreAsKillCount(RuleType ruleType) => ruleType is RuleType.Rush or RuleType.BossRush;

    public static bool ScoreAsDamage(TechnicalBattleElement element) => ScoreAsDamage(element.ruleType);
    public static bool ScoreAsDamage(RuleType ruleType) => ruleType == RuleType.Damage;

    /// <summary>Converts a score to text. Depending on the battle it is a number of monsters, damage, or a time in milliseconds.</summary>
    public static string GetScoreString(TechnicalBattleElement battle, long score) => ScoreAsKillCount(battle) ? StringTable.GetStringTable(TechBattleResultUI7, score)
        : ScoreAsDamage(battle) ? score.NumberText(true, true, false)
        : META.MsecTimeText_mmssff(score);

    /// <summary>Text with the player's current rank and the score that the next better rank requires.</summary>
    public static string RankText(TechnicalBattleElement battle, DungeonClearRewardElement? rank)
    {
        var better = GlobalResources.instance.technicalBattleRewardData.Find(battle.id).Where(row => rank is null || row.scoreRank < rank.scoreRank);
        var now = rank is null ? "" : string.Format(StringTable.RankReached, rank.rankName) + " ";
        return now + (better.MaxBy(row => row.scoreRank) is { } next ? TakesText(battle, next) : "");
    }

    /// <summary>Text with the score that is required for a rank.</summary>
    public static string TakesText(TechnicalBattleElement battle, DungeonClearRewardElement rank) =>
        // Times are in seconds in the table, but in milliseconds in scores.
        string.Format(StringTable.RankTakes, rank.rankName, GetScoreString(battle, battle.isTimed ? 1000 * rank.scoreThreshold : rank.scoreThreshold));

    /// <summary>Lists all rewards of a battle, grouped by where they were sent: bag, storage or mail.</summary>
    public static string GetRewerdText(TechnicalBattleResult info, IReadOnlyList<TechBattleRoomController.RewardInfo> rewardItems)
    {
        var lines = new List<string>();
        if (info.reward_exp > 0)
            lines.Add((info.reward_exp + info.addCampaignReward.exp).ExpText().ExpPrefixed());
        if (info.reward_jexp > 0)
            lines.Add((info.reward_jexp + info.addCampaignReward.jexp).JexpText().JexpPrefixed());
        if (info.reward_money > 0)
            lines.Add((info.reward_money + info.addCampaignReward.money).MoneyText().MoneyPrefixed());
        Add(InventoryType.BAG, null);
        Add(InventoryType.GARAGE, TechBattleResultUI9);
        Add(InventoryType.INVALID, TechBattleResultUI10);
        return string.Join('\n', lines);

        void Add(InventoryType place, StringTable.TableData? heading)
        {
            var things = rewardItems.Where(thing => thing.inventory_type == place && GlobalResources.instance.itemData.Find(thing.id) is not null)
                .Select(thing => new ItemCountPair(thing.id, thing.cnt).ToString()).ToArray();
            if (things.Length == 0)
                return;
            if (lines.Count > 0)
                lines.Add("");
            if (heading is { } text)
                lines.Add(StringTable.GetStringTable(text));
            lines.AddRange(things);
        }
    }

    /// <summary>Ranks the teams of a race: the winner first, then the others by their remaining distance.</summary>
    public static List<TeamRank> ConvertTeamRankList(PvpRoomDetailInfo myRoomDetailInfo)
    {
        var teams = myRoomDetailInfo.teamInfoS ?? [];
        GameConstants.TeamType? winner = myRoomDetailInfo.winTeamIndex is >= 0 and var at && at < teams.Length ? teams[at].team_type : null;
        return [.. teams.Where(team => team.team_type != 0).OrderBy(team => team.team_type != winner).ThenBy(team => team.subScore)
            .Select((team, i) => new TeamRank(i + 1, team))];
    }
}
