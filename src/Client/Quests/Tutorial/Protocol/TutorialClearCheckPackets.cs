public sealed class TutorialClearCheckRequestPacket : EmptyRequestPacket;

/// <summary>Whether the account is through with the tutorial.</summary>
public sealed class TutorialClearCheckResponsePacket : ResponsePacket
{
    public bool result;

    public override void Body(Codec c) => c.Bool(ref result);
}
