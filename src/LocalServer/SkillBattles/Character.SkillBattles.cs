namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Best score in each battle of skill; times are in thousandths of a second.</summary>
    public Dictionary<int, long> BattleScores = [];

    /// <summary>Last day on which the character was rewarded for a battle of skill.</summary>
    public DateOnly LastBattlePay;
}
