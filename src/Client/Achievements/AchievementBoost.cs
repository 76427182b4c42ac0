using System.Globalization;
using static BuffIconElement;

/// <summary>What some achievements bring for a while.</summary>
/// <param name="Target">What is raised.</param>
/// <param name="Amount">By how much: points of each value, or percent of all others.</param>
/// <param name="Length">For how long.</param>
public readonly record struct AchievementBoost(Target Target, int Amount, TimeSpan Length)
{
    /// <summary>Reads what a row says, such as "ExpRateUp 10 30": ten percent for thirty minutes. None for anything else.</summary>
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
