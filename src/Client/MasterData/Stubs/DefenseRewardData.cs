/// <summary>
/// Inherits all its behaviour from DungeonClearRewardData, whose Create returns false.
/// </summary>
public sealed class DefenseRewardData : DungeonClearRewardData;
