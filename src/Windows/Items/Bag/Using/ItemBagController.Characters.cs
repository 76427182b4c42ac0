using System.Collections;
using GELM.Transport;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Items that open a window of their own. The bag hides until that closes.
public partial class ItemBagController
{
    public IEnumerator MainTowerTransporterTask(Bag item)
    {
        frameWindow.Object.Active = false;
        var transporter = TransportWindowController.Create();
        transporter.UpdateContent(null, null, item.itemUniqueNo, null);
        transporter.onCloseWindowEvent.Add(ShowBag);
        yield break;
    }

    public IEnumerator CharacterNameChangeTask(Bag item)
    {
        frameWindow.Object.Active = false;
        CharacterNameChange.CharacterNameChangeTask((isChange, _) =>
        {
            if (!this.Exists())
                return;
            if (isChange)
                SubItem(item);
            ShowBag();
        }, item);
        yield break;
    }

    public IEnumerator ChangeGenderTask(Bag item)
    {
        frameWindow.Object.Active = false;
        ChangeGenderController.Create(isUsed =>
        {
            if (isUsed)
                NetManager.inst.ReloginStart(in_isLogin: false, isAvaUpdate: true);
            ShowBag();
        }, item.itemElement!, item.itemUniqueNo);
        yield break;
    }

    public IEnumerator RestorationDeletedCharacterTask(Bag item)
    {
        RestoreCharacterController.Create(isUsed =>
        {
            if (isUsed && this.Exists())
                SubItem(item);
        }, item.itemUniqueNo, frameWindowNavigation);
        yield break;
    }

    /// <summary>Turns as much of an item into money as the player can carry.</summary>
    public IEnumerator AddMoneyCommand(Bag targetItem)
    {
        const string key = "ForceLevelUp";
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using var block = taskBlockGroup.Block(key);
        var (money, gain, count) = (Status.money, Math.Max(targetItem.itemElement!.generalValue1, 1), 0);
        var most = (int)Math.Min((CommonUtil.GetMaxMoney() - money) / gain, targetItem.itemCount);
        var dialog = CountInputDialog.Create(answer => count = answer.result ? answer.inputCount : 0, most, 1, 1, "", "");
        dialog.countInput.onValueChangedEvent.Add(ShowMoney);
        ShowMoney(dialog.countInput.nowCount);
        yield return dialog;
        if (count > 0)
            yield return ItemMultiUseTask(targetItem, count);

        void ShowMoney(int chosen) => dialog.messageText.Value = StringTable.GetStringTable(ItemBagMenuUI68, money, money + (long)gain * chosen);
    }

    void ShowBag()
    {
        if (frameWindow.Exists())
            frameWindow.Object.Active = true;
    }
}
