/// <summary>
/// Takes Create and Find from DungeonData, so lookups give null.
/// </summary>
public sealed class DefenseData : DungeonData;
