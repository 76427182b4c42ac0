using System.Collections;
using static ItemElement;
using static NetManager;
using static StringTable.TableData;

/// <summary>Dead players choose between returning to their home point and reviving on the spot with an item.</summary>
public sealed class HomePointReturnControl_ManualRevive_Item : HomePointReturnControl_AutoReturn_Client
{
    /// <summary>
    /// Opens a window in which the player chooses one of several items. The arguments are the callback, the items and a title; the result
    /// is an object to wait for.
    /// </summary>
    public static Func<Action<InventoryListResponsePacket.Bag?>, InventoryListResponsePacket.Bag[], string, object> chooseItem { get; set; } = null!;

    bool _isAside;

    protected override int constWaitTime => constants.deathWaitSec;

    protected override void Init()
    {
        base.Init();
        ShowButtons(ReviveDialogUI11, () => StartTask(ItemBuyButtonTask()), ReviveDialogUI3, () => StartTask(ReturnButtonTask()));
    }

    // Closes the choice of items if a friend revives the player in the meantime.
    protected override void OnUpdate()
    {
        if (_isAside && !PlayerController.inst.isDead)
            UIManager.inst.AllUIDelete();
        base.OnUpdate();
    }

    // Only hides the dialog, because closing it would stop its coroutines.
    void SetDialogVisible(bool visible)
    {
        _isAside = !visible;
        UIManager.MainUIVisible = visible;
        UIUtil.Visible(dialog, visible);
    }

    IEnumerator ReturnButtonTask()
    {
        SetDialogVisible(false);
        var isSure = false;
        var message = StringTable.GetStringTable(fieldElement is { is_death_Penalty: true } ? ReviveDialogUI19 : ReviveDialogUI20);
        yield return YesNoDialog.Create(yes => isSure = yes, StringTable.GetStringTable(ReviveDialogUI18), MenuIconExec.WithLoss(message), DialogBase.BackgroundType.Invisible);
        if (isSure)
            Finish(ReturnType.Return);
        else
            SetDialogVisible(true);
    }

    IEnumerator ItemBuyButtonTask()
    {
        SetDialogVisible(false);
        InventoryListResponsePacket.Bag[] bag = [];
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag));

        InventoryListResponsePacket.Bag? chosen = null;
        bag = Array.FindAll(bag, CanRevive);
        if (bag.Length > 0)
            yield return chooseItem(item => chosen = item, bag, StringTable.GetStringTable(ItemBagMenuUI1));
        else if (GlobalResources.instance.itemData.Find(constants.revivalItemNo) is { } offer
            && MorvikSetting.Instance.HasShop)
            yield return WebItemBuyAndReceiveControl.Create(
                items => chosen = items is [var first, ..] ? first : null,
                ProductSituationCodeType.NOT_SITUATION, offer, "", false);
        else
            yield return OkDialog.Tell(ReviveDialogUI7);
        if (chosen is { } item)
            yield return UseItem(item.itemUniqueNo);
        else
            SetDialogVisible(true);
    }

    IEnumerator UseItem(long itemUniqueNo)
    {
        var result = InventoryUseResponsePacket.Result.NG;
        yield return CommonUtilBase.WhileConnecting(CommonApi.InventoryUseStart(answer => result = answer, itemUniqueNo, isForced: true));
        if (result == InventoryUseResponsePacket.Result.OK)
        {
            PlayerController.inst.Revival();
            Finish(ReturnType.ReviveItem);
            yield break;
        }
        yield return OkDialog.Tell(ReviveDialogUI13, ReviveDialogUI14);
        Finish(ReturnType.Retry);
    }

    void Finish(ReturnType answer)
    {
        Answer(answer);
        UIManager.MainUIVisible = true;
    }

    bool CanRevive(InventoryListResponsePacket.Bag item) => item.itemElement is { itemsubKind: NewItemSubKind.REVIVAL } kind
        && (!constants.eachFieldReviveMode || kind.itemNo == fieldElement?.reviveItemMo);
}
