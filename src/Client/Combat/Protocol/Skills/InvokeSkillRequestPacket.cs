/// <summary>Tells the server that a skill of the player's own character takes effect.</summary>
public sealed class InvokeSkillRequestPacket(int skillNo, Vector3 target, Vector3 pos, bool tgtPosSelected)
    : SkillUseRequestPacket(skillNo, target, pos, tgtPosSelected)
{
    /// <summary>Time at which the skill took effect, in milliseconds since 1970 (UTC).</summary>
    public long invokeTime = Clock.LocalTime.ToUnixTimeMilliseconds();

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I64(ref invokeTime);
    }
}
