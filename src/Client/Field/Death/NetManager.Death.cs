using System.Collections;
using Morvik.AutoGuide;

// What a dead player does: it goes home, gets up where it lies, or has an item for that.
public partial class NetManager
{
    /// <summary>A player who is not up again after this many seconds has left, or lost the connection.</summary>
    const double WayHomePatience = 30;

    /// <summary>What the player is being asked.</summary>
    public HomePointReturnControl? returnHomeDialog;

    public TaskHandle StartReturnHomePointDialog() => StartTask(StartReturnHomePointDialogInternal());

    IEnumerator StartReturnHomePointDialogInternal()
    {
        var autoPlay = PlayerController.inst.autoGuideController;
        autoPlay.StopNode(autoPlay.IsRunning);
        DestroyReturnHomeDialog();
        yield return new Until(() => !isLoginProgress);
        yield return new Until(() => !isAcShopReading && !isMypageReading);
        if (!isLogin)
            yield break;

        ReturnType? choice = null;
        if (autoPlay.withKillStop && SceneManager.inst.autoPlayConfig.isAutoRevival
            && HomePointReturnControl.GetControlType() == typeof(HomePointReturnControl_ManualRevive_Item))
            yield return AutoRevivalTask(type => choice = type);
        if (choice is null)
            yield return ShowReturnHomeOrRevivalDialog(type => choice = type);

        if (choice is ReturnType.Return or ReturnType.Revive)
        {
            var result = ServerApiResult.GAMEAPIRESULT_OK;
            yield return CommonApi.DoDeadReturnStart(answer => result = answer, force_entrance: choice == ReturnType.Return);
            // Whom the server refuses must not lie there without a question.
            if (result != ServerApiResult.GAMEAPIRESULT_OK)
                choice = ReturnType.Retry;
        }
        if (choice == ReturnType.Retry)
        {
            yield return null;
            StartReturnHomePointDialog();
            yield break;
        }
        var goesOn = autoPlay.withKillStop;
        var field = SceneManager.inst.currentField;
        autoPlay.withKillStop = false;
        if (!goesOn)
            yield break;
        // The server gets the player up in its own time, or takes it elsewhere.
        var end = Clock.Now + WayHomePatience;
        yield return new Until(() => Clock.Now > end
            || !PlayerController.inst.isDead && (choice != ReturnType.Return || SceneManager.inst.currentField != field) && AutoGuideUtils.isFieldValid);
        if (Clock.Now <= end && field is not null)
            autoPlay.GoOnAfterFall(field.field_no);
    }

    public IEnumerator ShowReturnHomeOrRevivalDialog(Action<ReturnType?> dest)
    {
        DestroyReturnHomeDialog();
        UIManager.inst.AllUIDelete();
        ReturnType? choice = null;
        var dialog = HomePointReturnControl.CreateDialog(type => choice = type);
        returnHomeDialog = dialog;
        // The main screen lies above the question, and leaves it the focus only when it is asked for it anew.
        CanvasManager.instance.focusedUIPanel = null;
        yield return new Until(() => choice is not null || !dialog.Exists());
        if (returnHomeDialog == dialog)
            DestroyReturnHomeDialog();
        dest(choice);
    }

    /// <summary>Uses the first item that brings the player back, if it has one. What is locked waits for the player's word.</summary>
    public IEnumerator AutoRevivalTask(Action<ReturnType?> dest)
    {
        var field = SceneManager.inst.currentField;
        InventoryListResponsePacket.Bag[] bag = [];
        ReturnType? choice = null;
        CommonUtilBase.CreateConnectDialog();
        try
        {
            yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
            if (FindRevivalItem(bag, field) is { } item)
            {
                var result = InventoryUseResponsePacket.Result.NG;
                yield return CommonApi.InventoryUseStart(answer => result = answer, item.itemUniqueNo, isForced: true);
                if (result == InventoryUseResponsePacket.Result.OK)
                {
                    Chat.AddSystemMessage(StringTable.GetStringTable(StringTable.TableData.ShortcutItemUseUI6, item.fullName, 1));
                    PlayerController.inst.Revival();
                    choice = ReturnType.ReviveItem;
                }
            }
        }
        finally
        {
            CommonUtilBase.DeleteConnectDialog();
        }
        dest(choice);
    }

    void DestroyReturnHomeDialog()
    {
        if (returnHomeDialog.Exists())
            returnHomeDialog.Object.DestroyNow();
        returnHomeDialog = null;
    }

    // The order of the candidates decides.
    static InventoryListResponsePacket.Bag? FindRevivalItem(InventoryListResponsePacket.Bag[] bag, FieldElement? field)
    {
        var constants = GlobalResources.instance.constData;
        int[] candidates = constants.eachFieldReviveMode
            ? [field?.reviveItemMo ?? 0]
            : constants.autoRevivalItemNos;
        foreach (var candidate in candidates)
        {
            foreach (var item in bag)
            {
                if (item.itemNo == candidate && item.itemUniqueNo > 0 && !item.locked && item.itemElement is { itemsubKind: ItemElement.NewItemSubKind.REVIVAL })
                    return item;
            }
        }
        return null;
    }
}
