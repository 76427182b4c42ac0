using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;
using ShopBoxItem = GELM.ShopBoxData.ShopBoxItem;
using Step = ShopBoxReceiveTutorialTask.Step;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;
using static TutorialTaskAbstract;

namespace GELM;

/// <summary>The window of parcels. Products from the paid shop wait there until a character of the account takes them out.</summary>
public sealed class ShopBoxController : ItemListController
{
    const byte Help = 73;

    static readonly GameEvent OnNewParcels = new();

    readonly ShopBoxData data = new();

    public override string frameTitle => GetStringTable(MailMenuUI16);

    public static ShopBoxController Create() => Create<ShopBoxController>(null);

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.SHOP_MAIL_BOX, () => Create().Object);
        NetManager.AddNotification("notify_parcels", _ => OnNewParcels.Raise());
    }

    protected override IEnumerator StartWindow()
    {
        HelpBookManager.inst?.HelpUpdateMessage(Help);
        tutorialTask?.SetStep(ShopBoxReceiveTutorialTask.Step.SelectReceive);
        ShowPage(CONTENT_VIEW_PATH, UiWindowNameEnum.ShopBoxWindow);
        var view = currentContent!;
        view.weightRoot.Active = false;
        view.frameRoot.Active = false;
        view.ExtraDropDown.Object.Active = false;
        view.itemList.noneText?.Value = StringTable.ParcelsAreEmpty;
        // The text for an empty list is hidden until the list has been loaded.
        view.itemList.noneText?.Object.Active = false;
        yield return FillTask();
        Follow(OnNewParcels, () => StartTask(RenewTask()));
        if (itemList.GetAllItems().Count == 0)
            SetToCloseTutorial();
    }

    // Loads the parcels again when new ones arrive. A running coroutine has to end first, because it finds parcels by their position in the
    // list.
    IEnumerator RenewTask()
    {
        while (taskBlockGroup.isBlocking)
            yield return null;
        yield return taskBlockGroup.Alone(FillTask);
    }

    IEnumerator FillTask()
    {
        List<ShopBoxItem> entries = [];
        yield return CommonUtilBase.WhileConnecting(data.GetShopBoxItems(found => entries = found, isForceUpdate: true));
        SelectedEntry.Keep<ItemCell>(itemList.Object, cell => cell.Item.itemUniqueNo, () => Show(entries));
    }

    // New parcels move the others. The chosen one stays chosen then.
    void Show(List<ShopBoxItem> entries)
    {
        var chosen = itemList.GetSelectItemUniqueNos();
        itemList.ClearAllItem();
        AddItem([.. entries.Select(entry => CreateBagDataFromItemElement(entry.creationOrder, entry.itemElement, entry.itemCount))]);
        itemList.Recall(chosen);
        SortAndFiltering(sortKind);
        // The chosen row may have moved out of view. The list has scrolled to it, but would only create it in the next frame.
        itemList.smartScrollController.Reload();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(GetStringTable(NoticeMailUI7), item, chosen => Begin(() => ReceiptTask(chosen)), isMain: true);
        Guide(AddButton(GetStringTable(NoticeMailUI37), item, _ => Begin(BulkReceiptTask)));
    }

    void Begin(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    IEnumerator ReceiptTask(Bag targetItemInfo)
    {
        List<ShopBoxItem> entries = [];
        yield return data.GetShopBoxItems(found => entries = found, isForceUpdate: false);
        var entry = entries.Find(entry => entry.creationOrder == targetItemInfo.itemUniqueNo);
        if (entry.itemElement is not { } item)
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(ShopBoxData.MailGainItemTask(answer => result = answer, entry.mailID, entry.itemCount));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(NoticeMailUI12, Refusal(result, item));
            // Any refusal other than missing room can mean that the parcel no longer exists, so the list is loaded again.
            if (NoRoomText.Of(result, item) is null)
                yield return FillTask();
            yield break;
        }
        TakeAway(entry, entry.itemCount);
        if (IsForBag(item))
            yield return MailListData.BagChanged(item.itemNo, entry.itemCount);
        yield return item switch
        {
            { isFurniture: true } => OkDialog.Tell(NoticeMailUI10, NoticeMailUI34, item.fullName),
            { isVoice: true } => OkDialog.Tell(NoticeMailUI10, NoticeMailUI25, item.fullName),
            { isPet: true } => OkDialog.Tell(NoticeMailUI10, PetManageUI22, item.fullName),
            _ => OkDialog.Tell(NoticeMailUI10, AchievementCategoryUI19, Line(item, entry.itemCount)),
        };
        yield return RefillTask();
    }

    void TakeAway(ShopBoxItem entry, int count)
    {
        GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.ShopBoxReceive);
        SubItem(entry.creationOrder, count);
        data.SubShopBoxItem(entry.creationOrder, count);
    }

    static bool IsForBag(ItemElement item) => !item.isFurniture && !item.isVoice;

    static string Line(ItemElement item, int count) => item.maxStack > 1 ? item.fullName.KeyCountText(count) : item.fullName;

    static TableData Refusal(ServerApiResult result, ItemElement item) => NoRoomText.Of(result, item) ?? NoticeMailUI14;

    // Takes out all parcels, one after the other.

    IEnumerator BulkReceiptTask()
    {
        var isStop = false;
        tutorialTask?.SetUnFocus();
        var progress = OkDialog.Create(_ => isStop = tutorialTask is null, GetStringTable(NoticeMailUI38), GetStringTable(NoticeMailUI39));
        progress.showsProgress = true;
        progress.button.Interactable = tutorialTask is null;
        List<ShopBoxItem> entries = [];
        Bag[] bag = [];
        yield return data.GetShopBoxItems(found => entries = [.. found], isForceUpdate: false);
        yield return data.GetBagItems(found => bag = found, isForceUpdate: true);
        var taken = new List<string>();
        var left = new List<(TableData reason, string name)>();
        foreach (var entry in entries)
        {
            var item = entry.itemElement;
            var count = entry.itemCount;
            var result = GAMEAPIRESULT_FAIL;
            yield return ShopBoxData.MailGainItemTask(answer => result = answer, entry.mailID, count);
            if (NoRoomText.Of(result, item) is not null && MostOf(entry, bag) is var fitting && fitting < count)
            {
                count = fitting;
                yield return ShopBoxData.MailGainItemTask(answer => result = answer, entry.mailID, count);
            }
            if (result == GAMEAPIRESULT_OK)
            {
                TakeAway(entry, count);
                if (IsForBag(item))
                    GameSystem.inst.questData.UpdateCollectDiff(item.itemNo, count);
                taken.Add(Line(item, count));
                InformTextWindow.ShowText(taken[^1], isDuplicationCheck: false);
            }
            else
                left.Add((Refusal(result, item), item.fullName));
            if (isStop)
                break;
        }
        if (progress.Exists())
            progress.Close();
        yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
        if (taken.Count > 0)
            yield return TutorialTaskAbstract.SetFocus(tutorialTask, OkDialog.Create(null, GetStringTable(NoticeMailUI37), string.Join('\n', taken)), null);
        if (left.Count > 0)
            yield return TutorialTaskAbstract.SetFocus(tutorialTask, OkDialogWithList.Create(null, GetStringTable(NoticeMailUI12), "", string.Join("\n\n",
                left.GroupBy(row => row.reason, row => row.name).Select(names => $"{GetStringTable(names.Key)}\n{string.Join('\n', names)}"))), null);
        yield return RefillTask();
        SetToCloseTutorial();
    }

    // The server only lists a limited number of parcels. When all of these are taken out, the next ones are loaded.
    IEnumerator RefillTask()
    {
        if (itemList.GetAllItems().Count == 0)
            yield return FillTask();
    }

    // Number of pieces that fit. If there is no room for another stack, existing ones are filled up and the rest stays in the parcel. Locked
    // stacks take nothing.
    static int MostOf(ShopBoxItem entry, Bag[] bag)
    {
        if (entry.itemElement.maxStack < 2)
            return entry.itemCount;
        var most = entry.itemElement.maxStack + PayingCourseInfo.GetBagItemStackAddValue(AccountInfo.inst.user_course_types)
            + PlayerController.inst.playerStatus.appendBagStackSize;
        var room = bag.Where(pile => pile.itemNo == entry.itemElement.itemNo && !pile.locked).Sum(pile => Math.Max(most - pile.itemCount, 0));
        return Math.Min(entry.itemCount, room > 0 ? room : most);
    }

    // The tutorial that shows newcomers how to take out all parcels at once.

    static ShopBoxReceiveTutorialTask? tutorialTask => Running<ShopBoxReceiveTutorialTask>();

    protected override void OnDestroy()
    {
        tutorialTask?.SetStep(BaseStep.EndTutorial);
        base.OnDestroy();
    }

    void Guide(Button bulkReceiveButton)
    {
        if (tutorialTask is { } lesson && lesson.CheckStep(Step.SelectReceive))
            lesson.SetFocus(frameWindow, bulkReceiveButton, Step.ReceiveAll);
    }

    void SetToCloseTutorial()
    {
        tutorialTask?.LeadOut();
        tutorialTask?.SetCloseFocus(this, BaseStep.EndTutorial);
    }
}
