/// <summary>
/// Sends both party settings at once, so a caller that changes one must also pass the current value
/// of the other.
/// </summary>
public sealed class SetPartySettingRequest(bool isShareExp, bool isLevelSync) : RequestPacket
{
    public bool isShareExp = isShareExp;
    public bool isLevelSync = isLevelSync;

    public override void Body(Codec c)
    {
        c.Bool(ref isShareExp);
        c.Bool(ref isLevelSync);
    }
}

public sealed class SetPartySettingRespons : ResultResponsePacket;
