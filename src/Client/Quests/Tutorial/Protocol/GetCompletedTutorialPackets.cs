public sealed class GetCompletedTutorialRequestPacket : EmptyRequestPacket;

/// <summary>Time at which the account finished the tutorial, as text.</summary>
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
