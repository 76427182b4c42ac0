/// <summary>Starts recruiting members for the guild; an amount of 0 stops it.</summary>
public sealed class GuildRecruitSetRequest : RequestPacket
{
    public int guild_no;
    public int amount, lv_min, lv_max;
    public string? message;
    public int policy, min_fight_power, max_fight_power;

    public override void Body(Codec c)
    {
        c.I32(ref guild_no);
        c.U8(ref amount);
        c.I16(ref lv_min);
        c.I16(ref lv_max);
        c.Str16(ref message);
        c.I32(ref policy);
        c.I32(ref min_fight_power);
        c.I32(ref max_fight_power);
    }
}

public sealed class GuildRecruitSetRespons : ResultResponsePacket;
