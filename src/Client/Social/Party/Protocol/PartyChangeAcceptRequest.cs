/// <summary>Base class of the requests with which a party starts or stops looking for members.</summary>
public abstract class PartyChangeAcceptRequestBase(bool enable, int amount, int minLv, int maxLv, string? comment, string? password, int min_fighting_power,
    int max_fighting_power) : RequestPacket
{
    public bool enable = enable;
    public int amount = amount, minLv = minLv, maxLv = maxLv;
    public string? comment = comment, password = password;
    public int min_fighting_power = min_fighting_power, max_fighting_power = max_fighting_power;
    public int party_type;

    public override void Body(Codec c)
    {
        c.Bool(ref enable);
        c.U8(ref amount);
        c.U8(ref minLv);
        c.U8(ref maxLv);
        c.Str8(ref comment);
        c.Str8(ref password);
    }
}

/// <summary>
/// Starts or stops looking for members in the player's channel (one of several parallel copies of the maps), or among players who are
/// nearby in the real world.
/// </summary>
public sealed class PartyChangeAcceptRequest(
    bool enable, int amount, int minLv, int maxLv, string? comment, string? password,
    int min_fighting_power, int max_fighting_power)
    : PartyChangeAcceptRequestBase(enable, amount, minLv, maxLv, comment, password, min_fighting_power, max_fighting_power)
{
    const int AreaParty = 1;

    public double latitude, longitude;

    public PartyChangeAcceptRequest(bool enable, int amount, int minLv, int maxLv, string? comment, string? password, int min_fighting_power,
        double latitude, double longitude, int max_fighting_power)
        : this(enable, amount, minLv, maxLv, comment, password, min_fighting_power, max_fighting_power)
    {
        party_type = AreaParty;
        this.latitude = latitude;
        this.longitude = longitude;
    }

    public override void Body(Codec c)
    {
        base.Body(c);
        c.I32(ref min_fighting_power);
        c.I32(ref max_fighting_power);
        if (!c.More(party_type == AreaParty))
            return;
        c.I32(ref party_type);
        c.F64(ref latitude);
        c.F64(ref longitude);
        c.I16(ref minLv);
        c.I16(ref maxLv);
    }
}

/// <summary>Starts or stops looking for members in all channels (parallel copies of the maps).</summary>
public sealed class PartyChangeAcceptAllChannelRequest(bool enable, int amount, int minLv, int maxLv, string? comment, string? password,
    int minReincarnationCount, int maxReincarnationCount, int min_fighting_power, int max_fighting_power)
    : PartyChangeAcceptRequestBase(enable, amount, minLv, maxLv, comment, password, min_fighting_power, max_fighting_power)
{
    public int minReincarnationCount = minReincarnationCount, maxReincarnationCount = maxReincarnationCount;

    public override void Body(Codec c)
    {
        base.Body(c);
        c.U8(ref minReincarnationCount);
        c.U8(ref maxReincarnationCount);
        c.I32(ref party_type);
        c.I16(ref minLv);
        c.I16(ref maxLv);
        c.I32(ref min_fighting_power);
        c.I32(ref max_fighting_power);
    }
}
