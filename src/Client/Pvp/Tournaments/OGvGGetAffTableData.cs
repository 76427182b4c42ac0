/// <summary>
/// Number of battles that the player's guild can still fight in a tournament, and whether the player has seen the start of the final
/// rounds.
/// </summary>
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
