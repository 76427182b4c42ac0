using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Asks for a character with a fixed outfit, on servers that bring players of several worlds together.</summary>
public sealed class PvPvEBattleRoyalEventWorldOverCopyRequestPacket(int preset_no) : RequestPacket
{
    public int m_preset_no = preset_no;

    public PvPvEBattleRoyalEventWorldOverCopyRequestPacket() : this(0)
    {
    }

    public override int packetId => (int)PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_COPY;

    public override void Body(Codec c) => c.I32(ref m_preset_no);
}

public sealed class PvPvEBattleRoyalEventWorldOverCopyResponsePacket : ResultResponsePacket;

/// <summary>Asks for which event a room is open.</summary>
public sealed class PvPvEBattleRoyalEventGetSearchRoomInfoRequest() : EmptyRequestPacket(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_SEARCH_ROOM_INFO);

public sealed class PvPvEBattleRoyalEventGetSearchRoomInfoResponse : ResponsePacket
{
    public ServerApiResult result;
    public int evendId;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.I32(ref evendId);
    }
}

/// <summary>Asks for a place in that room. With a place, the player is brought there.</summary>
public sealed class PvPvEBattleRoyalEventRoomEntryRequest() : EmptyRequestPacket(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_ROOM_ENTRY);

public sealed class PvPvEBattleRoyalEventRoomEntryResponse : ResultResponsePacket;

/// <summary>Asks at which place the player came in.</summary>
public sealed class PvPvEBattleRoyalEventGetResultRequest() : EmptyRequestPacket(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_RESULT);

public sealed class PvPvEBattleRoyalEventGetResultResponse : ResponsePacket
{
    public int rank;

    public override void Body(Codec c) => c.I32(ref rank);
}

/// <summary>Asks where one is safe now.</summary>
public sealed class PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest()
    : EmptyRequestPacket(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_DAMAGE_IGNORE_AREA_INFO);

public sealed class PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse : ResponsePacket
{
    public float radius;
    public Vector3 centerPos;

    public override void Body(Codec c)
    {
        c.F32(ref radius);
        c.Vector3(ref centerPos);
    }
}

static class PvPvEBattleRoyalEventPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_COPY, () => new PvPvEBattleRoyalEventWorldOverCopyRequestPacket(),
            () => new PvPvEBattleRoyalEventWorldOverCopyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_SEARCH_ROOM_INFO, () => new PvPvEBattleRoyalEventGetSearchRoomInfoRequest(),
            () => new PvPvEBattleRoyalEventGetSearchRoomInfoResponse());
        PacketRegistry.Add(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_ROOM_ENTRY, () => new PvPvEBattleRoyalEventRoomEntryRequest(),
            () => new PvPvEBattleRoyalEventRoomEntryResponse());
        PacketRegistry.Add(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_RESULT, () => new PvPvEBattleRoyalEventGetResultRequest(),
            () => new PvPvEBattleRoyalEventGetResultResponse());
        PacketRegistry.Add(PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_DAMAGE_IGNORE_AREA_INFO, () => new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest(),
            () => new PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse());
    }
}
