/// <summary>
/// Declares an int-keyed record table, open to subclasses, whose Create ignores its input and
/// returns false.
/// </summary>
public class TechnicalBattleRankingRewardData : DataParseRecordDicAbstract<int, TechnicalBattleRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TechnicalBattleRankingRewardElement;
