using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Opens the list of battle rooms, or the room that the player has joined.</summary>
public sealed class PvRoomNpcContext : UiContext
{
    FrameWindowControllerAbstract? window;

    /// <param name="shopNo">ID that links rules to the NPCs who offer them.</param>
    /// <param name="isEventPvP">Whether only rules with this ID are offered.</param>
    /// <param name="npcElement">NPC who offers the rooms.</param>
    public readonly record struct GlobalParam(int shopNo, bool isEventPvP, NPCElement? npcElement);

    /// <summary>NPC to whom the player is talking, and the rules that the NPC offers.</summary>
    public static GlobalParam globalParam { get; set; }

    public static TaskHandle StartContext() => StartContext<PvRoomNpcContext>();

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.Add(NPCType.PvP, (npc, _) => Visit(npc, isEventPvP: false), NpcServices.Ending.Release);
        NpcServices.Add(NPCType.EventPvP, (npc, _) => Visit(npc, isEventPvP: true), NpcServices.Ending.Release);
    }

    protected override IEnumerator ExecuteContext()
    {
        var isOpen = false;
        yield return PvEntryUtility.CheckAutoCreateSupportCh(answer => isOpen = answer, globalParam.npcElement);
        if (!isOpen)
            yield break;
        long uid = 0;
        yield return CommonUtilBase.WhileConnecting(FindOwnRoom(found => uid = found));
        window = uid != 0 ? PvRoomDetailWindowController.Create(uid, null, null, null) : PvRoomSearchWindowController.Create(null);
        yield return Until.Gone(window);
    }

    protected override void OnDestroy()
    {
        if (window.Exists())
            window.ShutDown_Public();
        if (window.Exists())
            window.Object.Destroy();
    }

    // Finds the battle room that the player has joined. If a separate NPC offers the rooms that the server opens automatically, each of the
    // two NPCs only finds rooms of its own kind.
    static IEnumerator FindOwnRoom(Action<long> result)
    {
        long uid = 0;
        yield return PvEntryUtility.GetEntredRoomUniqueId(found => uid = found);
        if (uid != 0 && GlobalResources.instance.constData.enableAutoCreateSplit)
        {
            yield return CommonApi.PvpGetRoomDetailStart(detail =>
            {
                if (detail is { } room && PvEntryUtility.IsAutoRoomNpc(globalParam.npcElement) != room.autoMakePvPRoomID > 0)
                    uid = 0;
            }, uid);
        }
        result(uid);
    }

    static IEnumerator Visit(NPCElement npc, bool isEventPvP) => Visit(() =>
    {
        globalParam = new(npc.shopNo, isEventPvP, npc);
        return StartContext();
    });
}
