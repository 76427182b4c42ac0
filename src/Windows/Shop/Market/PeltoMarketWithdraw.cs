/*
 * Runs the whole withdrawal as one coroutine, Exec, on a scene object of its own. Exec opens the
 * service, loads the item list, asks the player and lets Take transfer the items one request at a
 * time. Each way out of Exec goes through Close, which reports to resultAction and destroys the
 * object. The progress dialog is a separate object, so OnDestroy removes it if the window
 * disappears during a transfer.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static PeltomarketItemListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Transfers all items that the player has bought on the company's own market outside of the game, one after the other.</summary>
public sealed class PeltoMarketWithdraw : Component
{
    const ServerApiResult NotLinked = (ServerApiResult)905;

    OkDialog? progress;

    public Action? resultAction { get; set; }

    public static PeltoMarketWithdraw Create(Action? resultAction)
    {
        var withdraw = new SceneObject(nameof(PeltoMarketWithdraw)).Add<PeltoMarketWithdraw>();
        UIManager.AddDeleteUIObject(withdraw.Object, true);
        // Set before the coroutine starts, because Exec can reach Close, which invokes it.
        withdraw.resultAction = resultAction;
        withdraw.StartTask(withdraw.Exec());
        return withdraw;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.PeltoMarketSend, _ => Create(null).Object);

    public IEnumerator Exec()
    {
        // Stays a failure if no reply arrives, so that a lost connection ends in the error dialog.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<PeltomarketUiOpenResponsePacket>(reply => result = reply.result, new PeltomarketUiOpenRequestPacket()));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return DialogAndClose(Text(result == NotLinked ? PeltomarketDepositUI15 : PeltomarketDepositUI8));
            yield break;
        }
        // Null means that no reply came, and the window closes without a message. A reply without
        // items becomes an empty array, which gets a message of its own.
        RetrieveItem[]? items = null;
        yield return CommonUtilBase.WhileConnecting(
            NetManager.inst.ExchangePacket<PeltomarketItemListResponsePacket>(reply => items = reply.items ?? [], new PeltomarketItemListRequestPacket()));
        if (items is null)
        {
            Close();
            yield break;
        }
        if (items.Length == 0)
        {
            yield return DialogAndClose(Text(PeltoMarketRetrieveUI4));
            yield break;
        }
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, Text(PeltoMarketSelectUI1), Text(PeltoMarketRetrieveUI8));
        if (!isMeant)
        {
            Close();
            yield break;
        }
        var count = 0;
        yield return Take(items, taken => count = taken);
        // With 5 items of which the third is refused, the numbers are 2 transferred, 5 in all and
        // 3 left.
        yield return DialogAndClose(StringTable.GetStringTable(PeltoMarketRetrieveUI5, count, items.Length, items.Length - count));
    }

    protected override void OnDestroy() => CloseProgress();

    // If the player closes the dialog, the current item is still transferred before the coroutine stops.
    IEnumerator Take(RetrieveItem[] items, Action<int> dst)
    {
        var count = 0;
        var isStopped = false;
        // The dialog is not awaited, so the loop runs while it is open. Its callback just sets a
        // flag that the loop reads after each item.
        progress = OkDialog.Create(_ => isStopped = true, Text(PeltoMarketSelectUI1), Text(PeltoMarketRetrieveUI7), Text(PeltoMarketRetrieveUI9));
        foreach (var item in items)
        {
            var result = GAMEAPIRESULT_FAIL;
            yield return NetManager.inst.ExchangePacket<PeltomarketRetrieveResponsePacket>(reply => result = reply.result, new PeltomarketRetrieveRequestPacket(item.serialCode!));
            // The first refusal ends the loop, and the remaining items count as not transferred.
            if (result != GAMEAPIRESULT_OK)
                break;
            count++;
            if (GlobalResources.instance.itemData.Find(item.itemNo) is { } kind)
                InformTextWindow.ShowText(kind.fullName);
            if (isStopped)
                break;
        }
        CloseProgress();
        // An iterator cannot return a value or have out parameters, so the count goes back through
        // a callback.
        dst(count);
    }

    void CloseProgress()
    {
        // Take and OnDestroy both come here, so the dialog may already be gone or may never have
        // been created.
        if (progress.Exists())
            progress.Object.Destroy();
    }

    IEnumerator DialogAndClose(string msg)
    {
        yield return OkDialog.Tell(PeltoMarketSelectUI1, msg);
        Close();
    }

    void Close()
    {
        resultAction?.Invoke();
        Object.Destroy();
    }

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
