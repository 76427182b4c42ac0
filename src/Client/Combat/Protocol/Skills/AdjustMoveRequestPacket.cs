/// <summary>Tells the server that the player's own character approaches the target of a skill.</summary>
public sealed class AdjustMoveRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected = true)
    : SkillUseRequestPacket(skillNo, target, pos, tgtPosSelected);
