/// <summary>Reports that a character moves towards the target of its skill.</summary>
public sealed class AdjustMoveResponsePacket : SkillApproachPacket;
