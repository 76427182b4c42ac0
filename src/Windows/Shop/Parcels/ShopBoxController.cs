using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using ShopBoxItem = GELM.ShopBoxData.ShopBoxItem;

namespace GELM;

/// <summary>The parcels: what was bought in the paid shop waits here until a character of the account takes it out.</summary>
public sealed partial class ShopBoxController : ItemListController
{
    const byte Help = 73;

    readonly ShopBoxData data = new();

    public override string frameTitle => GetStringTable(MailMenuUI16);

    public static ShopBoxController Create() => Create<ShopBoxController>(null);

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.SHOP_MAIL_BOX, () => Create().Object);

    protected override IEnumerator StartWindow()
    {
        HelpBookManager.inst?.HelpUpdateMessage(Help);
        tutorialTask?.SetStep(ShopBoxReceiveTutorialTask.Step.SelectReceive);
        ShowPage(CONTENT_VIEW_PATH, UiWindowNameEnum.ShopBoxWindow);
        var view = currentContent!;
        view.weightRoot.Active = view.frameRoot.Active = view.ExtraDropDown.Object.Active = false;
        // Nobody knows yet whether it is empty.
        view.itemList.noneText?.Object.Active = false;
        yield return FillTask();
        if (itemList.GetAllItems().Count == 0)
            SetToCloseTutorial();
    }

    IEnumerator FillTask()
    {
        List<ShopBoxItem> entries = [];
        yield return CommonUtilBase.WhileConnecting(data.GetShopBoxItems(found => entries = found, isForceUpdate: true));
        itemList.AddRangeItem(entries.Select(entry => CreateBagDataFromItemElement(entry.creationOrder, entry.itemElement, entry.itemCount)), sortKind);
        SortAndFiltering(sortKind);
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(GetStringTable(NoticeMailUI7), item, chosen => Begin(() => ReceiptTask(chosen)), isMain: true);
        Guide(AddButton(GetStringTable(NoticeMailUI37), item, _ => Begin(BulkReceiptTask)));
    }

    void Begin(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.isBlocking)
            StartTask(taskBlockGroup.Blocking(TaskBlockGroup.defaultBlockKey, task));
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
    }

    void TakeAway(ShopBoxItem entry, int count)
    {
        SubItem(entry.creationOrder, count);
        data.SubShopBoxItem(entry.creationOrder, count);
    }

    static bool IsForBag(ItemElement item) => !item.isFurniture && !item.isPet && !item.isVoice;

    static string Line(ItemElement item, int count) => item.maxStack > 1 ? item.fullName.KeyCountText(count) : item.fullName;

    static TableData Refusal(ServerApiResult result, ItemElement item) => result switch
    {
        _ when !MailListData.IsBagFull(result) => NoticeMailUI14,
        _ when item.isFurniture => NoticeMailUI35,
        _ when !IsForBag(item) => PetManageUI23,
        GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => ShopMainBuyUI5,
        _ => NoticeMailUI15,
    };
}
