using System.Collections;
using GELM.Transport;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Items that open a window of their own, such as those that change the character. The bag is hidden until that window closes.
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
            // Logs in again, which shows the character's changed body. If the connection was lost, this happens anyway when it returns.
            if (isUsed && NetManager.inst.isLogin)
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

    /// <summary>Uses an item for the player's house. Players without a house are told that the item is of no use to them.</summary>
    public IEnumerator MyRoomContentItem(Bag item)
    {
        var result = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return CommonApi.GetMyRoomBaseInfo((answer, _) => result = answer, PlayerController.inst.playerNo);
        yield return result == ServerApiResult.GAMEAPIRESULT_OK ? UseCommand(item, item.itemElement!.isMultiUseItem) : OkDialog.Tell(ItemCheckUI42);
    }

    void ShowBag()
    {
        if (!this.Exists() || !frameWindow.Exists())
            return;
        frameWindow.Object.Active = true;
        // Hides the main screen again, because the closed window has shown it.
        UIManager.MainUIVisible = false;
    }
}
