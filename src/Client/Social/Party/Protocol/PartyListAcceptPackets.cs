/// <summary>
/// Requests the parties that are looking for members in the player's channel (one of several parallel copies of the maps).
/// </summary>
public sealed class PartyListAcceptRequest(bool areapartyflg, double latitude, double longitude) : RequestPacket
{
    bool isAll = true;
    public bool areapartyflg = areapartyflg;
    public double latitude = latitude, longitude = longitude;

    public override void Body(Codec c)
    {
        c.Bool(ref isAll);
        if (!c.More(areapartyflg))
            return;
        c.Bool(ref areapartyflg);
        c.F64(ref latitude);
        c.F64(ref longitude);
    }
}

/// <summary>Requests the parties that are looking for members, on all maps and in all channels (parallel copies of the maps).</summary>
public sealed class PartyListAcceptAllChannelRequest : RequestPacket
{
    bool isAll = true;

    public override void Body(Codec c) => c.Bool(ref isAll);
}

public sealed class PartyListAcceptResponse() : PartyAcceptListResponse(hasChannels: false);

public sealed class PartyListAcceptAllChannelResponse() : PartyAcceptListResponse(hasChannels: true);

public abstract class PartyAcceptListResponse(bool hasChannels) : ResponsePacket
{
    const string Unknown = "????";

    public PartyAcceptInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List8(ref infoS, (c, ref info) =>
        {
            c.SeatNoLo(ref info.seatNo);
            c.U8(ref info.amount);
            c.U8(ref info.minLv);
            c.U8(ref info.maxLv);
            c.Str8(ref info.comment);
            c.Str8(ref info.password);
            info.leader_name ??= Unknown;
        });
        if (c.More())
            Leaders(c, infoS);
        if (c.More())
            c.Each(infoS, (c, ref info) => c.SeatNoHi(ref info.seatNo));
        if (hasChannels && c.More())
            c.Each(infoS, (c, ref info) => c.I32(ref info.channel_no));
        if (c.More())
            c.Each(infoS, (c, ref info) => c.I64(ref info.party_no));
        if (c.More())
            c.Each(infoS, (c, ref info) =>
            {
                c.U8(ref info.minReincarnation);
                c.U8(ref info.maxReincarnation);
            });
        // The levels above were sent with one byte each, which is too small for high levels. So they are sent again with two bytes.
        if (c.More())
            c.Each(infoS, (c, ref info) =>
            {
                c.I16(ref info.minLv);
                c.I16(ref info.maxLv);
            });
        if (c.More())
            c.Each(infoS, (c, ref info) =>
            {
                c.I32(ref info.min_fighting_power);
                c.I32(ref info.max_fighting_power);
            });
    }

    static void Leaders(Codec c, PartyAcceptInfo[] infos)
    {
        var hasLeaders = Array.Exists(infos, info => info.leader_no != 0);
        c.Bool(ref hasLeaders);
        if (!hasLeaders)
            return;
        c.Each(infos, (c, ref info) =>
        {
            c.I32(ref info.leader_no);
            c.Str8(ref info.leader_name);
        });
    }
}
