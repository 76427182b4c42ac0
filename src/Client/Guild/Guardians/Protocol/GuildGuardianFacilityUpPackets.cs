/// <summary>Hands in items that give experience to the facilities for guardians.</summary>
public sealed class GuildGuardianFacilityUpRequest(int num, int[] item_no, int[] amout, int[] type, long[] item_uid) : RequestPacket
{
    /// <summary>Facility type of items that are not meant for a particular facility.</summary>
    const int Any = -1;

    public int num = num;
    public int[] item_no = item_no, amout = amout, type = type;
    public long[] item_uid = item_uid;

    public GuildGuardianFacilityUpRequest(int num, int[] item_no, int[] amout) : this(num, item_no, amout, [.. Enumerable.Repeat(Any, num)])
    {
    }

    public GuildGuardianFacilityUpRequest(int num, int[] item_no, int[] amout, int[] type) : this(num, item_no, amout, type, new long[num])
    {
    }

    public override void Body(Codec c)
    {
        num = c.Count32(num);
        if (c.Reading)
        {
            item_no = new int[num];
            amout = new int[num];
            type = new int[num];
            item_uid = new long[num];
        }
        for (var i = 0; i < num; i++)
        {
            c.I32(ref item_no[i]);
            c.I32(ref amout[i]);
        }
        c.Each(type.AsSpan(), (c, ref kind) => c.I32(ref kind));
        c.Each(item_uid.AsSpan(), (c, ref uid) => c.I64(ref uid));
    }
}

public sealed class GuildGuardianFacilityUpResponse : ResultResponsePacket;

/// <summary>Requests the experience and levels of the facilities for guardians.</summary>
public sealed class GuildGuardianGetFacilityInfoRequest : EmptyRequestPacket;

public sealed class GuildGuardianGetFacilityInfoResponse : ResponsePacket
{
    public FacilityData[]? infoS = [];

    public override void Body(Codec c) => c.List32(ref infoS, (c, ref facility) =>
    {
        c.I32(ref facility.facility_no);
        c.I64(ref facility.exp_long);
    });
}

public struct FacilityData
{
    /// <summary>ID of the level that the facility has reached.</summary>
    public int facility_no;
    public long exp_long;
}
