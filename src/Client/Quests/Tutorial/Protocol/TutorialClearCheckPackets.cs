public sealed class TutorialClearCheckRequestPacket() : EmptyRequestPacket(PacketType.PACKET_TYPE_TUTORIAL_CLEAR_CHECK);

/// <summary>Whether the account is through with the tutorial.</summary>
public sealed class TutorialClearCheckResponsePacket : ResponsePacket
{
    public bool result;

    public override void Body(Codec c) => c.Bool(ref result);
}
