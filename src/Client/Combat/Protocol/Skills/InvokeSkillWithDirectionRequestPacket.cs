/// <summary>Tells the server that a skill of the player's own character takes effect in a direction that the player has chosen.</summary>
public sealed class InvokeSkillWithDirectionRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected, Vector3 direction)
    : SkillUseRequestPacket(skillNo, target, pos, tgtPosSelected)
{
    public Vector3 direction = direction;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.Vector3(ref direction);
    }
}
