/// <summary>Reasons why a player cannot enter a room.</summary>
[Flags]
public enum ConditionResult
{
    None = 0,
    NotEnoughLv = 1 << 0,
    NotEnoughRecommendInspection = 1 << 1,
    NotEnoughInspection = 1 << 2,
    /// <summary>
    /// Automatic replay restores DP only if this is the sole reason: with NotEnoughItem the value
    /// is 8 + 32 = 40, which fails its equality test.
    /// </summary>
    NotEnoughDp = 1 << 3,
    NotEnoughGp = 1 << 4,
    NotEnoughItem = 1 << 5,
    NotCreateGpCostRoom = 1 << 6,
    NotJoinParty = 1 << 7,
    NotJoinGuild = 1 << 8,
    NotJoinAlliance = 1 << 9,
    NotHavFort = 1 << 10,
    NotMatchApproveEquip = 1 << 11,
    NotEnoughRecruitInspection = 1 << 12,
}
