namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Best score in each skill battle, by ID. Times are in milliseconds.</summary>
    public Dictionary<int, long> BattleScores = [];

    /// <summary>Last day on which the character was rewarded for a skill battle.</summary>
    public DateOnly LastBattlePay;
}
