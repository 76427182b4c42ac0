namespace LocalServer;

/// <summary>Shows players what they own and wear.</summary>
public sealed class Belongings : Feature
{
    public Belongings(Server server) : base(server)
    {
        OnPlayer<InventoryListByPageRequest>(SendPage<InventoryListByPageResponsePacket>);
        OnPlayer<InventoryListByPageVer2Request>(SendPage<InventoryListByPageVer2ResponsePacket>);
        OnPlayer<GarageListByPageRequest>(SendPage<GarageListByPageResponsePacket>);
        OnPlayer<InventoryListRequestPacket>((player, _) => player.Session.Send(new InventoryListResponsePacket
        {
            inBagFrameCount = Bag.Capacity,
            inBag = List(player, InventoryType.BAG),
        }));
        OnPlayer<GarageListRequest>((player, request) => player.Session.Send(new GarageListResponsePacket
        {
            capacity = Bag.Capacity,
            dataS = List(player, request.type),
        }));
        OnPlayer<InventoryFullListRequestPacket>((player, request) => player.Session.Send(new InventoryFullListResponsePacket
        {
            inBagFrameCount = Bag.Capacity,
            inBag = [.. List(player, request.type).Select(item => new FullItemInfo(item))],
            type = request.type,
            owner_no = player.Character.No,
        }));
        OnPlayer<EquipListRequestPacket>((player, _) =>
        {
            var reply = new EquipListResponsePacket();
            foreach (var (part, uid) in player.Character.Worn)
                reply.inEquipItemList[(int)part] = uid;
            reply.equipAccessoryCapacity = Wardrobe.Accessories;
            (reply.elementCaseCapacity, reply.resistCaseCapacity) = (CommonCase.SlotsOfACase, CommonCase.SlotsOfACase);
            reply.elementCaseAffectList = CommonCase.Uids(player, InventoryType.COMMON_CASE_ELE);
            reply.resistCaseAffectList = CommonCase.Uids(player, InventoryType.COMMON_CASE_BADST_RES);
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

    void SendPage<T>(Player player, InventoryPageRequestAbstract request) where T : ItemPageResponsePacket, new() =>
        player.Session.Send(ItemRecords.Page<T>(request, Server.Items.In((int)request.type, player.Character), Bag.Capacity, Server));

    InventoryListResponsePacket.Bag[] List(Player player, InventoryType place) =>
        [.. Server.Items.In((int)place, player.Character).Select(item => ItemRecords.Of(item, Server))];
}
