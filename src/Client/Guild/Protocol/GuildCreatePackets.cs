public sealed class GuildCreateRequest(string? name, int cost_money) : RequestPacket
{
    public string? name = name;
    public int cost_money = cost_money;

    public override void Body(Codec c)
    {
        c.Str8(ref name);
        c.I32(ref cost_money);
    }
}

public sealed class GuildCreateRespons : ResultResponsePacket;
