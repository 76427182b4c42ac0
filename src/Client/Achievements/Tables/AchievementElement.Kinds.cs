using System.Globalization;
using static AchieveType;

// Where each kind of achievement keeps what it asks for.
public sealed partial class AchievementElement
{
    /// <summary>The places in <see cref="value"/> of the number to reach and of what counts for it; -1 for none.</summary>
    public readonly record struct AchieveMetaInfo(int progressParamIndex, int conditionParamIndex, string conditionSeparator = "");

    /// <summary>The monsters, fields or other things that count, by their numbers.</summary>
    public IEnumerable<int> targets => GetAchieveMetaInfo(kind) is { conditionParamIndex: >= 0 and var index } meta
        ? value[index].Split(meta.conditionSeparator, StringSplitOptions.RemoveEmptyEntries).Select(Number).Where(no => no > 0)
        : [];

    long simulateDenominatorValue => GetAchieveMetaInfo(kind) is { progressParamIndex: >= 0 and var index }
        && long.TryParse(value[index], CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static AchieveMetaInfo GetAchieveMetaInfo(AchieveType kind) => kind switch
    {
        SpecificSubjugate or OverallDead or EmotionPlay or (>= MissionClearTime and <= UseIosReview)
        or VirtualCurrency or TargetAttackHit or ExplicitItemBuy => new(1, 0),
        ItemUse => new(1, 0, "&"),
        PvpSubjugate or PvpDead or DefenceBattle or TechnicalBattle or ChallengeDungeonClear or PvpWinWithField or PvpLoseWithField or SpecificSubjugateMulti
            or (>= ChallengeDungeonCreate and <= DefenceBattleClear) or GuildMemberClearCount => new(1, 0, "|"),
        MapArrival or NpcTalk or JobChange => new(-1, 0, "|"),
        MultipleTypesAchieve or ReachStatus or QuestClear or ChangeTakePet => new(-1, 0, "&"),
        AccountCreateBeforeDate or ItemCreate => new(-1, 0),
        LeagueWinCount => new(1, -1),
        _ => new(0, -1),
    };

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
