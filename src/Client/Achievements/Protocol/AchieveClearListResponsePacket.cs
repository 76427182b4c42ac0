public sealed class AchieveClearListResponsePacket : ResponsePacket
{
    long[]? _unused1, _unused2;

    public AchieveClearInfo[]? clear_achieveS = [];
    public int[]? working_achieve_noS = [];

    public override void Body(Codec c)
    {
        c.List8(ref _unused1, (c, ref bits) => c.I64(ref bits));
        c.List8(ref _unused2, (c, ref bits) => c.I64(ref bits));
        c.List16(ref clear_achieveS, (c, ref clear) =>
        {
            c.I32(ref clear.achive_no);
            c.Bool(ref clear.gained);
        });
        var hasWorking = working_achieve_noS is { Length: > 0 };
        c.Bool(ref hasWorking);
        if (hasWorking)
            c.List16(ref working_achieve_noS, (c, ref no) => c.I32(ref no));
    }
}
