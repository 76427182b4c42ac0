using System.Collections;
using Morvik.AutoGuide;

// Dead players return to their home point, revive at the place of death, or use an item to revive.
public partial class NetManager
{
    /// <summary>Seconds to wait for the revival. A player who is still dead after that has left the game or lost the connection.</summary>
    const double WayHomePatience = 30;

    /// <summary>Open dialog that asks a dead player where to revive; null if none is open.</summary>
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
            // Opens the dialog again if the server refuses, because the player would otherwise stay dead without a choice.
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
        // Waits until the player is alive again, because the server revives or moves the player some time after its response.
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
        // Takes the focus away from the main screen, which lies above the dialog, so that the dialog can get it.
        CanvasManager.instance.focusedUIPanel = null;
        yield return new Until(() => choice is not null || !dialog.Exists());
        if (returnHomeDialog == dialog)
            DestroyReturnHomeDialog();
        dest(choice);
    }

    /// <summary>
    /// Uses the first item in the bag that revives the player, if there is one. Items that the player has locked are skipped.
    /// </summary>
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

    // Finds an unlocked item in the bag that revives the player. The possible items are searched for in order of preference.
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
