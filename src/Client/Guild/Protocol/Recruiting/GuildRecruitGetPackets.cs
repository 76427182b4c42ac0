/// <summary>Requests the conditions under which a guild recruits members; ID 0 is the player's own guild.</summary>
public sealed class GuildRecruitGetRequest(int guild_no) : RequestPacket
{
    public int guild_no = guild_no;

    public override void Body(Codec c) => c.I32(ref guild_no);
}

public sealed class GuildRecruitGetRespons : ResponsePacket
{
    /// <summary>Whether the guild is recruiting now. If not, the other values are those of its last recruitment.</summary>
    public bool is_recruit;
    public int amount, lv_min, lv_max;
    public string? message;
    public int policy, min_fight_power, max_fight_power;

    public override void Body(Codec c)
    {
        c.Bool(ref is_recruit);
        c.U8(ref amount);
        c.I16(ref lv_min);
        c.I16(ref lv_max);
        c.Str16(ref message);
        c.I32(ref policy);
        c.I32(ref min_fight_power);
        c.I32(ref max_fight_power);
    }
}
