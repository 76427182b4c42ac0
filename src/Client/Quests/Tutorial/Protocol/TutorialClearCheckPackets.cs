public sealed class TutorialClearCheckRequestPacket : EmptyRequestPacket;

/// <summary>Whether the account has finished the tutorial.</summary>
public sealed class TutorialClearCheckResponsePacket : ResponsePacket
{
    public bool result;

    public override void Body(Codec c) => c.Bool(ref result);
}
