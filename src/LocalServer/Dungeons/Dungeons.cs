/*
 * Decides who may enter a dungeon and at what price, and answers the clients' requests about
 * dungeons. The constructor registers Make as the source of Challenge rooms, and handlers for
 * reward lists, best times and quick clears. Make and ClearQuickly both go through IsOpenTo, so a
 * quick clear demands the same nearby NPC, schedule and conditions as opening a room. IsFor covers
 * only the character's part of that and is also handed to the new room to test guests. Nothing is
 * stored here: best times are kept in the character's DungeonTimes, which DungeonRoom fills when a
 * dungeon is cleared.
 */
using GELM.Dungeon;
using static ChallengeDungeonQuickClearResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets players into dungeons, according to the conditions in the tables.</summary>
public sealed class Dungeons : Feature
{
    public Dungeons(Server server) : base(server)
    {
        server.Get<Rooms>().AddKind(PvpRoomMode.Challenge, Make);
        OnPlayer<CharangeDungeonRewardItemRequestPacket>((player, request) => player.Session.Send(new CharangeDungeonRewardItemResponsePacket
        {
            dropItemIdList = [.. DropsOf(request.dungeonId)], tresureItemIdList = [.. TreasuresOf(request.dungeonId)],
        }));
        OnPlayer<ChallengeDungeonClearListRequest>((player, _) => player.Session.Send(new ChallengeDungeonClearListResponsePacket
        {
            infoS = [.. player.Character.DungeonTimes.Select(best => new DungeonClearInfo { mission_no = best.Key, best_clear_time_ms = best.Value })],
        }));
        OnPlayer<ChallengeDungeeonQuickClearPacket>((player, request) =>
        {
            var answer = new ChallengeDungeonQuickClearResponsePacket();
            // The out argument fills the packet's item list directly. After a refusal it is an
            // empty list, not null.
            answer.result = ClearQuickly(player, request.dungeonID, out answer.get_item_infoS);
            player.Session.Send(answer);
            // Points and items change only on success, so only then is the status shown again,
            // after the answer.
            if (answer.result == GAMEAPIRESULT_OK)
                player.ShowStatus();
        });
    }

    /// <summary>
    /// Whether a player may enter a dungeon now: a nearby NPC offers it, it is open, and the player meets its conditions.
    /// </summary>
    public bool IsOpenTo(Player player, DungeonElement dungeon)
    {
        if (!Keepers.ShopsNear(player, META.NpcType(dungeon)).Contains(dungeon.shopNo))
            return false;
        if (!dungeon.isDuringWeek(Server.EventTime.Now) || !Server.EventTime.Holds(dungeon.activeSchedule))
            return false;
        // Level and combat power are tested here in addition to IsFor, so whoever opens a room is
        // measured before the room exists.
        return IsFor(player.Character, dungeon) && LimitsOf(dungeon).Fit(player.Character, Server);
    }

    /// <summary>
    /// Whether a character meets a dungeon's conditions for achievements, items, gear and groups. Levels and combat power are checked when
    /// joining its room.
    /// </summary>
    public bool IsFor(Character character, DungeonElement dungeon, bool isGuest = false) =>
        (isGuest && dungeon.ignoreJoinClearCondition || dungeon.clearAchieveIds.All(deed => deed <= 0 || character.Achievements.Contains(deed)))
        && Server.Get<PlayGroups>().Has(character, dungeon.joinGroupType)
        && Server.Get<Sieges>().HasTaken(character, dungeon.permitFortNos)
        && Wardrobe.WearsOnly(character, dungeon.entryApproveEquipItemNos, Server);

    /// <summary>
    /// Returns null, and so no room, if the dungeon is unknown or the player may not enter it now.
    /// </summary>
    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        if (Server.Tables.challeDungeonData.Find(request.mission_no) is not { } dungeon || !IsOpenTo(player, dungeon))
            return null;
        var asked = RoomWishes.Of(request, Server);
        var limits = LimitsOf(dungeon);
        // A group type that prescribes a style wins. Only without one does the style come from the
        // room comment that the player sent.
        var style = META.StyleOf(dungeon.joinGroupType) ?? META.ParseRoomComment(asked.Comment).recruitStyle;
        // Either condition leaves one place below. With a capacity of 4, the style Single gives 1
        // place and another style gives 4; a capacity of 0 is raised to 1.
        var isAlone = dungeon.joinCapacity == 1 || style == RecruitStyle.Single;
        // Level and power limits come from the tables; of the player's own wishes only comment,
        // password and least power are taken over, the last as PowerOfStrangers. Guests are tested
        // with isGuest set, which excuses them from the clear achievements where the dungeon
        // allows it.
        return new DungeonRoom(Server, dungeon, new()
        {
            Field = dungeon.startFieldNo, MasterNo = dungeon.id, Maker = player.Character,
            Places = Math.Max(isAlone ? 1 : dungeon.joinCapacity, 1), LeastPlayers = Math.Max(dungeon.minJoinNum, 1),
            Wait = Server.Get<Rooms>().WaitFor(request, isAlone, dungeon.minJoinNum), Duration = (int)dungeon.limitTime.TotalSeconds,
            Price = PriceOf(Server, dungeon, dungeon.joinCost), PriceOfMaker = PriceOf(Server, dungeon, dungeon.createCost),
            IsFor = guest => IsFor(guest, dungeon, isGuest: true), KeepsEquipment = dungeon.hasEntryApproveEquip,
            Wishes = limits with { Comment = asked.Comment, Password = asked.Password, Style = style, PowerOfStrangers = asked.Power.min },
        });
    }

    /// <summary>
    /// Goes from the dungeon's floors to the monsters placed in their fields and on to the drops of
    /// those monsters. The same monster or item can occur on several floors, hence Distinct.
    /// </summary>
    IEnumerable<int> DropsOf(int dungeon) => Server.Tables.challeDungeonFloorData.Find(dungeon).SelectMany(floor => Server.Tables.fieldMonsterData.Find(floor.field_no)
        .SelectMany(home => Server.Tables.monsterDropData.Find(home.monster_no))).Select(drop => drop.itemNo).Distinct();

    // Dungeons are rewarded by achievements, so the listed treasures are the rewards of those achievements.
    IEnumerable<int> TreasuresOf(int dungeon) => Server.Tables.achievementData
        .FindAll(deed => deed.kind == AchieveType.ChallengeDungeonClear && deed.targets.Contains(dungeon))
        .SelectMany(deed => deed.rewardItems).Select(thing => thing.item_no).Where(no => no > 0).Distinct();

    /// <summary>Level and combat power limits of a dungeon.</summary>
    public static RoomWishes LimitsOf(DungeonElement dungeon) => new()
    {
        Level = (dungeon.lvLimitMin, dungeon.lvLimitMax), Power = (dungeon.limitInspectionMin, dungeon.limitInspectionMax),
    };

    /// <summary>Returns one of the prices of a dungeon, changed by today's campaign.</summary>
    public static RoomPrice PriceOf(Server server, DungeonElement dungeon, DungeonElement.RoomCost cost) =>
        new(Campaigns.DpOf(server, dungeon.campaignId, cost.dp), cost.itemInfo.itemNo, cost.itemInfo.itemNo > 0 ? cost.itemInfo.count : 0, cost.gp);

    // Players who have cleared a dungeon before may pay for its rewards without playing it again.

    ServerApiResult ClearQuickly(Player player, int no, out GetItemInfo[]? got)
    {
        got = [];
        var character = player.Character;
        // An entry in DungeonTimes stands for an earlier clear, but it is not enough alone: the
        // dungeon must also be open to the player at this moment.
        if (Server.Tables.challeDungeonData.Find(no) is not { } dungeon || !character.DungeonTimes.ContainsKey(no) || !IsOpenTo(player, dungeon))
            return GAMEAPIRESULT_INVAILD_STATE;
        // Entries without an item number or a positive count are dropped. If none remain, the
        // request ends here, before anything is paid.
        var rewards = dungeon.directClearRewardInfos.Where(thing => thing is { itemNo: > 0, count: > 0 }).ToArray();
        if (rewards.Length == 0)
            return GAMEAPIRESULT_INVAILD_STATE;
        var price = PriceOf(Server, dungeon, dungeon.directClearCost);
        // PriceOf sets the count to 0 if the price names no item; then no piles are needed and the
        // check below passes. With a price of 5, free piles of 3 and 4 add up to 7 and are enough.
        var piles = price.Count > 0 ? player.Bag.Free(price.Item) : [];
        if (piles.Sum(pile => pile.Count) < price.Count)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        if (AdventurePoints.Of(character, Server).points < price.Dp)
            return GAMEAPIRESULT_INVAILD_STATE;
        InventoryType? place = null;
        // The points are taken before the trade can be refused, so both steps belong to one
        // transaction, and returning false reports the refusal to it.
        var isDone = Server.Database.TryTransact(() =>
        {
            AdventurePoints.Take(character, price.Dp, Server);
            place = player.Bag.Trade(Bag.Choose(piles, price.Count), rewards.Select(thing => (Server.Tables.itemData.Find(thing.itemNo)!, thing.count)),
                overflow: InventoryType.GARAGE);
            return place is not null;
        });
        if (!isDone)
            return player.Bag.Refusal;
        // The trade returns one place for all goods, so every entry carries the same garage flag.
        got = [.. rewards.Select(thing => new GetItemInfo { item_no = thing.itemNo, item_amount = thing.count, garage_flg = place == InventoryType.GARAGE })];
        return GAMEAPIRESULT_OK;
    }
}
