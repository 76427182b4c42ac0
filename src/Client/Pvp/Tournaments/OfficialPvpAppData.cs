/// <summary>A player who has applied to join a team.</summary>
public struct OfficialPvpAppData
{
    public int char_no;

    internal void Body(Codec c) => c.I32(ref char_no);
}
