/// <summary>
/// Asks for the level sync status of a whole party, given by its number, and gets a result code and
/// one flag.
/// </summary>
public sealed class PartyGetLevelSyncInfoRequest(long party_no) : RequestPacket
{
    public long party_no = party_no;

    public override void Body(Codec c) => c.I64(ref party_no);
}

public sealed class PartyLevelSyncInfoResponse : ResponsePacket
{
    public ServerApiResult result;
    public bool isStatusCorrect;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Bool(ref isStatusCorrect);
    }
}
