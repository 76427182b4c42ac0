/// <summary>Base class of requests that use a stone to change the element of an item.</summary>
public abstract class WeaponElementRequest(long wepon_uid, int insitem_no) : RequestPacket
{
    public long wepon_uid = wepon_uid;
    public int insitem_no = insitem_no;

    public sealed override void Body(Codec c)
    {
        c.I64(ref wepon_uid);
        c.I32(ref insitem_no);
    }
}

/// <summary>Request to give an item the element of a stone.</summary>
public sealed class WeaponElementAddRequest(long wepon_uid, int insitem_no) : WeaponElementRequest(wepon_uid, insitem_no);

public sealed class WeaponElementAddResponse : ResultResponsePacket;

/// <summary>Request to strengthen the element of an item.</summary>
public sealed class WeaponElementStrRequest(long wepon_uid, int insitem_no) : WeaponElementRequest(wepon_uid, insitem_no);

public sealed class WeaponElementStrResponse : ResultResponsePacket;

public sealed class WeaponElementRemoveRequest(long wepon_uid) : RequestPacket
{
    public long wepon_uid = wepon_uid;

    public override void Body(Codec c) => c.I64(ref wepon_uid);
}

public sealed class WeaponElementRemoveResponse : ResultResponsePacket;
