/// <summary>
/// Adds no members to DungeonData, so changes to that base apply here too.
/// </summary>
public sealed class TechnicalBattleData : DungeonData;
