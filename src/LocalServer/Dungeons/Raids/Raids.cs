/*
 * Runs a raid from its lure to its reward. A lure stores a RaidCall on the character, Make turns
 * that call into a RaidRoom, and the same uid then links the portal, info, accept and reward
 * requests. The open rooms of Rooms are the list of raids, so none is kept here. Earned rewards
 * wait in the character's RaidRewards until Pay hands them over inside the room or SendOn sends
 * them by letter after the player has left it.
 */
using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Raids: players summon a large monster, and everybody who hears of it can come and help.</summary>
public sealed class Raids : Feature
{
    /// <summary>
    /// ID of the first entrance at which raid portals stand. A map can have as many raids at once as it has such entrances.
    /// </summary>
    const int FirstPortal = 21;

    /// <summary>
    /// Last uid given out since the server started. Call only ever raises it.
    /// </summary>
    int _lastUid;

    public Raids(Server server) : base(server)
    {
        server.Get<Rooms>().AddKind(PvpRoomMode.UserRaid, Make);
        server.Get<ItemUse>().Add(ItemElement.NewItemSubKind.USER_RAID_START, (player, lure) => Call(player, lure.Kind));
        // Players who have left their own raid return to it with the same request that starts a raid.
        OnPlayer<UserRaidStartUIDRequestPacket>((player, _) => player.Session.Send(player.Character.RaidCall is { } call
            ? new UserRaidStartUIDResponsePacket { result = GAMEAPIRESULT_OK, raid_uid = call.Uid }
            : new UserRaidStartUIDResponsePacket { result = GAMEAPIRESULT_USERRAID_NOT_ACCEPT }));
        // Find skips raids that are over, so this reports an invalid state for them even while
        // their room still exists for rewards.
        OnPlayer<UserRaidInfoRequestPacket>((player, request) => player.Session.Send(Find(request.raid_uid) is { } room
            ? new UserRaidInfoResponsePacket
            {
                result = GAMEAPIRESULT_OK, bossMobNo = room.Raid.mob_no, restHpRate = room.Life, restTime = room.SecondsLeft, receptionIndex = room.Index,
            }
            : new UserRaidInfoResponsePacket { result = GAMEAPIRESULT_INVAILD_STATE }));
        OnPlayer<UserRaidAcceptRequestPacket>((player, request) => player.Session.Send(new UserRaidAcceptResponsePacket { result = Accept(player, request.raid_uid) }));
        OnPlayer<UserRaidRewardRequestPacket>((player, request) =>
        {
            var reply = new UserRaidRewardResponsePacket();
            reply.result = Pay(player, request.raid_uid, out reply.reward_info);
            player.Session.Send(reply);
        });
        // ShowPortal itself ignores fields that are not receptions, and SendOn leaves the reward
        // of the room in which the player now stands.
        server.Presence.Arrived += player =>
        {
            foreach (var room in Open)
                ShowPortal(player, room);
            SendOn(player);
        };
    }

    /// <summary>The raid that a character has summoned and not started yet.</summary>
    RaidCall? CallOf(Character character) => character.RaidCall is { } call && !IsOpen(call.Uid) ? call : null;

    /// <summary>Whether a raid's room still exists, even if players only collect their reward there.</summary>
    bool IsOpen(int uid) => Server.Get<Rooms>().Open.OfType<RaidRoom>().Any(room => room.Uid == uid);

    /// <summary>
    /// Leaves out rooms where the fight is over, so their index, portal and place in the counts are
    /// free again while players still collect rewards there. IsOpen includes such rooms.
    /// </summary>
    IEnumerable<RaidRoom> Open => Server.Get<Rooms>().Open.OfType<RaidRoom>().Where(room => !room.IsOver);

    /// <summary>Summons a raid with a lure item. A player can have only one raid at a time.</summary>
    public Result Call(Player player, ItemElement lure)
    {
        if (!IsReception(player.Field.No) || Server.Tables.userRaidData.Find(lure.generalValue1) is not { } raid)
            return Result.NG_USER_RAID_NOT_TABLE;
        if (CallOf(player.Character) is not null)
            return Result.NG_USER_RAID_NOT_USE;
        // This only checks for a place and reserves none. Others may open raids before this one
        // starts, so Make checks again.
        if (FreeIndex is null)
            return Result.NG_USER_RAID_MAX;
        // Follows the clock, but always rises by at least one: after 1000, a call at second 1000
        // gets 1001, and one at second 1005 gets 1005. Starting from the clock rather than from
        // zero keeps new uids apart from those that characters still hold from before a restart.
        _lastUid = Math.Max(_lastUid + 1, (int)Server.Now.ToUnixTimeSeconds());
        player.Character.RaidCall = new(_lastUid, raid.raid_id);
        Server.Characters.Save(player.Character);
        return Result.OK;
    }

    /// <summary>
    /// Call this once the rewards are in RaidRewards, because after a victory that list decides
    /// which message a character gets. The room must also count as over by then, or Open.Count()
    /// still includes it.
    /// </summary>
    public void TellOfEnd(RaidRoom room, bool isWon)
    {
        ClosePortal(room);
        foreach (var character in Server.Presence.Characters)
        {
            // The order of arguments differs: the uid comes first in the two messages to reward
            // holders, but last in the others.
            if (!isWon)
                Server.Presence.Notify(character.No, "notify_user_raid_fail", room.Index, Open.Count(), room.Uid);
            else if (character.RaidRewards.Exists(reward => reward.Uid == room.Uid))
                Server.Presence.Notify(character.No, room.IsInside(character) ? "notify_user_raid_acc_clear" : "notify_user_raid_share",
                    room.Uid, room.Index, Open.Count());
            else
                Server.Presence.Notify(character.No, "notify_user_raid_clear", room.Index, Open.Count(), room.Uid);
        }
    }

    public void ClosePortal(RaidRoom room)
    {
        foreach (var player in Server.World.Players.Where(player => IsReception(player.Field.No)))
            player.Session.SendCommand("delPortal_uraid", room.Uid);
    }

    /// <summary>
    /// Here mission_no carries the uid of a raid. Returning null refuses the request.
    /// </summary>
    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        var character = player.Character;
        // The summoner comes back to a raid that is already running. If it is full, the next check
        // refuses, because CallOf returns null once the room exists.
        if (Find(request.mission_no) is { IsFull: false } own && own.Terms.Maker == character)
            return own;
        // The player may have walked away and the places may have filled since the lure was used,
        // so all conditions are tested at this moment.
        if (CallOf(character) is not { } call || call.Uid != request.mission_no || Server.Tables.userRaidData.Find(call.Raid) is not { } raid
            || !Keepers.Near(player, NPCType.UserRaidReception).Any() || FreeIndex is not { } index)
            return null;
        // The client chooses only the waiting time, kept within 0 to 60 seconds: a request for 90
        // gives 60. Map, capacity and time limits come from the tables.
        var room = new RaidRoom(Server, call, raid, index, new()
        {
            Field = raid.field_no, MasterNo = call.Uid, Maker = character, Places = Server.Tables.fieldData.Find(raid.field_no)!.capacity,
            Wait = Math.Clamp(request.waitTime_sec, 0, 60), Duration = raid.limit_time, TimeToRise = Server.Tables.constData.pvDeathWaitSec,
        });
        // Reaches players who already stand at a reception; those who come later get the portal
        // through Arrived.
        foreach (var other in Server.World.Players)
            ShowPortal(other, room);
        Server.Presence.NotifyAll("notify_user_raid_start", room.Uid, player.Field.No, Open.Count(), character.Name);
        return room;
    }

    ServerApiResult Accept(Player player, int uid)
    {
        if (!IsReception(player.Field.No) || Find(uid) is not { } room)
            return GAMEAPIRESULT_INVAILD_STATE;
        // A full room still lets in those who already belong to it.
        if (room.IsFull && !room.Has(player.Character))
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        return Server.Get<Rooms>().Bring(player, room) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL;
    }

    void ShowPortal(Player player, RaidRoom room)
    {
        // Index 1 stands at entrance 21 and index 3 at entrance 23. A map without that entrance
        // shows no portal.
        if (!IsReception(player.Field.No) || Server.Tables.fieldEntranceData.Find(player.Field.No, FirstPortal + room.Index - 1) is not { position: var place })
            return;
        player.Session.SendCommand("makePortal_uraid", place.X, place.Y, place.Z, room.Raid.field_no, room.Uid, room.Index, room.Raid.raid_id);
    }

    RaidRoom? Find(int uid) => Open.FirstOrDefault(room => room.Uid == uid);

    /// <summary>
    /// Lowest index that no running raid uses, counted from 1, or null if all are taken. With three
    /// places and raids at 1 and 3, it is 2. The cast to int? makes an empty result null instead of
    /// 0.
    /// </summary>
    int? FreeIndex
    {
        get
        {
            // Only the first reception map is counted, and ShowPortal adds the index to
            // FirstPortal, so entrances must be numbered without gaps and alike on all reception
            // maps.
            var places = Server.Tables.fieldEntranceData.FindMapNoList(FirstReception).Count(entrance => entrance.field_entrance_no >= FirstPortal);
            return Enumerable.Range(1, places).Where(index => Open.All(room => room.Index != index)).Cast<int?>().FirstOrDefault();
        }
    }

    int FirstReception => Server.Tables.constData.userRaidReceptionFieldNo;

    /// <summary>
    /// Both ends belong to the range: a first field of 100 and a maximum of 5 give 100 to 105. A
    /// first field of 0 means that there are no receptions.
    /// </summary>
    bool IsReception(int field) => FirstReception > 0 && field >= FirstReception && field <= FirstReception + Server.Tables.constData.userRaidMaxNum;

    // The reward grows with the damage dealt, and each helper receives it once.

    /// <summary>Gives players the rewards of raids whose room they have left, because they cannot return there.</summary>
    public void SendOn(Player player)
    {
        // FindAll returns a new list, so Take can remove rewards from the character's own list
        // during the loop.
        foreach (var reward in player.Character.RaidRewards.FindAll(reward => (player.Field.Room as RaidRoom)?.Uid != reward.Uid))
        {
            // Stays empty if the raid has no row in the tables, so that the call after the
            // transaction works in that case too.
            var tellGrowth = () => { };
            Server.Database.Transact(() =>
            {
                // Comes before the lookup, so a reward whose raid is gone from the tables is
                // dropped and not tried again at each arrival.
                Take(player.Character, reward);
                if (Server.Tables.userRaidData.Find(reward.Raid) is not { } raid)
                    return;
                var (_, things, money, exp, jobExp) = Count(raid, reward);
                tellGrowth = Growth.Grow(player, monster: null, exp, jobExp);
                Server.Get<Letters>().Send(player.Character, Texts.RaidShareTitle, Texts.RaidShare,
                    things.Select(thing => new Item { No = thing.kind.itemNo, Count = thing.count, GotAt = Server.Now }), money);
            });
            tellGrowth();
        }
    }

    /// <summary>
    /// Works only inside the raid's own room. If the money limit or the bag refuses, the reward
    /// stays in RaidRewards: the player can ask again, or gets it by letter after leaving.
    /// </summary>
    ServerApiResult Pay(Player player, int uid, out UserRaidRewardInfo info)
    {
        var character = player.Character;
        // Gives the reply an empty item list for the early exit below.
        info = new() { item_infoS = [] };
        if (player.Field.Room is not RaidRoom room || room.Uid != uid || character.RaidRewards.Find(reward => reward.Uid == uid) is not { } reward)
            return GAMEAPIRESULT_USERRAID_ALREADY_REWARD_GET;
        var (rank, things, money, exp, jobExp) = Count(room.Raid, reward);
        info = new()
        {
            add_exp = exp, add_jexp = jobExp, add_money = money, reward_rank = rank,
            item_infoS = [.. things.Select(thing => new UserRaidItemInfo { id = thing.kind.itemNo, num = thing.count, send_bag = true })],
        };
        if (!character.CanHold(money, Server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        Action? tellGrowth = null;
        var isDone = Server.Database.TryTransact(() =>
        {
            // The bag is the step that can refuse, so it comes first, before the reward is removed
            // and money and experience are added.
            if (player.Bag.Trade([], things) is null)
                return false;
            Take(character, reward);
            character.Money += money;
            tellGrowth = Growth.Grow(player, null, exp, jobExp);
            return true;
        });
        if (!isDone)
            return player.Bag.Refusal;
        // The items have uids only after the trade. The loop variable is a ref so that each uid is
        // written into the array of the reply itself.
        foreach (ref var thing in info.item_infoS.AsSpan())
        {
            thing.unique_id = player.Bag.Last(Server.Tables.itemData.Find(thing.id)!)!.Uid;
        }
        // Runs only after the transaction has succeeded, when the delegate is certainly set.
        tellGrowth!();
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Call this in the transaction that hands out the reward; otherwise a failure between the two
    /// could lose it or pay it twice.
    /// </summary>
    void Take(Character character, RaidReward reward)
    {
        character.RaidRewards.Remove(reward);
        Server.Characters.Save(character);
    }

    (int rank, List<(ItemElement kind, int count)> things, int money, int exp, int jobExp) Count(UserRaidElement raid, RaidReward reward)
    {
        // The place selects one of four ranges, and places outside all of them get the last. If
        // the ranges are 1, 2–3, 4–6 and 7–10, place 5 gives rank 3 and place 20 gives rank 4.
        UserRaidRankingRewardInfo[] places = [raid.ranking_reward1, raid.ranking_reward2, raid.ranking_reward3, raid.ranking_reward4];
        var at = Array.FindIndex(places, place => reward.Place >= place.min_rank && reward.Place <= place.max_rank);
        if (at < 0)
            at = places.Length - 1;
        List<(int no, int count)> things = [(places[at].itemID, places[at].num)];
        var (money, exp, jobExp) = (raid.total_reward.money, raid.total_reward.exp, raid.total_reward.jexp);
        // The summoner's share comes on top of the common reward and the one for the rank.
        if (reward.HasCalled)
        {
            things.Add((raid.use_chr_reward.itemID, raid.use_chr_reward.num));
            money += raid.use_chr_reward.money;
            exp += raid.use_chr_reward.exp;
            jobExp += raid.use_chr_reward.jexp;
        }
        // Entries without an item number or count mean no item and are removed before the lookup,
        // which expects a row for each item.
        return (at + 1, [.. things.Where(thing => thing is { no: > 0, count: > 0 }).Select(thing => (Server.Tables.itemData.Find(thing.no)!, thing.count))],
            money, exp, jobExp);
    }
}
