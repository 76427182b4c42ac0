using static LocalServer.Diary;
using static ServerApiResult;

namespace LocalServer;

// Luxury purchases of the simulated player: a house, mounts, costumes and food for pets.
public sealed partial class Traveller
{
    /// <summary>
    /// Lowest and highest price of a luxury purchase, as shares of the player's gold. Cheaper things are nothing special, and more
    /// expensive ones cost too much.
    /// </summary>
    const double SmallChange = 0.07, Most = 0.7;

    /// <summary>Lowest price of a luxury purchase for experienced players, who have much gold.</summary>
    const long Trifle = 500;

    readonly HashSet<int> _treats = [];

    /// <summary>Costumes and mounts in a shop that count as luxury purchases.</summary>
    IEnumerable<ItemElement> TreatsOf(NPCElement keeper) => keeper.shopNos.SelectMany(Tables.shopItemData.Find).Select(no => Tables.itemData.Find(no)!)
        .Where(kind => IsForPleasure(kind) && kind.gettingExpirationMinits == 0 && kind.equipLv <= Level && !_treats.Contains(kind.itemNo) && IsTreat(kind.buyPrice));

    // Experienced players already own all useful items, so they can spend all their gold on luxury.
    bool IsTreat(long price) => IsPractised ? price > Trifle && price + Fare <= Character.Money : price > SmallChange * Character.Money && price + Fare <= Most * Character.Money;

    /// <summary>Buys the most expensive luxury item that the character can afford. The others are left for later.</summary>
    bool Treat(NPCElement keeper)
    {
        if (TreatsOf(keeper).MaxBy(kind => kind.buyPrice) is not { } wish)
            return false;
        if (IsPractised)
            TidyUp();
        Buy(wish, 1);
        Enjoy();
        return true;
    }

    /// <summary>Uses all new costumes, mounts and pets in the bag.</summary>
    void Enjoy()
    {
        foreach (var item in Bag.Where(item => IsForPleasure(KindOf(item)) && _treats.Add(item.No)).ToArray())
        {
            if (KindOf(item).isPet)
                _fighter.Peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(item.Uid, false, 0));
            else
                _fighter.Peer.Ask<EquipPutOnResponsePacket>(new EquipPutOnRequestPacket(item.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
            Note(Kind.Thing, Named(KindOf(item)));
        }
        // Furniture from gifts is recorded as something new, and stays in the bag until the character has a house.
        foreach (var piece in Bag.Where(item => KindOf(item).isFurniture && _treats.Add(item.No)))
            Note(Kind.Thing, Named(KindOf(piece)));
    }

    static bool IsForPleasure(ItemElement kind) => kind.isAvatar || kind.isMountKeyItem || kind.isPet;

    /// <summary>Returns a trader on this map who sells something that the character wants and can pay for; null if there is none.</summary>
    NPCElement? Peddler => Here.Rules!.field_type == FieldType.Lobby ? null
        : Keepers(Here.No).FirstOrDefault(keeper => keeper.IsForLevel(Level) && TreatsOf(keeper).Any());

    /// <summary>Buys the next house that the character can afford, or the finest piece of furniture for the current house.</summary>
    bool Settle(int town)
    {
        if (Level < Tables.constData.myRoomCreateLevel
            || Tables.npcData.FindAll(town).Find(keeper => keeper.npcType == NPCType.MyRoomEnter) is not { } keeper)
            return false;
        var homes = _running.Server.Get<MyRooms>();
        var next = Character.MyRoom is { } room
            ? Tables.myRoomTypeData.values
                .Where(type => !room.Types.Contains(type.myroom_type_id) && type.cost_level <= homes.LevelOf(room)).MinBy(type => type.cost_money)
            : Tables.myRoomTypeData.Find(Tables.constData.myRoomDefaultType);
        if (next is not null && next.cost_money + Fare <= (IsPractised ? 1 : Most) * Character.Money)
        {
            if (!Visit(keeper.npcNo) || _fighter.Peer.Ask<MyRoomOpenRoomResponsePacket>(new MyRoomOpenRoomRequestPacket(next.myroom_type_id)).result != GAMEAPIRESULT_OK)
                return false;
            Note(Kind.Place, _running.Server.Named("MyRoomType", next.myroom_type_id, next.type_name));
            return true;
        }
        if (Character.MyRoom is null
            || Tables.myRoomShopItemData.values.Where(piece => !_treats.Contains(piece.item_id) && IsTreat(piece.purchase_price))
            .MaxBy(piece => piece.purchase_price) is not { } wish || !Visit(keeper.npcNo))
            return false;
        _fighter.Leave(new CommandRequestPacket("mapchange", Tables.constData.transferMyRoomId, 0, 0, 0, 0, Character.No));
        Rest(Loading + Browsing);
        var answer = _fighter.Peer.Ask<MyRoomPurchaseFurniureResponsePacket>(new MyRoomPurchaseFurniureRequestPacket(wish.id, 1));
        if (answer.result == GAMEAPIRESULT_OK && _treats.Add(wish.item_id))
            Note(Kind.Thing, Named(Tables.itemData.Find(wish.item_id)!));
        _fighter.Leave(new CommandRequestPacket("mapchange", Character.HomeField));
        return true;
    }

    /// <summary>The character's best pet; null if the character has none.</summary>
    (Pet pet, PetsElement kind)? Companion => _running.Server.Get<Pets>().Store.Of(Character.Account).Select(pet => (pet, kind: Tables.petsData.Find(pet.No)!))
        .OrderByDescending(own => (own.kind.rank, own.pet.Level)).Select(own => ((Pet, PetsElement)?)own).FirstOrDefault();

    /// <summary>Items that the pet needs to grow up, and items that can be exchanged for them.</summary>
    IEnumerable<(int no, int count)> Ribbons
    {
        get
        {
            foreach (var need in Companion?.kind.evo_items.Where(need => need.need_cnt > 0) ?? [])
            {
                yield return (need.evo_item_no, need.need_cnt);
                if (OfferOf(need.evo_item_no) is { } offer)
                    yield return (offer.cost_item_id, offer.cost_item_count * need.need_cnt);
            }
        }
    }

    ItemExchangeLineupElement? OfferOf(int item) => Tables.itemExchangeLineupData.values.FirstOrDefault(offer => offer.item_id == item);

    /// <summary>Feeds the pet until the pet is fully trained.</summary>
    void FeedPet(NPCElement keeper)
    {
        if (Companion is not var (pet, kind))
            return;
        if (pet.Taker == 0)
            _fighter.Peer.Ask<PetChangeStateResponse>(new PetChangeStateRequest(pet.Uid, null, 1));
        var eaten = Tables.petFoodItemData.GetUseFoodElementDic(pet.No);
        var dishes = keeper.shopNos.SelectMany(Tables.shopItemData.Find).Where(eaten.ContainsKey).Select(no => Tables.itemData.Find(no)!);
        if (pet.Level >= kind.max_lv || dishes.MinBy(food => food.buyPrice) is not { } food)
            return;
        if ((int)Math.Min(60, Character.Money / 10 / food.buyPrice) is > 0 and var bites)
            Buy(food, bites);
        if (Bag.Where(item => item.No == food.itemNo).Select(item => new MinimumItemInfo(item.Uid, 0, item.Count)).ToArray() is { Length: > 0 } meal)
            _fighter.Peer.Ask<PetFeedResponse>(new PetFeedRequest(pet.Uid, meal));
    }

    /// <summary>Lets the pet grow up. Missing materials are exchanged for other items in this town.</summary>
    void RaisePet(int town)
    {
        if (Companion is not var (pet, kind) || pet.Level < kind.max_lv || kind.evo_cost + Fare > Character.Money
            || Tables.npcData.FindAll(town).Find(keeper => keeper.npcType == NPCType.ItemExchange) is not { } keeper)
            return;
        foreach (var need in kind.evo_items.Where(need => need.need_cnt > Count(item => item.No == need.evo_item_no)))
        {
            if (OfferOf(need.evo_item_no) is not { } offer || !keeper.ContainShopNo(Tables.itemExchangeCategoryData.FindByCategoryNo(offer.category_id)!.shop_no)
                || Count(item => item.No == offer.cost_item_id) < offer.cost_item_count * need.need_cnt || !Visit(keeper.npcNo))
                return;
            while (Count(item => item.No == need.evo_item_no) < need.need_cnt
                && _fighter.Peer.Ask<ItemExchangeExecResponsePacket>(new ItemExchangeExecRequestPacket(offer.id)).result == GAMEAPIRESULT_OK)
            {
            }
        }
        if (_fighter.Peer.Ask<PetEvolveResponse>(new PetEvolveRequest(pet.Uid)).result == GAMEAPIRESULT_OK)
            Note(Kind.Thing, _running.Server.Named("Pets", Companion!.Value.kind.pet_no, Companion!.Value.kind.pet_name));
    }
}
