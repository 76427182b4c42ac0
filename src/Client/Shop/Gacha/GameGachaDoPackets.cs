/// <summary>Makes a prize draw, either a single one or a whole set of draws at once.</summary>
public sealed class GameGachaDoRequest(int gacha_no, bool do_set) : RequestPacket
{
    public int gacha_no = gacha_no;
    public bool do_set = do_set;

    public override void Body(Codec c)
    {
        c.I32(ref gacha_no);
        c.Bool(ref do_set);
    }
}

public sealed class GameGachaDoResponse : ResponsePacket
{
    public struct GainItemInfo
    {
        public int item_no;
        public short amount;

        /// <summary>Whether the prize went into storage instead of the bag.</summary>
        public bool is_garage;
        public short rare;
    }

    public struct GainPetInfo
    {
        public int pet_no, pet_symbol_item_no;
        public short amount, rare;
    }

    public ServerApiResult result;
    public GainPetInfo[]? gain_pet_infoS = [];
    public GainItemInfo[]? gain_item_infoS = [];

    /// <summary>IDs of the items that the player did not get, because there was no room for them.</summary>
    public int[]? overflowItemNoS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List16(ref gain_pet_infoS, (c, ref pet) =>
        {
            c.I32(ref pet.pet_symbol_item_no);
            c.I32(ref pet.pet_no);
            c.I16(ref pet.amount);
        });
        c.List16(ref gain_item_infoS, (c, ref item) =>
        {
            c.I32(ref item.item_no);
            c.I16(ref item.amount);
        });
        if (!c.More())
            return;
        // Reads which items went into storage. The server may send this for only some of the items, but never for more items than there
        // are.
        var places = c.Count16(gain_item_infoS.Length);
        if (places > gain_item_infoS.Length)
            throw Codec.Damaged($"it names {places} places for {gain_item_infoS.Length} things");
        c.Each(gain_item_infoS.AsSpan(0, places), (c, ref item) => c.Bool(ref item.is_garage));
        if (!c.More())
            return;
        c.List32(ref overflowItemNoS, (c, ref no) => c.I32(ref no));
        if (!c.More())
            return;
        c.Each(gain_item_infoS.AsSpan(), (c, ref item) => c.I16(ref item.rare));
        c.Each(gain_pet_infoS.AsSpan(), (c, ref pet) => c.I16(ref pet.rare));
    }
}
