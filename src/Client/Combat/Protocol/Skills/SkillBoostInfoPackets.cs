public sealed class SkillBoostInfoRequestPacket : EmptyRequestPacket;

/// <summary>Tells the client which skills are boosted, and for how long.</summary>
public sealed class SkillBoostInfoResponsePacket : ResponsePacket
{
    public SKILLBOOST_STATE SkillBoostState;
    public int EnableTime;
    public int[]? SkillNoList = [];

    /// <summary>
    /// Fixed values, because the message does not contain them. The server ends the boost itself, and there is no cooldown after it.
    /// </summary>
    public int CoolTime, RemainingEnableTime = int.MaxValue, RemainingCoolTime;

    public override void Body(Codec c)
    {
        c.U8(ref SkillBoostState);
        c.I32(ref EnableTime);
        c.Skip(12);
        c.List16(ref SkillNoList, (c, ref no) => c.I32(ref no));
    }
}
