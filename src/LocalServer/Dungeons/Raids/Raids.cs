using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets players call something large out of the fog, and everybody who hears of it come and help.</summary>
public sealed class Raids : Feature
{
    /// <summary>The first of the entrances at which portals of raids stand. There can be as many raids as a reception has of them.</summary>
    const int FirstPortal = 21;

    int _lastUid;

    public Raids(Server server) : base(server)
    {
        server.Get<Rooms>().AddKind(PvpRoomMode.UserRaid, Make);
        OnPlayer<UserRaidStartUIDRequestPacket>((player, _) => player.Session.Send(CallOf(player.Character) is { } call
            ? new UserRaidStartUIDResponsePacket { result = GAMEAPIRESULT_OK, raid_uid = call.Uid }
            : new UserRaidStartUIDResponsePacket { result = GAMEAPIRESULT_USERRAID_NOT_ACCEPT }));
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
        server.Presence.Arrived += player =>
        {
            foreach (var room in Open)
                ShowPortal(player, room);
        };
        // The server may have ended before somebody could fetch his share.
        server.Presence.Came += character =>
        {
            foreach (var reward in character.RaidRewards.ToArray())
            {
                if (!IsOpen(reward.Uid))
                    SendOn(character, reward.Uid);
            }
        };
    }

    /// <summary>What somebody has called and not met yet.</summary>
    RaidCall? CallOf(Character character) => character.RaidCall is { } call && !IsOpen(call.Uid) ? call : null;

    /// <summary>Whether there is a room for a raid, if only for those who fetch their share.</summary>
    bool IsOpen(int uid) => Server.Get<Rooms>().Open.OfType<RaidRoom>().Any(room => room.Uid == uid);

    IEnumerable<RaidRoom> Open => Server.Get<Rooms>().Open.OfType<RaidRoom>().Where(room => !room.IsOver);

    /// <summary>Blows a lure. One player can call only one thing at a time.</summary>
    public Result Call(Player player, ItemElement lure)
    {
        if (!IsReception(player.Field.No) || Server.Tables.userRaidData.Find(lure.generalValue1) is not { } raid)
            return Result.NG_USER_RAID_NOT_TABLE;
        if (CallOf(player.Character) is not null)
            return Result.NG_USER_RAID_NOT_USE;
        if (FreeIndex is null)
            return Result.NG_USER_RAID_MAX;
        _lastUid = Math.Max(_lastUid + 1, (int)Server.Now.ToUnixTimeSeconds());
        player.Character.RaidCall = new(_lastUid, raid.raid_id);
        Server.Characters.Save(player.Character);
        return Result.OK;
    }

    public void TellOfEnd(RaidRoom room, bool isWon)
    {
        ClosePortal(room);
        foreach (var character in Server.Presence.Characters)
        {
            if (!isWon)
                Server.Presence.Notify(character.No, "notify_user_raid_fail", room.Index, Open.Count(), room.Uid);
            else if (room.Has(character))
                Server.Presence.Notify(character.No, "notify_user_raid_acc_clear", room.Uid, room.Index, Open.Count());
            else
                Server.Presence.Notify(character.No, "notify_user_raid_clear", room.Index, Open.Count(), room.Uid);
        }
    }

    public void ClosePortal(RaidRoom room)
    {
        foreach (var player in Server.World.Players.Where(player => IsReception(player.Field.No)))
            player.Session.SendCommand("delPortal_uraid", room.Uid);
    }

    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        var character = player.Character;
        if (CallOf(character) is not { } call || call.Uid != request.mission_no || Server.Tables.userRaidData.Find(call.Raid) is not { } raid
            || !Keepers.Near(player, NPCType.UserRaidReception).Any() || FreeIndex is not { } index)
            return null;
        var room = new RaidRoom(Server, call, raid, index, new()
        {
            Field = raid.field_no, MasterNo = call.Uid, Maker = character, Places = Server.Tables.fieldData.Find(raid.field_no)!.capacity,
            Wait = Math.Clamp(request.waitTime_sec, 0, 60), Duration = raid.limit_time, TimeToRise = Server.Tables.constData.pvDeathWaitSec,
        });
        foreach (var other in Server.World.Players)
            ShowPortal(other, room);
        Server.Presence.NotifyAll("notify_user_raid_start", room.Uid, player.Field.No, Open.Count(), character.Name);
        return room;
    }

    ServerApiResult Accept(Player player, int uid)
    {
        if (!IsReception(player.Field.No) || Find(uid) is not { } room)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (room.IsFull && !room.Has(player.Character))
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        return Server.Get<Rooms>().Bring(player, room) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL;
    }

    void ShowPortal(Player player, RaidRoom room)
    {
        if (!IsReception(player.Field.No) || Server.Tables.fieldEntranceData.Find(player.Field.No, FirstPortal + room.Index - 1) is not { position: var place })
            return;
        player.Session.SendCommand("makePortal_uraid", place.X, place.Y, place.Z, room.Raid.field_no, room.Uid, room.Index, room.Raid.raid_id);
    }

    RaidRoom? Find(int uid) => Open.FirstOrDefault(room => room.Uid == uid);

    int? FreeIndex
    {
        get
        {
            var places = Server.Tables.fieldEntranceData.FindMapNoList(FirstReception).Count(entrance => entrance.field_entrance_no >= FirstPortal);
            return Enumerable.Range(1, places).Where(index => Open.All(room => room.Index != index)).Cast<int?>().FirstOrDefault();
        }
    }

    int FirstReception => Server.Tables.constData.userRaidReceptionFieldNo;

    bool IsReception(int field) => FirstReception > 0 && field >= FirstReception && field <= FirstReception + Server.Tables.constData.userRaidMaxNum;

    // The reward grows with the damage, and everybody gets it only once.

    /// <summary>Sends somebody what he did not fetch.</summary>
    public void SendOn(Character character, int uid)
    {
        if (character.RaidRewards.Find(reward => reward.Uid == uid) is not { } reward)
            return;
        Server.Database.Transact(() =>
        {
            Take(character, reward);
            if (Server.Tables.userRaidData.Find(reward.Raid) is not { } raid)
                return;
            var (_, things, money) = Count(raid, reward);
            Server.Get<Letters>().Send(character, Texts.RaidShareTitle, Texts.RaidShare,
                things.Select(thing => new Item { No = thing.kind.itemNo, Count = thing.count, GotAt = Server.Now }), money);
        });
    }

    ServerApiResult Pay(Player player, int uid, out UserRaidRewardInfo info)
    {
        var character = player.Character;
        info = new() { item_infoS = [] };
        if (player.Field.Room is not RaidRoom room || room.Uid != uid || character.RaidRewards.Find(reward => reward.Uid == uid) is not { } reward)
            return GAMEAPIRESULT_USERRAID_ALREADY_REWARD_GET;
        var (rank, things, money) = Count(room.Raid, reward);
        var exp = (exp: room.Raid.total_reward.exp, job: room.Raid.total_reward.jexp);
        if (reward.HasCalled)
            exp = (exp.exp + room.Raid.use_chr_reward.exp, exp.job + room.Raid.use_chr_reward.jexp);
        info = new()
        {
            add_exp = exp.exp, add_jexp = exp.job, add_money = money, reward_rank = rank,
            item_infoS = [.. things.Select(thing => new UserRaidItemInfo { id = thing.kind.itemNo, num = thing.count, send_bag = true })],
        };
        if (!character.CanHold(money, Server))
            return GAMEAPIRESULT_TOO_MANY_MONEY;
        Action? tellGrowth = null;
        var isDone = Server.Database.TryTransact(() =>
        {
            if (player.Bag.Trade([], things) is null)
                return false;
            Take(character, reward);
            character.Money += money;
            tellGrowth = Growth.Grow(player, null, exp.exp, exp.job);
            return true;
        });
        if (!isDone)
            return player.Bag.Refusal;
        foreach (ref var thing in info.item_infoS.AsSpan())
        {
            thing.unique_id = player.Bag.Last(Server.Tables.itemData.Find(thing.id)!)!.Uid;
        }
        tellGrowth!();
        return GAMEAPIRESULT_OK;
    }

    void Take(Character character, RaidReward reward)
    {
        character.RaidRewards.Remove(reward);
        Server.Characters.Save(character);
    }

    (int rank, List<(ItemElement kind, int count)> things, int money) Count(UserRaidElement raid, RaidReward reward)
    {
        UserRaidRankingRewardInfo[] places = [raid.ranking_reward1, raid.ranking_reward2, raid.ranking_reward3, raid.ranking_reward4];
        var at = Array.FindIndex(places, place => reward.Place >= place.min_rank && reward.Place <= place.max_rank);
        if (at < 0)
            at = places.Length - 1;
        List<(int no, int count)> things = [(places[at].itemID, places[at].num)];
        var money = raid.total_reward.money;
        if (reward.HasCalled)
        {
            things.Add((raid.use_chr_reward.itemID, raid.use_chr_reward.num));
            money += raid.use_chr_reward.money;
        }
        return (at + 1, [.. things.Where(thing => thing is { no: > 0, count: > 0 }).Select(thing => (Server.Tables.itemData.Find(thing.no)!, thing.count))], money);
    }
}
