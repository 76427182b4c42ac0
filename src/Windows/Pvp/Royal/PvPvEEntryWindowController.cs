/*
 * Takes a player from the NPC to the battle through a chain of coroutines on an object that has no
 * window of its own. Open asks the server for the current event, checks the guild if the mode
 * needs it, and asks the player for consent. Joining then goes through OnClickJoinButtonInternal,
 * and if no room is found, OfferToWatch proposes to watch a battle instead. Each path that ends
 * here destroys the object, either directly or through Refuse.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets players enter a free-for-all battle. There is no window, only a few questions.</summary>
public sealed class PvPvEEntryWindowController : Component
{
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.PvPvEEntry, _ => Create().Object);

    public static PvPvEEntryWindowController Create() => new SceneObject(nameof(PvPvEEntryWindowController)).Add<PvPvEEntryWindowController>();

    public void OnClickJoinButton() => StartTask(OnClickJoinButtonInternal());
    public void OnClickCloseButton() => Object.Destroy();

    protected override void OnStart() => StartTask(Open());

    IEnumerator Open()
    {
        // Starts as a failure, so that a request without an answer ends in Refuse and not in the
        // questions below.
        PvPvEBattleRoyalEventGetSearchRoomInfoResponse reply = new() { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(Morvik.ServerAPI.PvPvEBattleRoyalGetSearchRoomInfo(answer => reply = answer));
        if (reply.result == GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM)
        {
            yield return OfferToWatch();
            yield break;
        }
        if (reply.result != GAMEAPIRESULT_OK)
        {
            yield return Refuse(reply.result, isEntering: false);
            yield break;
        }
        // The event that the server names must also exist in the local table, because its mode and
        // ranking limit come from there.
        if (GlobalResources.instance.pvPvEBattleRoyalEventData.Find(reply.evendId) is not { } battle)
        {
            yield return Refuse(PvPvEBattleRoyalError3);
            yield break;
        }
        // Starts as true because CheckGuild only answers when it has something to check: other
        // modes, and guild battles without a ranking limit, let every guild member in.
        var isLetIn = true;
        if (battle.mode == PvPvEBattleRoyalEventElement.Mode.Guild)
            yield return CheckGuild(battle, answer => isLetIn = answer);
        if (!isLetIn)
        {
            yield return Refuse(PvPvEBattleRoyalError4);
            yield break;
        }
        var isJoining = false;
        var isMixed = battle.mode == PvPvEBattleRoyalEventElement.Mode.PvPvE;
        yield return RoomEntry.AskWithPlace(yes => isJoining = yes, PvEntryUtility.WithAloneHint(isMixed ? PvPvEBattleRoyal_StandardUI2 : PvPvEBattleRoyalUI2),
            title: StringTable.GetStringTable(isMixed ? PvPvEBattleRoyal_StandardUI1 : PvPvEBattleRoyalUI1));
        if (isJoining)
            OnClickJoinButton();
        else
            OnClickCloseButton();
    }

    /// <summary>
    /// Calls dest at most once. A player without a guild is refused; a guild without a ranking
    /// limit gets no call, which leaves the caller's value as it was.
    /// </summary>
    static IEnumerator CheckGuild(PvPvEBattleRoyalEventElement battle, Action<bool> dest)
    {
        if (PlayerController.inst.guildNo < 1)
            dest(false);
        else if (battle.isEnableRankingLimit)
        {
            var rank = 0;
            yield return CommonUtilBase.WhileConnecting(Morvik.ServerAPI.MyGuildInspectionRanking(reply => rank = reply.rank));
            // A rank of 0, which also remains if no answer comes, is refused. With a limit of 10,
            // ranks 1 to 10 pass and 11 does not.
            dest(rank >= 1 && rank <= battle.rankingLimit);
        }
    }

    IEnumerator OnClickJoinButtonInternal()
    {
        var result = GAMEAPIRESULT_FAIL;
        // Saves the player's map and position, to which they return after the battle.
        NetManager.inst.lastEnteredInfo.SaveLastState();
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvPvEBattleRoyalRoomEntryStart(reply => result = reply.result));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return Refuse(result, isEntering: true);
            yield break;
        }
        // Waits for the change of map, which also removes this object. If the map does not change, the player can continue here after a
        // while.
        yield return new RealSeconds(GameConstants.TravelPatience);
        OnClickCloseButton();
    }

    // Asks players who come too late whether they want to watch the battle.
    IEnumerator OfferToWatch()
    {
        PvpRoomInfo[] battles = [];
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvPvEBattleRoyalListForInspectStart(rooms => battles = rooms));
        // An empty list, also left by a request without an answer, means that there is nothing to
        // watch.
        if (battles.Length == 0)
        {
            yield return Refuse(PvPvEBattleRoyalError3);
            yield break;
        }
        var isWatching = false;
        yield return YesNoDialog.Create(yes => isWatching = yes, StringTable.GetStringTable(PvPvEBattleRoyalUI1), StringTable.WatchRoyal);
        if (isWatching)
        {
            // Enters the first battle of the list. The wait after it gives the change of map time
            // to happen before the object is destroyed.
            CommonApi.PvpEnterMap(battles[0].room_uid);
            yield return new RealSeconds(GameConstants.TravelPatience);
        }
        OnClickCloseButton();
    }

    /// <summary>
    /// The two team errors only have their own texts when entering; from the first request they
    /// fall through to the general one. The case for a missing room also matters only when
    /// entering, because Open handles it earlier.
    /// </summary>
    IEnumerator Refuse(ServerApiResult result, bool isEntering) => Refuse(result switch
    {
        GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM => PvPvEBattleRoyalError3,
        GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_HIGH_LV => PvPvEBattleRoyalError2,
        GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_MANY_TEAM when isEntering => PvPvEBattleRoyalError5,
        GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_MANY_TEAM_MEMBER when isEntering => PvPvEBattleRoyalError6,
        _ => PvPvEBattleRoyalError1,
    });

    /// <summary>
    /// Closes the object once the message is dismissed, so callers have nothing left to do but end.
    /// </summary>
    IEnumerator Refuse(StringTable.TableData text)
    {
        yield return OkDialog.Tell(PvPvEBattleRoyalUI1, text);
        OnClickCloseButton();
    }
}
