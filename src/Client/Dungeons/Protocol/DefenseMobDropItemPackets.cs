/*
 * Sends the ID of a defence battle and receives item IDs; Register ties both packets to one packet
 * type.
 */
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the items that monsters drop in a defence battle.</summary>
public sealed class DefenseMobDropItemIdListRequest(int defense_id) : RequestPacket
{
    public int defense_id = defense_id;

    public override void Body(Codec c) => c.I32(ref defense_id);
}

public sealed class DefenseMobDropItemIdListResponsePacket : ResponsePacket
{
    public int[]? dropItemIdList = [];

    public override void Body(Codec c) => c.List32(ref dropItemIdList, (c, ref item) => c.I32(ref item));

    /// <summary>
    /// The runtime calls this when the module loads, so the pair is known before a request is sent.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<DefenseMobDropItemIdListRequest, DefenseMobDropItemIdListResponsePacket>(PACKET_TYPE_DEFENSE_MOBDROP_ITEM_ID_LIST);
}
