/// <summary>Somebody who wants to join a team.</summary>
public struct OfficialPvpAppData
{
    public int char_no;

    internal void Body(Codec c) => c.I32(ref char_no);
}
