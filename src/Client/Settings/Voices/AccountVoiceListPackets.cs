public sealed class AccountVoiceListRequestPacket : EmptyRequestPacket;

/// <summary>IDs of the voice lines that the account may use.</summary>
public sealed class AccountVoiceListResponsePacket : ResponsePacket
{
    public int[]? voice_id = [];

    public override void Body(Codec c) => c.List32(ref voice_id, (c, ref id) => c.I32(ref id));
}
