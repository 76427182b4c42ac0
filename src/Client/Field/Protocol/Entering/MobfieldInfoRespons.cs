/// <summary>
/// Lists map channels and their utilisation, in reply to a MobfieldInfoRequest.
/// </summary>
public sealed class MobfieldInfoRespons : ResponsePacket
{
    public MobfieldInfo[]? infoS = [];

    public override void Body(Codec c) => c.List16(ref infoS, (c, ref info) =>
    {
        // This byte is not stored, but without the skip all following fields would be misaligned.
        c.Skip(1);
        c.U8(ref info.channel);
        c.I32(ref info.field_no);
        c.I16(ref info.connection_status_percent);
    });
}
