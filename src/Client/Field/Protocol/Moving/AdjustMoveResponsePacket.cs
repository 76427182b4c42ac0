/// <summary>A character approaches the target of its skill.</summary>
public sealed class AdjustMoveResponsePacket : SkillApproachPacket;
