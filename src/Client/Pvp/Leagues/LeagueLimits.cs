/// <summary>
/// Limits of level and combat power for ranked league fights. Practice fights have none. Values below 1 mean that there is no limit.
/// </summary>
public readonly record struct LeagueLimits(int LvLower, int LvUpper, int PowerLower, int PowerUpper)
{
    public static LeagueLimits Of(ConstData constants) => new(
        constants.leagueEntryLvLower, constants.leagueEntryLvUpper,
        constants.leagueEntryCombatPowerLower, constants.leagueEntryCombatPowerUpper);

    public bool Allow(int level, int power) => IsIn(level, LvLower, LvUpper) && IsIn(power, PowerLower, PowerUpper);

    static bool IsIn(int value, int lower, int upper) => value >= lower && (upper < 1 || value <= upper);
}
