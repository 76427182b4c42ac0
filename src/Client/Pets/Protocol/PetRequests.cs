public sealed class PetListingRequest : EmptyRequestPacket;

/// <summary>Locks or unlocks a pet, and sets whether it accompanies the character. Null leaves a state unchanged.</summary>
public sealed class PetChangeStateRequest(long pet_uid, bool? lock_flg, int? taking_mode) : RequestPacket
{
    const int Unchanged = byte.MaxValue;

    public long pet_uid = pet_uid;
    public bool? lock_flg = lock_flg;
    public int? taking_mode = taking_mode;

    public override void Body(Codec c)
    {
        c.I64(ref pet_uid);
        var locking = lock_flg is { } isLocked ? isLocked ? 1 : 0 : Unchanged;
        var taking = taking_mode ?? Unchanged;
        c.U8(ref locking);
        c.U8(ref taking);
        lock_flg = locking == Unchanged ? null : locking != 0;
        taking_mode = taking == Unchanged ? null : taking & byte.MaxValue;
    }
}

/// <summary>Requests the bonuses of a pet. The player's own pets are identified by their unique ID, all others by kind and level.</summary>
public sealed class PetGetStatusEffectRequest(long pet_uid, int pet_no, int pet_lv) : RequestPacket
{
    public long pet_uid = pet_uid;
    public int pet_no = pet_no, pet_lv = pet_lv;

    public override void Body(Codec c)
    {
        c.I64(ref pet_uid);
        c.I32(ref pet_no);
        c.I16(ref pet_lv);
    }
}

public sealed class PetMixRequest(long pet_uid, long[] cost_pet_uidS, bool calc_only) : RequestPacket
{
    public long pet_uid = pet_uid;
    public long[]? cost_pet_uidS = cost_pet_uidS;

    /// <summary>Whether the server should only calculate the result, without using up any pets.</summary>
    public bool calc_only = calc_only;

    public override void Body(Codec c)
    {
        c.I64(ref pet_uid);
        c.List8(ref cost_pet_uidS, static (Codec c, ref long uid) => c.I64(ref uid));
        c.Bool(ref calc_only);
    }
}

public sealed class PetSellRequest(long[] pet_uidS) : RequestPacket
{
    public long[]? pet_uidS = pet_uidS;

    public override void Body(Codec c) => c.List8(ref pet_uidS, static (Codec c, ref long uid) => c.I64(ref uid));
}

public sealed class PetDrawAllFromShopRequest : EmptyRequestPacket;

public sealed class PetCollectionListingRequest : EmptyRequestPacket;

/// <summary>Requests the player's first pet, of the chosen kind. Every player can do this once.</summary>
public sealed class PetDrawSpecialEventRequest(int pet_no) : RequestPacket
{
    public int pet_no = pet_no;

    public override void Body(Codec c) => c.I32(ref pet_no);
}

public sealed class PetFeedRequest(long pet_uid, MinimumItemInfo[] cost_itemS) : RequestPacket
{
    public long pet_uid = pet_uid;
    public MinimumItemInfo[]? cost_itemS = cost_itemS;

    public override void Body(Codec c)
    {
        c.I64(ref pet_uid);
        c.List16(ref cost_itemS, static (Codec c, ref MinimumItemInfo item) =>
        {
            c.I64(ref item.item_uid);
            c.I16(ref item.item_amount);
        });
    }
}

public sealed class PetCaseCrystallizeRequest(long pet_uid, int targetIndex = -1) : RequestPacket
{
    public long pet_uid = pet_uid;
    public int targetIndex = targetIndex;

    public override void Body(Codec c)
    {
        c.I64(ref pet_uid);
        c.I32(ref targetIndex);
    }
}

public sealed class PetCaseListRequest : EmptyRequestPacket;

public sealed class PetCaseGetStatusEffectRequest : EmptyRequestPacket;

/// <summary>Base class of the requests that only need the unique ID of a pet.</summary>
public abstract class PetRequest(long pet_uid) : RequestPacket
{
    public long pet_uid = pet_uid;
    public sealed override void Body(Codec c) => c.I64(ref pet_uid);
}

public sealed class PetEvolveRequest(long pet_uid) : PetRequest(pet_uid);

public sealed class PetCaseRestoreRequest(long pet_uid) : PetRequest(pet_uid);

/// <summary>Releases a pet for good. The player gets a keepsake item in exchange.</summary>
public sealed class PetConvertItemPacket(long pet_uid) : PetRequest(pet_uid);
