using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests a copy of the character with fixed equipment. Used on servers where players of several game worlds meet.</summary>
public sealed class PvPvEBattleRoyalEventWorldOverCopyRequestPacket(int preset_no) : RequestPacket
{
    public int m_preset_no = preset_no;

    public override void Body(Codec c) => c.I32(ref m_preset_no);
}

public sealed class PvPvEBattleRoyalEventWorldOverCopyResponsePacket : ResultResponsePacket;

/// <summary>Requests the event for which a room is currently open.</summary>
public sealed class PvPvEBattleRoyalEventGetSearchRoomInfoRequest : EmptyRequestPacket;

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

/// <summary>Requests a place in the event's open room. If there is one, the server moves the player there.</summary>
public sealed class PvPvEBattleRoyalEventRoomEntryRequest : EmptyRequestPacket;

public sealed class PvPvEBattleRoyalEventRoomEntryResponse : ResultResponsePacket;

/// <summary>Requests the player's final position.</summary>
public sealed class PvPvEBattleRoyalEventGetResultRequest : EmptyRequestPacket;

public sealed class PvPvEBattleRoyalEventGetResultResponse : ResponsePacket
{
    public int rank;

    public override void Body(Codec c) => c.I32(ref rank);
}

/// <summary>Requests the area in which players take no damage.</summary>
public sealed class PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest
    : EmptyRequestPacket;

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
        PacketRegistry.Add<PvPvEBattleRoyalEventWorldOverCopyRequestPacket, PvPvEBattleRoyalEventWorldOverCopyResponsePacket>(
            PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_COPY);
        PacketRegistry.Add<PvPvEBattleRoyalEventGetSearchRoomInfoRequest, PvPvEBattleRoyalEventGetSearchRoomInfoResponse>(
            PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_SEARCH_ROOM_INFO);
        PacketRegistry.Add<PvPvEBattleRoyalEventRoomEntryRequest, PvPvEBattleRoyalEventRoomEntryResponse>(
            PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_ROOM_ENTRY);
        PacketRegistry.Add<PvPvEBattleRoyalEventGetResultRequest, PvPvEBattleRoyalEventGetResultResponse>(
            PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_RESULT);
        PacketRegistry.Add<PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoRequest, PvPvEBattleRoyalEventGetDamageIgnoreAreaInfoResponse>(
            PACKET_TYPE_PVPVE_BATTLE_ROYAL_EVENT_GET_DAMAGE_IGNORE_AREA_INFO);
    }
}
