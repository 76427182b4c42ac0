public sealed class PetChangeStateResponse : ResultResponsePacket;
public sealed class PetDrawAllFromShopResponse : ResultResponsePacket;
public sealed class PetEvolveResponse : ResultResponsePacket;
public sealed class PetDrawSpecialEventResponse : ResultResponsePacket;
public sealed class PetFeedResponse : ResultResponsePacket;
public sealed class PetCaseCrystallizeResponse : ResultResponsePacket;
public sealed class PetCaseRestoreResponse : ResultResponsePacket;
public sealed class PetConvertItemResponsePacket : ResultResponsePacket;

/// <summary>Bonuses that a pet gives to the character whom it accompanies.</summary>
public sealed class PetGetStatusEffectResponse : ResponsePacket
{
    public struct Info
    {
        public int add_hp, add_sp, add_str, add_vit, add_int, add_men, add_dex;
    }

    /// <summary>Bonuses of the pet; null if the pet is unknown.</summary>
    public Info? info;

    public override void Body(Codec c)
    {
        var isThere = info is not null;
        var values = info.GetValueOrDefault();
        c.Bool(ref isThere);
        info = null;
        if (!isThere)
            return;
        c.I32(ref values.add_hp);
        c.I32(ref values.add_sp);
        c.I16(ref values.add_str);
        c.I16(ref values.add_vit);
        c.I16(ref values.add_int);
        c.I16(ref values.add_men);
        c.I16(ref values.add_dex);
        info = values;
    }
}

public sealed class PetMixResponse : ResponsePacket
{
    public ServerApiResult result;
    public bool critical_suc;
    public int after_lv, gain_exp, cost_money;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.Bool(ref critical_suc);
        c.U16(ref after_lv);
        c.I32(ref gain_exp);
        c.I32(ref cost_money);
    }
}

public sealed class PetSellResponse : ResponsePacket
{
    public ServerApiResult result;
    public int sum_price;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref sum_price);
    }
}

/// <summary>Tells the client which pet now accompanies a character.</summary>
public sealed class PetEquippingStateResponse : ResponsePacket
{
    public SeatNo seatNo;
    public int pet_no;

    public override void Body(Codec c)
    {
        c.U16(ref seatNo);
        c.I32(ref pet_no);
    }
}

public struct PetCollectionData
{
    public int pet_no;
}

/// <summary>Kinds of pets that the player has owned so far.</summary>
public sealed class PetCollectionListingResponse : ResponsePacket
{
    public PetCollectionData[]? pets;

    public override void Body(Codec c) => c.List16(ref pets, static (Codec c, ref PetCollectionData pet) => c.I32(ref pet.pet_no));
}

/// <summary>Pets that are stored in the pet case, a container whose pets give bonuses.</summary>
public sealed class PetCaseListResponse : ResponsePacket
{
    public struct PetCaseInfo
    {
        public int pet_uid, pet_no;
    }

    public int capacity;
    public PetCaseInfo[]? pets;

    public override void Body(Codec c)
    {
        c.U16(ref capacity);
        c.List16(ref pets, static (Codec c, ref PetCaseInfo pet) =>
        {
            c.I32(ref pet.pet_uid);
            c.I32(ref pet.pet_no);
        });
    }
}

/// <summary>Total bonuses of all pets in the pet case.</summary>
public sealed class PetCaseGetStatusEffectResponse : ResponsePacket
{
    public struct PetCaseStatusInfo
    {
        public int add_hp, add_sp, add_str, add_int, add_vit, add_men, add_dex;
    }

    public PetCaseStatusInfo info;

    public override void Body(Codec c)
    {
        c.I32(ref info.add_hp);
        c.I32(ref info.add_sp);
        c.I32(ref info.add_str);
        c.I32(ref info.add_int);
        c.I32(ref info.add_vit);
        c.I32(ref info.add_men);
        c.I32(ref info.add_dex);
    }
}
