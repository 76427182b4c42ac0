/// <summary>
/// Fetches the party's settings for shared experience and level sync, which the reply carries after
/// a result code.
/// </summary>
public sealed class GetPartySettingRequest : EmptyRequestPacket;

public sealed class GetPartySettingRespons : ResponsePacket
{
    public ServerApiResult result;
    public bool isShareExp, isLevelSync;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Bool(ref isShareExp);
        c.Bool(ref isLevelSync);
    }
}
