/// <summary>
/// Holds one team member and passes its fields through the codec in message order.
/// </summary>
public struct OfficialPvPteamMemberData
{
    public int char_no;
    public string? charName;
    public int featureNo, level;

    internal void Body(Codec c)
    {
        c.I32(ref char_no);
        c.Str8(ref charName);
        c.I32(ref featureNo);
        c.I32(ref level);
    }
}
