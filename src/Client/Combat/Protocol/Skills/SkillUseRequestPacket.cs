/// <summary>Base class of messages that tell the server how the player's own character uses a skill on a target.</summary>
public abstract class SkillUseRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected) : RequestPacket
{
    public int outSkillNo = skillNo;
    public Vector3 outTarget = target;
    public Vector3 outPos = pos;
    public bool targetPostSelected = tgtPosSelected;

    public override void Body(Codec c)
    {
        c.I32(ref outSkillNo);
        c.Vector3(ref outTarget);
        c.Vector3(ref outPos);
        c.Bool(ref targetPostSelected);
    }
}
