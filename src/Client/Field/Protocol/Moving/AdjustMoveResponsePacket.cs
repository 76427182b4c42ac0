/// <summary>Somebody approaches the target of a skill.</summary>
public sealed class AdjustMoveResponsePacket : SkillApproachPacket;
