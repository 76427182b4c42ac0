/// <summary>Asks about the fort in which the player is.</summary>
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
    /// <summary>What anybody may know of it. When it changed hands is not told here.</summary>
    public SiegeFortSimpleInfo simple;

    /// <summary>How many sieges in a row its owners have held it.</summary>
    public int continiou_deffence_count;
    public int economic_value;

    /// <summary>Whether something is left in its chest for the player.</summary>
    public bool exist_item;
}
