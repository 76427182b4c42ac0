/// <summary>The limits for fights that count. Below 1 there is none, nor is there one for practice.</summary>
public readonly record struct LeagueLimits(int LvLower, int LvUpper, int PowerLower, int PowerUpper)
{
    public static LeagueLimits Of(ConstData constants) => new(
        constants.GetValue("LeagueEntryLvLower", 0), constants.GetValue("LeagueEntryLvUpper", 0),
        constants.GetValue("LeagueEntryCombatPowerLower", 0), constants.GetValue("LeagueEntryCombatPowerUpper", 0));

    public bool Allow(int level, int power) => IsIn(level, LvLower, LvUpper) && IsIn(power, PowerLower, PowerUpper);

    static bool IsIn(int value, int lower, int upper) => value >= lower && (upper < 1 || value <= upper);
}
