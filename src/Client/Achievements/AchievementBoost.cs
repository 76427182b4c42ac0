using System.Globalization;
using static BuffIconElement;

/// <summary>Temporary boost that the player gets for some achievements.</summary>
/// <param name="Target">Value that is raised.</param>
/// <param name="Amount">Points if a stat of the character is raised, percent for everything else.</param>
/// <param name="Length">Duration of the boost.</param>
public readonly record struct AchievementBoost(Target Target, int Amount, TimeSpan Length)
{
    /// <summary>
    /// Reads a boost from its text in the table: "ExpRateUp 10 30" means 10 percent for 30 minutes. Returns null for any other text.
    /// </summary>
    public static AchievementBoost? Parse(string text)
    {
        if (text.Split(' ') is not [var kind, var amount, var minutes, ..] || !int.TryParse(amount, CultureInfo.InvariantCulture, out var number)
            || !int.TryParse(minutes, CultureInfo.InvariantCulture, out var length))
            return null;
        Target? target = kind switch
        {
            "StatusAddUp" => Target.ALL_STATUS,
            "ExpRateUp" => Target.EXP,
            "DropRateUp" => Target.DROP,
            _ => null,
        };
        return target is { } raised ? new(raised, number, TimeSpan.FromMinutes(length)) : null;
    }
}
