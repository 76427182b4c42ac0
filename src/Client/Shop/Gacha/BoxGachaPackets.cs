using System.Runtime.CompilerServices;
using static PacketType;

static class BoxGachaPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<BoxGachaLineupInfoRequestPacket, BoxGachaLineupInfoResponsePacket>(PACKET_TYPE_BOXGACHA_GET_LINEUP_INFO);
        PacketRegistry.Add<BoxGachaDrawRequestPacket, BoxGachaDrawResponsePacket>(PACKET_TYPE_BOXGACHA_DRAW_DO);
        PacketRegistry.Add<BoxGachaNextLineupRequestPacket, BoxGachaNextLineupResponsePacket>(PACKET_TYPE_BOXGACHA_NEXT_LINEUP);
    }
}

/// <summary>Requests the remaining prizes of a prize box. Box 0 is the one from which the player currently draws.</summary>
public sealed class BoxGachaLineupInfoRequestPacket(int lineup_id, int box_no) : RequestPacket
{
    public int lineup_id = lineup_id, box_no = box_no;

    public override void Body(Codec c)
    {
        c.I32(ref lineup_id);
        c.I32(ref box_no);
    }
}

public sealed class BoxGachaLineupInfoResponsePacket : ResponsePacket
{
    public struct BoxGachaInfo
    {
        /// <summary>Item that can be won, and the number of pieces that the winner gets.</summary>
        public int item_id, item_count;

        /// <summary>How often this prize is still in the box, and how often it was in the full box.</summary>
        public int box_count, total_box_count;
        public bool reset_flg;
    }

    public ServerApiResult result;
    public int box_no;
    public BoxGachaInfo[]? infoS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref box_no);
        c.List16(ref infoS, (c, ref info) =>
        {
            c.I32(ref info.item_id);
            c.I32(ref info.item_count);
            c.I32(ref info.box_count);
            c.Bool(ref info.reset_flg);
            c.I32(ref info.total_box_count);
        });
    }
}

public sealed class BoxGachaDrawRequestPacket(int lineup_id, int box_no, int gacha_num) : RequestPacket
{
    public int lineup_id = lineup_id, box_no = box_no, gacha_num = gacha_num;

    public override void Body(Codec c)
    {
        c.I32(ref lineup_id);
        c.I32(ref box_no);
        c.I32(ref gacha_num);
    }
}

public sealed class BoxGachaDrawResponsePacket : ResponsePacket
{
    public struct GetPetInfo
    {
        public int item_no, pet_no;
        public short amount;
        public bool reset_flg;
    }

    public struct GetItemInfo
    {
        public int item_no, item_amount;
        public bool reset_flg;

        /// <summary>Whether the prize went into storage instead of the bag.</summary>
        public bool garage_flg;
    }

    public ServerApiResult result;
    public GetPetInfo[]? get_pet_infoS = [];
    public GetItemInfo[]? get_item_infoS = [];

    /// <summary>IDs of the items that the player did not get, because there was no room for them.</summary>
    public int[]? overflowItemNoS = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List16(ref get_pet_infoS, (c, ref pet) =>
        {
            c.I32(ref pet.item_no);
            c.I32(ref pet.pet_no);
            c.I16(ref pet.amount);
            c.Bool(ref pet.reset_flg);
        });
        c.List16(ref get_item_infoS, (c, ref item) =>
        {
            c.I32(ref item.item_no);
            c.I32(ref item.item_amount);
            c.Bool(ref item.reset_flg);
            c.Bool(ref item.garage_flg);
        });
        c.List32(ref overflowItemNoS, (c, ref no) => c.I32(ref no));
    }
}

/// <summary>Gives up the current prize box and continues with the next one.</summary>
public sealed class BoxGachaNextLineupRequestPacket(int lineup_id, int box_no) : RequestPacket
{
    public int lineup_id = lineup_id, box_no = box_no;

    public override void Body(Codec c)
    {
        c.I32(ref lineup_id);
        c.I32(ref box_no);
    }
}

public sealed class BoxGachaNextLineupResponsePacket : ResultResponsePacket;
