using System.Collections;
using static StringTable.TableData;

// Messages to the whole world: a player has to wait between two of them.
public partial class CommonUtil
{
    /// <summary>Tells the player how long they have to wait until their next message to the whole world.</summary>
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

    /// <summary>Calls back with the remaining waiting time; 0 if the player may write now or has a megaphone item.</summary>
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
