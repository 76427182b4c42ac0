/*
 * Shows the parts of a ripe plot's harvest as an item list and moves them one by one, or all at
 * once, into the bag or the storage. StartWindow copies the harvest into boxItemList, and
 * InitItemList turns it into rows whose number leads Take back to the copied part. The buttons run
 * ReceiveTask or AllAcceptTask inside TakeTask, which closes the window once the list is empty.
 * Take sends the request and removes the row on success. Leaving with rows in the list needs a
 * confirmation.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static DialogBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lets the player put the harvest of a plot into the bag or storage. Anything left behind is lost.</summary>
public sealed class GuildFarmHarvestController : ItemListController
{
    GuildFarmFacilityData param = null!;
    /// <summary>
    /// Rows refer to these parts by position, so the list must not be sorted or shortened while the
    /// window is open. Taken parts stay in it; just their rows go.
    /// </summary>
    readonly List<CatalogItemInfo> boxItemList = [];

    public override string frameTitle => GetStringTable(GuildRoomUI205);

    public static GuildFarmHarvestController Create(GuildFarmFacilityData param, FrameWindowNavigation? navigation)
    {
        var window = Create<GuildFarmHarvestController>(navigation);
        window.param = param;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(1, "", CONTENT_VIEW_PATH);
        SelectCategoryById(1);
        frameWindowNavigation.PushFrameWindow(this, false);
        // The content exists only after the category has been selected, so this has to follow
        // SelectCategoryById.
        var view = currentContent!;
        view.weightRoot.Active = false;
        view.frameRoot.Active = false;
        view.ExtraDropDown.Object.Active = false;
        // The build_lv field carries the harvest_index here, which Take sends back to name the
        // part to the server.
        boxItemList.AddRange(param.selectSituation!.harvest_items.Select(part => new CatalogItemInfo
        {
            item_no = part.item_id, item_amount = part.amount,
            build_lv = part.harvest_index,
        }));
        InitItemList(boxItemList);
        yield break;
    }

    /// <summary>Lists the harvest. Each part is numbered by its position, so that the same item can appear twice.</summary>
    void InitItemList(List<CatalogItemInfo> parts)
    {
        // Positions are taken before unknown items are filtered out. If the second of three parts
        // is unknown, the rows are numbered 1 and 3, and Take still finds the third part at index
        // 2. Sorting by category does not matter, since the number travels with the row.
        itemList.AddRangeItem(parts.Select((part, index) => (item: GlobalResources.instance.itemData.Find(part.item_no), part, index)).Where(row => row.item is not null)
            .Select(row => CreateBagDataFromItemElement(row.index + 1, row.item!, row.part.item_amount)), SortFilterUtil.SortKind.CATEGORY);
        CheckDisplayableItem();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(GetStringTable(ChallengeDungeonRewardUI19), item, chosen => Begin(TakeTask(ReceiveTask(chosen, isGarage: false))));
        AddButton(GetStringTable(ChallengeDungeonRewardUI20), item, chosen => Begin(TakeTask(ReceiveTask(chosen, isGarage: true))));
        AddButton(GetStringTable(ChallengeDungeonRewardUI17), item, _ => Begin(TakeTask(AllAcceptTask())), isMain: true);
    }

    public override void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        // TakeTask also comes through here after the last part is taken, and then no question is
        // asked.
        if (itemList.frameCount < 1)
            base.OnClickBackButton();
        else
            Begin(DumpConfirmTask());
    }

    void Begin(IEnumerator task)
    {
        // An iterator runs nothing until it is started, so a task refused here has sent no request
        // and changed nothing.
        if (!taskBlockGroup.isBlocking)
            StartTask(task);
    }

    IEnumerator DumpConfirmTask()
    {
        var isMeant = false;
        // The block covers just the question and is released before the window closes. Without an
        // answer isMeant stays false and the window remains open.
        using (taskBlockGroup.Block())
            yield return YesNoDialog.Create(isYes => isMeant = isYes, frameTitle, GetStringTable(GuildRoomUI206), BackgroundType.Tint).ForGood();
        if (isMeant)
            base.OnClickBackButton();
    }

    /// <summary>Returns to the plots when nothing is left to take.</summary>
    IEnumerator TakeTask(IEnumerator taking)
    {
        yield return taking;
        if (itemList.frameCount < 1)
            OnClickBackButton();
    }

    IEnumerator ReceiveTask(Bag item, bool isGarage)
    {
        using var block = taskBlockGroup.Block();
        // Starts as a failure, so a request that ends without an answer is not mistaken for a
        // success.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(Take(item, isGarage, answer => result = answer));
        if (result == GAMEAPIRESULT_OK)
            yield break;
        // The row is still in the list, so the player can try again, for example with the other
        // destination. The texts for a full stack depend on the destination, and codes not listed
        // get a general message.
        yield return OkDialog.Tell(WarehouseDrawerCountUI5, result switch
        {
            GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => isGarage ? WarehouseDepositCountUI7 : WarehouseDrawerCountUI7,
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => isGarage ? WarehouseDepositCountUI7 : WarehouseDrawerCountUI8,
            GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => Common_Error_TooManyWeight,
            _ => ChallengeDungeonRewardUI26,
        });
    }

    IEnumerator AllAcceptTask()
    {
        using var block = taskBlockGroup.Block();
        var taken = "";
        var left = "";
        var hasPet = false;
        yield return CommonUtilBase.WhileConnecting(TakeAll());
        // If anything was left, just those parts are listed. The note on pets appears only when
        // nothing was left, so it does not matter that hasPet is also set for a pet that could not
        // be taken.
        yield return OkDialog.Create(null, GetStringTable(ChallengeDungeonRewardUI17), left.Length > 0
            ? $"{GetStringTable(ChallengeDungeonRewardUI29)}\n\n{left}"
            : $"{GetStringTable(ChallengeDungeonRewardUI18)}\n{(hasPet ? GetStringTable(ChallengeDungeonRewardUI32) + "\n" : "")}\n{taken}",
            BackgroundType.TintButton, CanvasManager.Layer.Dialog);

        IEnumerator TakeAll()
        {
            // A failure does not end the loop: a part too heavy for the bag does not keep a later,
            // lighter one from being taken.
            foreach (var item in itemList.GetAllItems())
            {
                var result = GAMEAPIRESULT_FAIL;
                var element = item.itemElement!;
                yield return Take(item, isGarage: false, answer => result = answer);
                hasPet |= element.isPet;
                var line = $"・{(element.isPet ? element.jpName : element.jpName.KeyCountText(item.itemCount))}\n";
                if (result == GAMEAPIRESULT_OK)
                    taken += line;
                else
                    left += line;
            }
        }
    }

    /// <summary>Takes a part of the harvest and removes it from the list.</summary>
    IEnumerator Take(Bag item, bool isGarage, Action<ServerApiResult> dest)
    {
        // Row numbers start at 1 and list positions at 0.
        var part = boxItemList[(int)item.itemUniqueNo - 1];
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.GuildRoomFarmPlantHarvestGain(answer => result = answer, GuildFarmFacilityData.facilityId, (int)param.farmKind, param.selectSituation!.id,
            part.build_lv, take: true, is_bag: !isGarage, part.item_amount);
        // Quest progress and the list change only after the server has agreed. The row is removed
        // before dest is called, so the list is up to date when the caller goes on.
        if (result == GAMEAPIRESULT_OK)
        {
            GameSystem.inst.questData.UpdateCollectDiff(part.item_no, part.item_amount);
            RemoveItem(item);
        }
        dest(result);
    }
}
