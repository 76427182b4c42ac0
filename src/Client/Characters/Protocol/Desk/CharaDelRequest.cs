/// <summary>
/// Asks the server to delete the character with this number.
/// </summary>
public sealed class CharaDelRequest(int playerNo) : RequestPacket
{
    public int playerNo = playerNo;

    public override void Body(Codec c) => c.I32(ref playerNo);
}
