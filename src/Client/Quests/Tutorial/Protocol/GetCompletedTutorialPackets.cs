public sealed class GetCompletedTutorialRequestPacket : EmptyRequestPacket;

/// <summary>When the account was through with the tutorial, in the server's own words.</summary>
public sealed class GetCompletedTutorialResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public string completedTutorialTime = "";

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Str8(ref completedTutorialTime);
    }
}
