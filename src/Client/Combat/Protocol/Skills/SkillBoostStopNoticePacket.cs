/// <summary>Skills are no longer boosted.</summary>
public sealed class SkillBoostStopNoticePacket : ResultResponsePacket;
