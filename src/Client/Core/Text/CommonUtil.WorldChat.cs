using System.Collections;
using static StringTable.TableData;

// After speaking to the whole world, a player waits before doing so again.
public partial class CommonUtil
{
    /// <summary>Tells the player how long it has to wait.</summary>
    public static IEnumerator WorldChatNotice()
    {
        const string key = "WorldChatNotice";
        if (TaskBlockGroup.Global.CheckBlock(key))
            yield break;
        using var block = TaskBlockGroup.Global.Block(key);
        int? wait = null;
        yield return AskWorldChatCoolTime(time => wait = time);
        if (wait is null)
            yield break;
        var showMainUI = UIManager.HideMainUI();
        try
        {
            yield return OkDialog.Tell(WorldChatUI1, WorldChatUI2, wait);
        }
        finally
        {
            showMainUI();
        }
    }

    /// <summary>Calls back with the time that is left to wait; 0 when the player may speak, or has a megaphone.</summary>
    public static IEnumerator CheckCanSendWorldChat(Action<int> dest)
    {
        int? wait = null;
        yield return AskWorldChatCoolTime(time => wait = time);
        if (wait is not { } left)
            yield break;
        var megaphone = GlobalResources.instance.constData.worldChatMegaphoneItemId;
        if (left > 0)
            yield return CommonApi.GetInventoryItemListStart(reply => left = reply.inBag.Any(item => item.itemNo == megaphone && item is { locked: false, itemCount: > 0 }) ? 0 : left);
        dest(Math.Max(left, 0));
    }

    static TaskHandle AskWorldChatCoolTime(Action<int> dst) => NetManager.inst.ExchangePacket<WorldRegionChatCoolTimeResponsePacket>(
        reply => dst(reply.remainigCoolTime), new WorldRegionChatCoolTimeRequestPacket());
}
