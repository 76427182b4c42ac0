using ItemRecord = InventoryListResponsePacket.Bag;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Something that a player does to one of his things, for others and for money. Every request of this kind goes through
/// <see cref="Run"/>, which finds the thing and what was named to pay for it, asks the rule of the request, and then lets
/// all of it happen, or nothing.
/// </summary>
public sealed class Improvement
{
    readonly Player _player;
    readonly bool _isWorn;

    Improvement(Player player, Item item, ItemElement kind) => (_player, Item, Kind, _isWorn) = (player, item, kind, player.Bag.IsWorn(item));

    /// <summary>The thing. Changes to it are kept when all goes well.</summary>
    public Item Item { get; }
    public ItemElement Kind { get; }
    public Character Owner => _player.Character;

    /// <summary>What is used up: the piles that the player named, until the rule says otherwise.</summary>
    public List<(Item pile, int count)> Materials { get; } = [];

    public long Price { get; set; }

    /// <summary>What the player gets for it.</summary>
    public List<(ItemElement kind, int count)> Gains { get; } = [];

    /// <summary>Things that come back with all their growth, such as those that were part of the thing.</summary>
    public List<Item> Returned { get; } = [];

    /// <summary>The places from which things come off, because they do not go with what becomes of this one.</summary>
    public List<EquipListResponsePacket.EquipParts> TakenOff { get; } = [];

    /// <summary>Whether others see something else from now on.</summary>
    public bool ChangesLooks { get; set; }

    /// <param name="player">Who does it.</param>
    /// <param name="uid">The thing, which may lie in bag, garage or common case.</param>
    /// <param name="costs">The piles that he names for it. They are his own and free to be used up, or nothing happens.</param>
    /// <param name="rule">Changes the thing, and says what that costs or why it cannot be.</param>
    /// <param name="reply">Makes the answer. The player's new numbers follow on it.</param>
    public static void Run(Player player, long uid, AmountStackInfo[]? costs, Func<Improvement, ServerApiResult> rule, Func<ServerApiResult, ResponsePacket> reply)
    {
        var result = Begin(player, uid, out var improvement);
        if (result == GAMEAPIRESULT_OK)
            result = Take(player, costs ?? [], improvement!.Materials, except: uid);
        if (result == GAMEAPIRESULT_OK)
            result = rule(improvement!);
        if (result == GAMEAPIRESULT_OK)
            result = improvement!.Finish();
        player.Session.Send(reply(result));
        if (result == GAMEAPIRESULT_OK)
            improvement!.Tell();
    }

    static ServerApiResult Begin(Player player, long uid, out Improvement? improvement)
    {
        improvement = null;
        var server = player.Session.Server;
        if (server.Items.Find(player.Character, uid) is not { Count: 1 } item || server.Tables.itemData.Find(item.No) is not { } kind
            || (InventoryType)item.Place is not (InventoryType.BAG or InventoryType.GARAGE or InventoryType.COMMON_CASE))
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (item.Place == (int)InventoryType.COMMON_CASE && !player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (item.BoundTo != 0 && item.BoundTo != player.Character.No)
            return GAMEAPIRESULT_INVALID_CHARACTER_TO_EQUIP;
        // Where equipment decides who may come, nobody makes it better inside.
        if (player.Bag.IsHeld(item) && !Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        improvement = new(player, item, kind);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Finds the piles that a player names to pay with, if they are his own and free to be used up.</summary>
    /// <param name="player">Who pays.</param>
    /// <param name="costs">What he names.</param>
    /// <param name="piles">Takes them.</param>
    /// <param name="except">A thing that must not be among them.</param>
    public static ServerApiResult Take(Player player, AmountStackInfo[] costs, List<(Item pile, int count)> piles, long except = 0)
    {
        foreach (var cost in costs)
        {
            if (cost.item_uid == except || piles.Exists(other => other.pile.Uid == cost.item_uid))
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            if (player.Session.Server.Items.Find(player.Character, cost.item_uid) is not { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE } pile)
                return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
            if (pile.IsLocked)
                return GAMEAPIRESULT_ITEM_LOCKED;
            if (player.Bag.IsInUse(pile))
                return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
            if (cost.item_amount < 1 || cost.item_amount > pile.Count)
                return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
            piles.Add((pile, cost.item_amount));
        }
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Finish()
    {
        if (_player.Character.Money < Price)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var server = _player.Session.Server;
        return server.Database.TryTransact(() =>
        {
            server.Items.Save(Item);
            foreach (var item in Returned)
            {
                if (!_player.Bag.Restore(item))
                    return false;
            }
            if (_isWorn && ChangesLooks)
                Equipping.Refit(_player.Character, Item, server);
            TakenOff.ForEach(part => _player.Character.Worn.Remove(part));
            if (TakenOff.Count > 0)
                server.Characters.Save(_player.Character);
            return _player.Bag.Trade(Materials, Gains, Price) is not null;
        }) ? GAMEAPIRESULT_OK : _player.Bag.Refusal;
    }

    void Tell()
    {
        if (_isWorn && ChangesLooks || TakenOff.Count > 0)
            Equipping.Show(_player);
        else
            _player.ShowStatus();
        foreach (var no in Materials.Select(material => material.pile.No).Distinct())
            Quests.CountItem(_player, no);
        Deeds.Note(_player, AchieveType.EquipUpgrade, Item.No);
    }

    // What rules take for it.

    /// <summary>Uses up so many of an item, from wherever they lie; false when there are too few that nobody would miss.</summary>
    public bool Use(int itemNo, int count)
    {
        var piles = _player.Bag.Free(itemNo).FindAll(pile => pile.Uid != Item.Uid && !Materials.Exists(material => material.pile.Uid == pile.Uid));
        if (piles.Sum(pile => pile.Count) < count)
            return false;
        Materials.AddRange(Bag.Choose(piles, count));
        return true;
    }

    /// <summary>Uses up what the player chose for it: so many stones, or a single thing that is made for this and serves the level of the equipment.</summary>
    public ServerApiResult Pay(int itemNo, ItemElement.NewItemSubKind tool, int stoneNo, int stones)
    {
        if (_player.Session.Server.Tables.itemData.Find(itemNo) is not { } kind)
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        var isTool = kind is { isWeapon: false, isArmor: false } && kind.itemsubKind == tool && Equip.EquipUpgradeUtil.ServesLevel(kind, Kind);
        return itemNo != stoneNo && !isTool ? GAMEAPIRESULT_INVAILD_COSTITEM
            : Use(itemNo, itemNo == stoneNo ? stones : 1) ? GAMEAPIRESULT_OK
            : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    /// <summary>Takes one of the named materials after the other until there is no room for more. The rest stays with its owner.</summary>
    /// <param name="room">How much the thing can still take in.</param>
    /// <param name="isMaterial">Whether it can be fed with that.</param>
    /// <param name="worthOf">What one piece gives.</param>
    /// <param name="gained">What it gets.</param>
    public ServerApiResult Feed(long room, Predicate<ItemRecord> isMaterial, Func<ItemRecord, long> worthOf, out long gained)
    {
        gained = 0;
        for (var i = 0; i < Materials.Count; i++)
        {
            var (pile, count) = Materials[i];
            var material = ItemRecords.Of(pile, _player.Session.Server);
            if (!isMaterial(material))
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            var worth = worthOf(material);
            var used = (int)Math.Clamp((room - gained + worth - 1) / worth, 0, count);
            Materials[i] = (pile, used);
            gained += worth * used;
        }
        return gained == 0 ? GAMEAPIRESULT_TOO_LOW_COSTITEM : GAMEAPIRESULT_OK;
    }

    // What recipes ask for.

    /// <summary>Whether the player has the level from which on this may be done.</summary>
    public bool IsReleased(Func<ConstData, int> level) => _player.Character.Level >= level(_player.Session.Server.Tables.constData);

    /// <summary>Uses of what the player named what a recipe asks for, and no more; false when that is too little.</summary>
    /// <param name="rows">The item of each row, how many, and how far it must have been upgraded.</param>
    public bool Spend(IEnumerable<(int itemNo, int count, int level)> rows)
    {
        var server = _player.Session.Server;
        var spent = new List<(Item pile, int count)>();
        foreach (var (itemNo, count, level) in rows)
        {
            if (server.Tables.itemData.Find(itemNo) is not { } wanted)
                return false;
            var need = count;
            for (var i = 0; i < Materials.Count && need > 0; i++)
            {
                var (pile, rest) = Materials[i];
                if (rest < 1 || !RecipeUtil.IsMaterial(ItemRecords.Of(pile, server), wanted, level))
                    continue;
                var part = Math.Min(rest, need);
                Materials[i] = (pile, rest - part);
                spent.Add((pile, part));
                need -= part;
            }
            if (need > 0)
                return false;
        }
        Materials.Clear();
        Materials.AddRange(spent);
        return true;
    }
}
