/// <summary>Tells the server that the player's own character begins to cast a skill.</summary>
public sealed class CastSpellRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected = true)
    : SkillUseRequestPacket(skillNo, target, pos, tgtPosSelected);
