public sealed class SkillBoostInfoRequestPacket : EmptyRequestPacket;

/// <summary>Which skills are boosted, and for how long.</summary>
public sealed class SkillBoostInfoResponsePacket : ResponsePacket
{
    public SKILLBOOST_STATE SkillBoostState;
    public int EnableTime;
    public int[]? SkillNoList = [];

    /// <summary>The server ends a boost itself, and knows no pause after it.</summary>
    public int CoolTime, RemainingEnableTime = int.MaxValue, RemainingCoolTime;

    public override void Body(Codec c)
    {
        c.U8(ref SkillBoostState);
        c.I32(ref EnableTime);
        c.Skip(12);
        c.List16(ref SkillNoList, (c, ref no) => c.I32(ref no));
    }
}
