public sealed class PartyGetAcceptStateRequestPacket : EmptyRequestPacket;

/// <summary>Whether the party is looking for members.</summary>
public sealed class PartyGetAcceptStateResponsePacket : ResponsePacket
{
    public bool isAcceptFlg;

    public override void Body(Codec c) => c.Bool(ref isAcceptFlg);
}
