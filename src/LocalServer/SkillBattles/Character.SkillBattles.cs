namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Its best score in each battle of skill; times in thousandths of a second.</summary>
    public Dictionary<int, long> BattleScores = [];

    /// <summary>The day on which a battle of skill last paid it.</summary>
    public DateOnly LastBattlePay;
}
