public sealed class AchieveStatusListRequest : EmptyRequestPacket;

/// <summary>Progress of the character's achievements.</summary>
public sealed class AchieveStatusListResponsePacket : ResponsePacket
{
    public AchieveStatus[]? dataS = [];

    public override void Body(Codec c) => c.List16(ref dataS, (c, ref status) =>
    {
        c.I32(ref status.achive_no);
        c.I64(ref status.value_a);
        c.I64(ref status.value_b);
    });
}

public struct AchieveStatus
{
    public int achive_no;
    public long value_a, value_b;
}
