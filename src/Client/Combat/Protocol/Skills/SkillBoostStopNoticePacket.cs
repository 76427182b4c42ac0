/// <summary>
/// Adds no fields; its arrival alone makes SkillPushes request the boost list again.
/// </summary>
public sealed class SkillBoostStopNoticePacket : ResultResponsePacket;
