/// <summary>
/// Adds no members to DungeonClearRewardData, so changes to that base apply here too.
/// </summary>
public sealed class TechnicalBattleRewardData : DungeonClearRewardData;
