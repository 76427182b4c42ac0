/// <summary>
/// Inherits Create and Find from DungeonData, so it loads no dungeons.
/// </summary>
public sealed class ChallengeDungeonData : DungeonData;
