/// <summary>Remaining battles of the player's guild in a cup, and whether the player has seen the start of its final rounds.</summary>
public struct OGvGGetAffTableData
{
    public int char_no, guild_no, possTimes, final_flg;

    internal void Body(Codec c)
    {
        c.I32(ref char_no);
        c.I32(ref guild_no);
        c.I32(ref possTimes);
        c.I32(ref final_flg);
    }
}
