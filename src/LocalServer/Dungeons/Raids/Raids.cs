using static InventoryUseResponsePacket;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Lets players call something large out of the fog, and everybody who hears of it come and help.</summary>
public sealed partial class Raids : Feature
{
    /// <summary>The first of the entrances at which portals of raids stand. There can be as many raids as a reception has of them.</summary>
    const int FirstPortal = 21;

    int lastUid;

    public Raids(Server server) : base(server)
    {
        server.Get<Rooms>().AddKind(PvpRoomMode.UserRaid, Make);
        OnPlayer<UserRaidStartUIDRequestPacket>((player, _) => player.Session.Send(player.Character.RaidCall is { } call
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
                if (!Server.Get<Rooms>().Open.OfType<RaidRoom>().Any(room => room.Uid == reward.Uid))
                    SendOn(character, reward.Uid);
            }
        };
    }

    IEnumerable<RaidRoom> Open => Server.Get<Rooms>().Open.OfType<RaidRoom>().Where(room => !room.IsOver);

    /// <summary>Blows a lure. Nobody has called two things at once.</summary>
    public Result Call(Player player, ItemElement lure)
    {
        if (!IsReception(player.Field.No) || Server.Tables.userRaidData.Find(lure.generalValue1) is not { } raid)
            return Result.NG_USER_RAID_NOT_TABLE;
        if (player.Character.RaidCall is not null)
            return Result.NG_USER_RAID_NOT_USE;
        if (FreeIndex is null)
            return Result.NG_USER_RAID_MAX;
        lastUid = Math.Max(lastUid + 1, (int)Server.Now.ToUnixTimeSeconds());
        player.Character.RaidCall = new(lastUid, raid.raid_id);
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
        if (character.RaidCall is not { } call || call.Uid != request.mission_no || Server.Tables.userRaidData.Find(call.Raid) is not { } raid
            || !Keepers.Near(player, NPCType.UserRaidReception).Any() || FreeIndex is not { } index)
            return null;
        var room = new RaidRoom(Server, call, raid, index, new()
        {
            Field = raid.field_no, MasterNo = call.Uid, Maker = character, Places = Server.Tables.fieldData.Find(raid.field_no)!.capacity,
            Wait = Math.Clamp(request.waitTime_sec, 0, 60), Duration = raid.limit_time, TimeToRise = Server.Tables.constData.GetValue("PVDeathWaitSec", 10),
        });
        character.RaidCall = null;
        Server.Characters.Save(character);
        foreach (var other in Server.World.Players)
            ShowPortal(other, room);
        Server.Presence.NotifyAll("notify_user_raid_start", room.Uid, player.Field.No, Open.Count(), character.Name);
        return room;
    }

    ServerApiResult Accept(Player player, int uid)
    {
        if (!IsReception(player.Field.No) || Find(uid) is not { } room || room.IsFull && !room.Has(player.Character))
            return GAMEAPIRESULT_INVAILD_STATE;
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

    int FirstReception => Server.Tables.constData.GetValue(GameConstants.USER_RAID_RECEPTION_FIELD_NO, 0);

    bool IsReception(int field) => FirstReception > 0 && field >= FirstReception && field <= FirstReception + Server.Tables.constData.GetValue(GameConstants.USER_RAID_MAX_NUM, 0);
}
