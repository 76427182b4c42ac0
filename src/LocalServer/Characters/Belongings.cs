using static EquipListResponsePacket;

namespace LocalServer;

/// <summary>Shows players what they own and wear.</summary>
public sealed class Belongings : Feature
{
    public Belongings(Server server) : base(server)
    {
        OnPlayer<InventoryListByPageRequest>((player, request) => SendPage(player, request, new InventoryListByPageResponsePacket()));
        OnPlayer<GarageListByPageRequest>((player, request) => SendPage(player, request, new GarageListByPageResponsePacket()));
        OnPlayer<EquipListRequestPacket>((player, _) =>
        {
            var reply = new EquipListResponsePacket();
            foreach (var (slot, uid) in player.Character.Equipment)
                reply.inEquipItemList[(int)Part(slot)] = uid;
            player.Session.Send(reply);
        });
        OnPlayer<ItemInfoRequestPacket>((player, request) => player.Session.Send(InfoOf(player.Character, request.outUniqueNo)));
    }

    // Nothing is improved yet, so that every item is worth what its table says.
    ItemInfoResponsePacket InfoOf(Character owner, long uid) =>
        (Server.Items.Find(owner, uid) is { } item ? Server.Tables.itemData.Find(item.No) : null) switch
        {
            { isWeapon: true } weapon => new ItemInfoWeaponResponsePacket
            {
                inUniqueNo = uid,
                inAtkToPlayer = weapon.atkToPlayer,
                inAtkToMob = weapon.atkToMob,
                inMatkToPlayer = weapon.matkToPlayer,
                inMatkToMob = weapon.matkToMob,
            },
            { isArmor: true } armour => new ItemInfoClothingResponsePacket
            {
                inUniqueNo = uid,
                inDefToPlayer = armour.defToPlayer,
                inMdefToPlayer = armour.mdefToPlayer,
                inDefToMob = armour.defToMob,
                inMdefToMob = armour.mdefToMob,
            },
            _ => new ItemInfoUnkownResponsePacket { inUniqueNo = uid },
        };

    void SendPage(Player player, InventoryPageRequestAbstract request, ItemPageResponsePacket reply)
    {
        var length = Math.Max(Server.Tables.constData.inventoryOnePageQuantity, 1);
        var items = Server.Items.In((int)request.type, player.Character);
        reply.capacity = Bag.Capacity;
        reply.splitIdx = request.page;
        reply.maxSplit = Math.Max((items.Count + length - 1) / length, 1);
        reply.dataS = [.. items.Skip(Math.Max(request.page, 0) * length).Take(length).Select(item => new InventoryListResponsePacket.Bag
        {
            itemUniqueNo = item.Uid,
            itemNo = item.No,
            itemCount = item.Count,
            locked = item.IsLocked,
        })];
        player.Session.Send(reply);
    }

    static EquipParts Part(Slot slot) => slot switch
    {
        Slot.RightHand => EquipParts.Right,
        Slot.LeftHand => EquipParts.Left,
        Slot.Head => EquipParts.Head,
        Slot.Top => EquipParts.Top,
        Slot.Under => EquipParts.Under,
        Slot.AccessoryA => EquipParts.Accessory1,
        _ => EquipParts.Accessory2,
    };
}
