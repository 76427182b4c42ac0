/// <summary>Requests the data of the fort that the player is in.</summary>
public sealed class FortInfoDetailRequest : EmptyRequestPacket;

public sealed class FortInfoDetailResponse : ResponsePacket
{
    public SiegeFortDetailInfo? info;

    public override void Body(Codec c)
    {
        var isThere = info is not null;
        c.Bool(ref isThere);
        if (!isThere)
            return;
        var fort = info ?? default;
        SiegeFortSimpleInfo.Body(c, ref fort.simple);
        c.I32(ref fort.continiou_deffence_count);
        c.I32(ref fort.economic_value);
        c.Bool(ref fort.exist_item);
        SiegeFortSimpleInfo.RestTime(c, ref fort.simple);
        info = fort;
    }
}

public struct SiegeFortDetailInfo
{
    /// <summary>Public data of the fort. Does not contain the date on which the owner changed.</summary>
    public SiegeFortSimpleInfo simple;

    /// <summary>Number of consecutive sieges in which the owners have successfully defended the fort.</summary>
    public int continiou_deffence_count;
    public int economic_value;

    /// <summary>Whether the fort's chest still contains items for the player.</summary>
    public bool exist_item;
}
