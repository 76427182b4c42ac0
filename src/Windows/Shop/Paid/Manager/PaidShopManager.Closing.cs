/*
 * Ends the shop in one of three ways: the close button, an immediate exit, or a failed start. All
 * of them end in Close, which saves the cache, reports the result and destroys the object;
 * OnDestroy then cleans up windows and global state. Billing is closed either by CloseBillingTask
 * or by OnDestroy, and isBuillingInitialized tells which one is responsible.
 */
using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

// The ways to close the shop.
public partial class PaidShopManager
{
    // Closes the details of a product if they are open, or else the shop.
    void OnClickClose()
    {
        if (isBusy || direction!.isDirectioning)
            return;
        if (detailWindow!.Object.Active)
        {
            if (!detailWindow.isBusy)
                StartTask(CloseDetailTask());
        }
        else if (window!.interactable)
            StartTask(CloseTask());
    }

    IEnumerator CloseTask()
    {
        isBusy = true;
        // Started on the shared manager, so the task does not depend on this object. The shop
        // waits for it here, unlike in OnClickKill.
        yield return CommonUtilBase.WhileConnecting(CoroutineManager.Shared.StartTask(CloseBillingTask()));
        // Keeps OnDestroy from closing billing a second time.
        isBuillingInitialized = false;
        var lesson = tutorialTask;
        Close();
        lesson?.SetStep(TutorialTaskAbstract.BaseStep.EndTutorial);
    }

    // Closes the shop at any time, even while a coroutine is running. Purchases that are already paid arrive when the shop opens again.
    void OnClickKill()
    {
        CoroutineManager.Shared.StartTask(CloseBillingTask());
        isBuillingInitialized = false;
        Close();
    }

    static IEnumerator CloseBillingTask()
    {
        BillingUtil.FireUpdateTransactions();
        // Gives the update one frame before receipts are checked.
        yield return null;
        // Receipts that are still open are used up before billing is closed.
        if (BillingUtil.ExistUnpaidReceipt())
            yield return PaidShopUtil.ConsumeReceiptTask();
        BillingUtil.CloseBilling();
    }

    /// <summary>
    /// Tells the player why the shop cannot be used and then closes it. Maintenance has its own
    /// text; other reasons show their number as a code. isBusy stays set, because the shop is going
    /// away.
    /// </summary>
    IEnumerator InitFailCloseTask(InitResult reason)
    {
        isBusy = true;
        var isMaintenance = reason == InitResult.Maintenance;
        yield return TutorialTaskAbstract.SetFocus(tutorialTask, OkDialog.Create(null, GetStringTable(isMaintenance ? ACShopMainUI17 : ACShopItemBuyUI6),
            isMaintenance ? GetStringTable(ACShopMainUI18) : $"{GetStringTable(BlackListReportUI9)}\n[code:{(int)reason}]"), null);
        Close();
    }

    void Close()
    {
        // Without a revision or any prize draws, nothing is written, so an existing cache is not
        // replaced by an empty list.
        if (webGachaRevision.Length > 0 && shopData.gachaList.Count > 0)
        {
            shopData.dataRevision = webGachaRevision;
            shopData.imageRevision = imageRevision;
            CommonUtilBase.SaveToXml(PaidShopUtil.gachaInfoDatasCachePath, shopData);
        }
        resultAction?.Invoke(GameConstants.WindowResult.Close);
        Object.Destroy();
    }

    protected override void OnDestroy()
    {
        // Removes the menu icon only if it is known that no free draw remains. Without that data,
        // the icon stays.
        if (freeGachaRemainData is { isRemaining: false })
            MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.FreeGacha);
        foreach (var part in (Component?[])[window, direction, loadingGauge])
        {
            if (part.Exists())
                part.Object.Destroy();
        }
        // The window is static, so the reference would outlive this object.
        window = null;
        detailWindow = null;
        // Stops if the game itself is being closed, because the connection may be gone already.
        if (!NetManager.inst.Exists())
            return;
        if (isBuillingInitialized)
            BillingUtil.CloseBilling();
        NetManager.inst.isAcShopReading = false;
        // The main screen and the game are only resumed while the player is still logged in.
        if (NetManager.inst.isLogin)
        {
            if (_stopsPlay)
                SceneManager.invalidGamePlay = false;
            UIManager.MainUIVisible = true;
        }
    }

    /// <summary>
    /// Points the player to the close button once the tutorial has reached that step, and otherwise
    /// does nothing.
    /// </summary>
    static void LeadLessonOut()
    {
        if (tutorialTask is { } lesson && lesson.CheckStep(TutorialTaskAbstract.BaseStep.ToClose) && window is { } shop)
            lesson.SetFocus(shop, shop.frameArea.close, null);
    }
}
