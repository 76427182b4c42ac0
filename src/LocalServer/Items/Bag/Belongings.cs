/*
 * Answers client requests for item lists, worn equipment and details of single items, and reports
 * how far the limits of bag and storage have grown to the sum of bonuses. The constructor
 * registers all of it, and the handlers read the state of the character and change none of the
 * items. Paged lists go through SendPage, which keeps the page borders in Player.PageCuts between
 * requests; a request for page 0 sets them anew. Unpaged lists go through List, and the reply
 * about equipment has its case fields filled by ShowCases.
 */
namespace LocalServer;

/// <summary>Lists the items that players own and wear.</summary>
public sealed class Belongings : Feature
{
    public Belongings(Server server) : base(server)
    {
        // The three paged requests differ only in the type of the reply. They share the page
        // borders, which are stored by inventory and not by kind of request.
        OnPlayer<InventoryListByPageRequest>(SendPage<InventoryListByPageResponsePacket>);
        OnPlayer<InventoryListByPageVer2Request>(SendPage<InventoryListByPageVer2ResponsePacket>);
        OnPlayer<GarageListByPageRequest>(SendPage<GarageListByPageResponsePacket>);
        OnPlayer<InventoryListRequestPacket>((player, _) => player.Session.Send(new InventoryListResponsePacket
        {
            inBagFrameCount = Bag.Places(server, player.Character, InventoryType.BAG),
            inBag = List(player, InventoryType.BAG),
        }));
        OnPlayer<GarageListRequest>((player, request) => player.Session.Send(new GarageListResponsePacket
        {
            capacity = Bag.Places(server, player.Character, request.type),
            dataS = List(player, request.type),
        }));
        OnPlayer<InventoryFullListRequestPacket>((player, request) => player.Session.Send(new InventoryFullListResponsePacket
        {
            inBagFrameCount = Bag.Places(server, player.Character, request.type),
            inBag = [.. List(player, request.type).Select(item => new FullItemInfo(item))],
            type = request.type,
            owner_no = player.Character.No,
        }));
        OnPlayer<EquipListRequestPacket>((player, _) =>
        {
            // An ID of 0 tells the client that no pet is with the character.
            var reply = new EquipListResponsePacket { takingPetUid = server.Get<Pets>().Store.With(player.Character.No)?.Uid ?? 0 };
            foreach (var (part, uid) in player.Character.Worn)
                reply.inEquipItemList[(int)part] = uid;
            foreach (var (part, uid) in player.Character.Costume)
                reply.avatarItemList[(int)part] = uid;
            reply.equipAccessoryCapacity = BagSize.Accessories.Of(player.Character, server);
            reply.avatarAccessoryCapacity = Costumes.Accessories(player.Character, server);
            // This list of accessory slots for costumes begins with the fifth slot.
            reply.is_available_avatar_accessory[0] = server.Get<Courses>().HasAll(player.Character);
            // Index 0 depends on the subscriptions, so the slots gained through MoreExtras start
            // at index 1: a limit of 2 opens indexes 1 and 2. The limit must stay below the length
            // of the array, or Array.Fill throws.
            Array.Fill(reply.is_available_avatar_accessory, true, 1, BagSize.MoreExtras.Of(player.Character, server));
            Array.Fill(reply.is_available_equip_exclusive_accessory, true);
            AccessoryPlaces.Show(player.Character, reply.is_available_equip_accessory, server);
            ShowCases(player, reply);
            player.Session.Send(reply);
        });
        // Most of these sums take only the increase, without the starting value, while the stack
        // sizes and MoreExtras use Of, which includes it. With 20 slots from items and 10 from
        // subscriptions, addBagFrame rises by 30 but addBagFrameExtend by only 20.
        server.Get<Bonuses>().Add((character, sum) =>
        {
            sum.addBagWeight += BagSize.Weight.Growth(character) + BagSize.Weight.PerkOf(character, server);
            sum.addBagFrame += BagSize.Places.Growth(character) + BagSize.Places.PerkOf(character, server);
            sum.addBagFrameExtend += BagSize.Places.Growth(character);
            sum.addBagItemStack += BagSize.Piles.Of(character, server);
            sum.addEquipAccCap += BagSize.Accessories.Growth(character) + AccessoryPlaces.More(character, server);
            // Counts the same slots that the equipment reply opens in
            // is_available_avatar_accessory: those of MoreExtras, and one more for characters with
            // all subscriptions.
            sum.addAvatarAccCap += BagSize.MoreExtras.Of(character, server) + (server.Get<Courses>().HasAll(character) ? 1 : 0);
            sum.addCharacterCap += server.Accounts.Find(character.Account)?.MorePlaces ?? 0;
            sum.addMyRoomSpecialSlot += BagSize.Benches.Growth(character);
            sum.addGarageFrame += BagSize.GaragePlaces.Growth(character);
            sum.addGarageItemStack += BagSize.GaragePiles.Of(character, server);
        });
        // The requested ID is passed on separately, because the search may find no item to take it
        // from.
        OnPlayer<ItemInfoRequestPacket>((player, request) => player.Session.Send(
            ItemRecords.InfoOf(server.Items.Find(player.Character, request.outUniqueNo), request.outUniqueNo, server)));
    }

    void ShowCases(Player player, EquipListResponsePacket reply)
    {
        Server.Get<GrowthCases>().Show(player.Character, reply);
        var character = player.Character;
        var pets = Server.Get<PetCase>();
        reply.crystalCaseAffectList = StatusCase.Runes.Uids(character, Server);
        reply.elementCaseAffectList = StatusCase.Elements.Uids(character, Server);
        reply.resistCaseAffectList = StatusCase.Protections.Uids(character, Server);
        reply.petCaseAffectList = pets.Uids(character);
        reply.crystalCaseCapacity = StatusCase.Runes.Size.Of(character, Server);
        reply.elementCaseCapacity = StatusCase.Elements.Size.Of(character, Server);
        reply.resistCaseCapacity = StatusCase.Protections.Size.Of(character, Server);
        reply.petCaseCapacity = PetCase.Size.Of(character, Server);
        reply.soulOrbCaseAffectList = SoulOrbCase.Usual.Uids(character, Server);
        reply.soulOrbCaseCapacity = SoulOrbCase.Usual.Size.Of(character, Server);
        reply.extraSoulOrbCaseAffectList = SoulOrbCase.Extra.Uids(character, Server);
        reply.extraSoulOrbCaseCapacity = SoulOrbCase.Extra.Size.Of(character, Server);
        // Copies the capacity set just above, so it has to stay after that assignment.
        reply.extraSoulOrbCaseAffectCount = reply.extraSoulOrbCaseCapacity;
    }

    // Fixes the first item of each page when the client requests the first page. Otherwise, if an item were used up while pages are still
    // being loaded, the items after it would move up and one would be skipped.
    void SendPage<T>(Player player, InventoryPageRequestAbstract request) where T : ItemPageResponsePacket, new()
    {
        var items = Hire.List(player, request.type);
        // Only the borders between pages are stored, so the first page is skipped and a single
        // page gives an empty array. Later pages reuse the stored borders; if there are none for
        // this inventory, they are calculated from the current items.
        if (request.page == 0 || !player.PageCuts.TryGetValue(request.type, out var cuts))
            player.PageCuts[request.type] = cuts = [.. ItemRecords.Pages(items, Server).Skip(1).Select(page => page[0].Uid)];
        // An item's page is the number of borders at or below its unique ID. With borders 50 and
        // 90, item 49 is on page 0, item 50 on page 1 and item 95 on page 2. Items gained during
        // loading with IDs above the last border therefore join the last page, and the page count
        // stays the same.
        player.Session.Send(ItemRecords.Page<T>(request, items.Where(item => cuts.Count(cut => cut <= item.Uid) == request.page), cuts.Length + 1,
            Bag.Places(Server, player.Character, request.type), Server));
    }

    InventoryListResponsePacket.Bag[] List(Player player, InventoryType place) =>
        [.. Hire.List(player, place).Select(item => ItemRecords.Of(item, Server))];
}

public partial class Player
{
    /// <summary>Unique IDs of the first items of the second and all later pages, for each inventory that the client is loading.</summary>
    public Dictionary<InventoryType, long[]> PageCuts { get; } = [];
}
