/*
 * Defines the exchanges for events whose rewards are paid into an outside wallet: listing an NPC's
 * events, handing in items for one, registering the wallet address and asking for the registered
 * one. CommonApi builds the requests, and each Body passes the fields to the codec in the order in
 * which they travel. Register links each request and response class to its packet type when the
 * module loads.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the events of an NPC whose rewards are paid into a wallet outside of the game.</summary>
public sealed class GetVirtualCurrencyListRequestPacket(int shopNo) : RequestPacket
{
    public int shopNo = shopNo;

    public override void Body(Codec c) => c.I32(ref shopNo);
}

/// <summary>
/// Has no Body of its own: the lambda in GetVirtualCurrencyListResponsePacket passes the fields to
/// the codec, so a new field that should travel must be added there too.
/// </summary>
public struct VirtualCurrencyInfo
{
    public int eventNo, accountNo, characterNo, applyCount;
    /// <summary>
    /// Both times stay text here; nothing in this struct or its packet parses them.
    /// </summary>
    public string? startTime, endTime;
}

public sealed class GetVirtualCurrencyListResponsePacket : ResponsePacket
{
    public VirtualCurrencyInfo[]? virtualCurrencyInfoList = [];

    public override void Body(Codec c) => c.List32(ref virtualCurrencyInfoList, (c, ref info) =>
    {
        c.I32(ref info.eventNo);
        c.I32(ref info.accountNo);
        c.I32(ref info.characterNo);
        c.I32(ref info.applyCount);
        c.Str16(ref info.startTime);
        c.Str16(ref info.endTime);
    });
}

/// <summary>Hands in items for an event whose reward is paid into the player's external wallet.</summary>
public sealed class ApplyVirtualCurrencyRequestPacket(int eventNo, long itemUid, int lot) : RequestPacket
{
    public int eventNo = eventNo;
    public long itemUid = itemUid;
    public int lot = lot;

    public override void Body(Codec c)
    {
        c.I32(ref eventNo);
        c.I64(ref itemUid);
        c.I32(ref lot);
    }
}

public sealed class ApplyVirtualCurrencyResponsePacket : ResultResponsePacket;

/// <summary>Registers the address of the player's external wallet.</summary>
public sealed class AddressVirtualCurrencyRequestPacket(string address) : RequestPacket
{
    public string? address = address;

    /// <summary>
    /// The address is sent with Str8, while RegisteredAddressVirtualCurrencyResponsePacket receives
    /// it with Str16. The two formats differ, so neither call can be copied to the other.
    /// </summary>
    public override void Body(Codec c) => c.Str8(ref address);
}

public sealed class AddressVirtualCurrencyResponsePacket : ResultResponsePacket;

public sealed class RegisteredAddressVirtualCurrencyRequestPacket : RequestPacket
{
    /// <summary>
    /// Empty because the packet type alone says what is asked.
    /// </summary>
    public override void Body(Codec c)
    {
    }
}

public sealed class RegisteredAddressVirtualCurrencyResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public string? address;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        // Follows the result without a condition, so a reply that reports a failure must still
        // contain a string here.
        c.Str16(ref address);
    }
}

static class VirtualCurrencyPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GetVirtualCurrencyListRequestPacket, GetVirtualCurrencyListResponsePacket>(PACKET_TYPE_VIRTUAL_CURRENCY_LIST);
        PacketRegistry.Add<ApplyVirtualCurrencyRequestPacket, ApplyVirtualCurrencyResponsePacket>(PACKET_TYPE_VIRTUAL_CURRENCY_APPLY);
        PacketRegistry.Add<AddressVirtualCurrencyRequestPacket, AddressVirtualCurrencyResponsePacket>(PACKET_TYPE_VIRTUAL_CURRENCY_ADDRESS);
        PacketRegistry.Add<RegisteredAddressVirtualCurrencyRequestPacket, RegisteredAddressVirtualCurrencyResponsePacket>(
            PACKET_TYPE_VIRTUAL_CURRENCY_REGISTERED_ADDRESS);
    }
}
