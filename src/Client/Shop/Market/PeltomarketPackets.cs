using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Asks whether the external market of the game's operator can be used.</summary>
public sealed class PeltomarketUiOpenRequestPacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}

public sealed class PeltomarketUiOpenResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Number of items that are waiting on the external market, and the maximum number; -1 while that market is closed.</summary>
    public int useSlot = -1, depositLimit = -1;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        c.I32(ref useSlot);
        c.I32(ref depositLimit);
    }
}

public sealed class PeltomarketDepositRequestPacket(long unique_id) : RequestPacket
{
    public long unique_id = unique_id;

    public override void Body(Codec c) => c.I64(ref unique_id);
}

public sealed class PeltomarketDepositResponsePacket : ResultResponsePacket;

/// <summary>Takes an item from the external market into the game.</summary>
public sealed class PeltomarketRetrieveRequestPacket(string serialCode) : RequestPacket
{
    public string? serialCode = serialCode;

    public override void Body(Codec c) => c.Str16(ref serialCode);
}

public sealed class PeltomarketRetrieveResponsePacket : ResultResponsePacket;

public sealed class PeltomarketItemListRequestPacket : RequestPacket
{
    public override void Body(Codec c)
    {
    }
}

public sealed class PeltomarketItemListResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public RetrieveItem[]? items = [];

    /// <summary>An item that is waiting on the external market.</summary>
    public struct RetrieveItem
    {
        public string? serialCode;
        public int itemNo;
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List8(ref items, (c, ref item) =>
        {
            c.Str16(ref item.serialCode);
            c.I32(ref item.itemNo);
        });
    }
}

static class PeltomarketPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<PeltomarketUiOpenRequestPacket, PeltomarketUiOpenResponsePacket>(PACKET_TYPE_PELTOMARKET_UI_OPEN);
        PacketRegistry.Add<PeltomarketDepositRequestPacket, PeltomarketDepositResponsePacket>(PACKET_TYPE_PELTOMARKET_DEPOSIT);
        PacketRegistry.Add<PeltomarketRetrieveRequestPacket, PeltomarketRetrieveResponsePacket>(PACKET_TYPE_PELTOMARKET_ITEM_RETRIEVE);
        PacketRegistry.Add<PeltomarketItemListRequestPacket, PeltomarketItemListResponsePacket>(PACKET_TYPE_PELTOMARKET_ITEM_LIST);
    }
}
