/*
 * Lets a character spend time in a dungeon without being played. Start checks the conditions,
 * takes the price and stores an end time in the character's IdleRuns under the dungeon ID. Nothing
 * is simulated meanwhile: the remaining time is worked out from that end and the clock whenever it
 * is needed. Finish pays according to the time that has passed and removes the entry, which makes
 * room for another run in the same dungeon. TellOfReturns hangs on the world's Due event and
 * announces each finished run once.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Idle runs: the player sends the character into a dungeon, and collects the rewards after some time. The run also continues while the
/// player is offline.
/// </summary>
public sealed class IdleRuns : Feature
{
    public IdleRuns(Server server) : base(server)
    {
        // Dungeons with a current run are listed even if they are no longer open to the player, so
        // that the run stays visible.
        OnPlayer<LeavingDungeonInfoRequestPacket>((player, _) => player.Session.Send(new LeavingDungeonInfoResponsePacket
        {
            result = GAMEAPIRESULT_OK,
            dungeons = [.. server.Tables.leavingSystemData.values.Where(dungeon => player.Character.IdleRuns.ContainsKey(dungeon.dungeonID) || IsOpen(player, dungeon))
                .Select(dungeon => InfoOf(player.Character, dungeon))],
        }));
        OnPlayer<LeavingDungeonStartRequestPacket>((player, request) => Answer<LeavingDungeonStartResponsePacket>(player, Start(player, request)));
        OnPlayer<LeavingDungeonFinishRequestPacket>((player, request) =>
        {
            var reply = new LeavingDungeonFinishResponsePacket();
            // Finish adds items and experience to the reply only on success; the result is set
            // here in either case.
            reply.result = Finish(player, request.dungeon_id, reply);
            player.Session.Send(reply);
        });
        server.World.Due += TellOfReturns;
    }

    void TellOfReturns()
    {
        // Characters who are not in the world or not ready are passed over. Their runs stay
        // untold, so a later call announces them.
        foreach (var character in Server.World.Players.Where(player => player.IsReady).Select(player => player.Character).ToArray())
        {
            foreach (var run in character.IdleRuns.Values.Where(run => !run.IsTold && run.End <= Server.Now))
            {
                // Marked and saved before the notice goes out, so that the next call does not
                // repeat it.
                run.IsTold = true;
                Server.Characters.Save(character);
                Server.Presence.Notify(character.No, "notify_idle_run_back");
            }
        }
    }

    // Clients show dungeons that are missing in this list as locked, with the combat power that they require.
    bool IsOpen(Player player, LeavingSystemElement dungeon) => player.Status.inspection >= dungeon.inspection
        && (Server.Tables.constData.leavingDungeonSchedule is not [var run, var schedule] || run != dungeon.dungeonID || Server.EventTime.Holds(schedule));

    LeavingDungeonInfoResponsePacket.DungeonInfo InfoOf(Character character, LeavingSystemElement dungeon)
    {
        // No entry means that no run is going on, and both times are then sent as 0. Rounding up
        // keeps a run with 0.2 seconds left at 1, so that a current run shows 0 only when it is
        // over.
        var run = character.IdleRuns.GetValueOrDefault(dungeon.dungeonID);
        return new()
        {
            release_dungeon_id = dungeon.dungeonID, exec_dungeon_flg = run is not null,
            leaving_time = run is null ? 0 : (int)Math.Ceiling(SecondsLeft(run, dungeon)), selected_leaving_time = run is null ? 0 : dungeon.leavingTime,
        };
    }

    ServerApiResult Start(Player player, LeavingDungeonStartRequestPacket request)
    {
        var character = player.Character;
        // The client sends the duration back, but it only serves as a check: it must equal the one
        // in the tables, which is used from here on.
        if (Server.Tables.leavingSystemData.Find(request.dungeon_id) is not { } dungeon || request.leaving_time != dungeon.leavingTime)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        // A run that is over still blocks a new one until Finish removes it. Achievement and quest
        // IDs of 0 or less mean that there is no such condition.
        if (!IsOffered(player) || !IsOpen(player, dungeon) || character.IdleRuns.ContainsKey(dungeon.dungeonID)
            || dungeon.consumedAcheiveID > 0 && !character.Achievements.Contains(dungeon.consumedAcheiveID)
            || dungeon.consumedQuestID > 0 && !QuestRules.IsDone(player, dungeon.consumedQuestID))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (AdventurePoints.Of(character, Server).points < dungeon.consumptionDP)
            return GAMEAPIRESULT_TOO_LOW_AMOUNT;
        // Only items in the bag can pay for an idle run, because that is where players look for them.
        var price = dungeon.admissionItemNo > 0 ? dungeon.admissionItemNeedNum : 0;
        var piles = price > 0 ? player.Bag.Free(dungeon.admissionItemNo).FindAll(pile => pile.Place == (int)InventoryType.BAG) : [];
        if (piles.Sum(pile => pile.Count) < price)
            return GAMEAPIRESULT_TOO_LOW_COSTITEM;
        // The run is entered only after points and items have been taken, all in one transaction,
        // so a refused trade starts no run.
        var isDone = Server.Database.TryTransact(() =>
        {
            AdventurePoints.Take(character, dungeon.consumptionDP, Server);
            // Nothing is received in return, so the second list is empty; null means that the
            // trade was refused.
            if (player.Bag.Trade(Bag.Choose(piles, price), []) is null)
                return false;
            character.IdleRuns[dungeon.dungeonID] = new() { End = Server.Now.AddSeconds(dungeon.leavingTime) };
            Server.Characters.Save(character);
            return true;
        });
        if (!isDone)
            return GAMEAPIRESULT_FAIL;
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Finish(Player player, int no, LeavingDungeonFinishResponsePacket reply)
    {
        var character = player.Character;
        // The pattern also requires a positive duration, because the share below is divided by it.
        // IsOpen is not asked, so a run can be collected after its dungeon's schedule has ended.
        if (!IsOffered(player) || !character.IdleRuns.TryGetValue(no, out var run) || Server.Tables.leavingSystemData.Find(no) is not { leavingTime: > 0 } dungeon)
            return GAMEAPIRESULT_INVAILD_STATE;
        // Ending an idle run early brings only a share of the reward.
        var share = 1 - SecondsLeft(run, dungeon) / dungeon.leavingTime;
        // The casts cut off fractions. With 900 of 3600 seconds left the share is 0.75, and a
        // maximum of 10 items gives 7. SecondsLeft stays between 0 and the duration, so the share
        // stays between 0 and 1.
        var count = (int)(dungeon.rewardItemMaxNum * share);
        var exp = (int)(dungeon.rewardExp * share);
        // Without a whole item there is no kind and no trade, but the run still ends and the
        // experience is given.
        var kind = count > 0 ? Server.Tables.itemData.Find(dungeon.rewardItemNo) : null;
        // Growth is applied inside the transaction, while telling the player about it waits until
        // the transaction has succeeded.
        Action? tellGrowth = null;
        var isDone = Server.Database.TryTransact(() =>
        {
            if (kind is not null && player.Bag.Trade([], [(kind, count)]) is null)
                return false;
            character.IdleRuns.Remove(no);
            tellGrowth = Growth.Grow(player, null, exp, 0);
            return true;
        });
        if (!isDone)
            return player.Bag.Refusal;
        reply.items = kind is null ? [] : [new() { item_no = kind.itemNo, item_amount = count }];
        reply.reward_exp = exp;
        tellGrowth!();
        return GAMEAPIRESULT_OK;
    }

    // If the clock was set back, the idle run counts as just started.
    double SecondsLeft(IdleRun run, LeavingSystemElement dungeon) => Math.Clamp((run.End - Server.Now).TotalSeconds, 0, dungeon.leavingTime);

    /// <summary>
    /// Needed both for starting and for collecting: the player has to stand near an NPC of this
    /// type.
    /// </summary>
    static bool IsOffered(Player player) => Keepers.Near(player, NPCType.LeavingSystem).Any();
}
