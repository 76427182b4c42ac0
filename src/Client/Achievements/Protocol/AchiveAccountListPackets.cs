public sealed class AchiveAccountListRequest : EmptyRequestPacket;

/// <summary>Achievements that are shared by all characters of an account.</summary>
public sealed class AchiveAccountListResponse : ResponsePacket
{
    public AchieveClearInfo[]? clearS = [];
    public AchieveStatus[]? statusS = [];

    public override void Body(Codec c)
    {
        c.List16(ref clearS, (c, ref clear) => c.I32(ref clear.achive_no));
        c.List16(ref statusS, (c, ref status) =>
        {
            c.I32(ref status.achive_no);
            c.I64(ref status.value_a);
        });
    }
}
