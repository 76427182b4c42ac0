/*
 * Collects the upgrade penalties that are due, adds up the experience they need, and lets the
 * player pay it with free items from the bag and the garage. StartWindow ends in UpdateContent,
 * which fetches the dues and fills the list; OnMoveToRight then caps what is chosen, and SetAmount
 * shows the chosen experience beside the total. Pay asks for confirmation, sends the items in
 * chunks and, if a chunk was accepted, runs UpdateContent again, which closes the window when
 * nothing is due. These steps share totalPenaltyExp, so it has to be set before items are offered.
 */
using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static PenaltyItemGetInfoResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>
/// Lets players pay a penalty with upgrade materials, which count by the experience that they give. Until it is paid, none of their items
/// can be upgraded.
/// </summary>
public sealed class PenaltyUpgradeController : MaterialPickController
{

    readonly InventoryDataController inventories = new(InventoryType.BAG, InventoryType.GARAGE);
    ItemSellContentView? page;
    /// <summary>
    /// Sum of need_item_amount over the upgrade penalties; 0 until UpdateContent has fetched them.
    /// </summary>
    long totalPenaltyExp;

    public override string frameTitle => StringTable.GetStringTable(PenaltyUpgradeUI_Title);

    protected override string templatePath => ItemSellContentView.path;
    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.PenaltyUpgrade;

    protected override SortKind[] sortKinds =>
    [
        SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.SellPrice, SortKind.UpgExp, SortKind.LimitOverExp,
        SortKind.GrowSoulOrbExp, SortKind.GuildPoint, SortKind.RecyclePoint,
    ];

    /// <summary>Experience that the chosen items give.</summary>
    long selectedExp => listData.selectItemInfoList.Sum(info => EquipUpgradeUtil.CalculateUpgradeExp(info.item) * info.item.itemCount);

    public static PenaltyUpgradeController Create() => Create<PenaltyUpgradeController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        SetData(listData, inventories.EquipChecker);
        yield return base.StartWindow();
        yield return UpdateContent();
    }

    protected override void StartContentAfterProcess()
    {
        // Has to be set before SetAmount is called below, which does nothing without a page.
        page = (ItemSellContentView)currentContent!;
        page.amountLabel.Value = StringTable.GetStringTable(PenaltyUpgradeUI1);
        page.haveMoneyLabel.Value = StringTable.GetStringTable(PenaltyUpgradeUI2);
        page.buyButtonText.Value = StringTable.GetStringTable(PenaltyUpgradeUI3);
        rightList.noneText?.Value = StringTable.GetStringTable(ItemSelectUI2);
        page.buyButton.OnClick.Add(() =>
        {
            StartTask(taskBlockGroup.Alone(Pay));
        });
        SetAmount();
    }

    protected override void UpdateBagInfo()
    {
        base.UpdateBagInfo();
        SetAmount();
    }

    // Limits the number of pieces to those that are needed for the penalty. The last one may give more.
    protected override void OnMoveToRight(Bag item, int count)
    {
        // Stays at 0 when the selection already gives more than is due, so that the cap below
        // becomes 0 as well.
        var rest = Math.Max(totalPenaltyExp - selectedExp, 0);
        var exp = EquipUpgradeUtil.CalculateUpgradeExp(item);
        // Rounds up: with 250 still due and 100 per piece, (250 + 99) / 100 allows 3 of 5 pieces.
        // The check also prevents a division by zero, and the cast cannot overflow because the
        // minimum is at most count.
        if (exp > 0)
            count = (int)Math.Min(count, (rest + exp - 1) / exp);
        if (count > 0)
            base.OnMoveToRight(item, count);
        else
            OkDialog.Tell(PenaltyUpgradeUI8);
    }

    IEnumerator UpdateContent()
    {
        // Stays null if no reply comes. That and an empty list both sum to 0, but they lead to
        // different messages.
        PenaltyItemInfo[]? dues = null;
        yield return CommonUtilBase.WhileConnecting(Fetch());
        totalPenaltyExp = (dues ?? []).Sum(due => due.need_item_amount);
        if (totalPenaltyExp == 0)
        {
            yield return OkDialog.Tell(dues is null ? PenaltyUpgradeUI6 : PenaltyDeliveryUI1);
            Close();
            yield break;
        }
        listData.maxBorderNum = GlobalResources.instance.constData.selectItemMax;
        // Has to follow Fetch, which initializes the inventories that are searched here.
        listData.Init(new(inventories.inventories.Select(type => KeyValuePair.Create(type, inventories.Search(IsFree, type)!))));
        ReDisplay();

        IEnumerator Fetch()
        {
            yield return inventories.Initialize();
            // A reply without a list counts as an empty one, so it is reported as nothing due and
            // not as a failure.
            yield return CommonApi.PenaltyItemGetInfo(reply => dues = Array.FindAll(reply.penalty_item_infoS ?? [], due => due.penaltyType == PenaltyType.Upgrade));
        }
    }

    /// <summary>
    /// The pattern also rejects an item whose itemElement is null.
    /// </summary>
    bool IsFree(Bag item) => !item.locked && item.itemElement is { upgExp: > 0 } && !inventories.EquipChecker.CheckConsumable(item.itemUniqueNo);

    void SetAmount()
    {
        if (!page.Exists())
            return;
        var selected = selectedExp;
        // Yellow marks an excess only: 300 for a total of 250 is yellow, exactly 250 is white.
        page.amount.Value = $"<color={(selected > totalPenaltyExp ? "yellow" : "white")}>{selected.ExpText().ExpPrefixed()}</color>";
        page.haveMoney.Value = totalPenaltyExp.ExpText().ExpPrefixed();
        // One chosen item is enough, so less than the total can be sent.
        page.buyButton.Interactable = listData.IsExistsSelectItem();
    }

    IEnumerator Pay()
    {
        var isMeant = false;
        // A list of its own, so that the questions and the payment concern the same items even if
        // the selection changes meanwhile.
        var items = listData.selectItemInfoList.ConvertAll(info => info.item);
        yield return Ask(PenaltyUpgradeUI4, items);
        var valuables = items.FindAll(item => ValuableItemFinder.IsModified(item) != ValuableItemFinder.ModifiedType.None);
        // The second answer replaces the first in isMeant, so a no here still cancels the payment.
        if (isMeant && valuables.Count > 0)
            yield return Ask(PenaltyUpgradeUI5, valuables);
        if (!isMeant)
            yield break;
        // If three chunks end in success, failure and success, this becomes false and isAnyTaken
        // true: the failure is told, and the list is still refreshed.
        var isAllTaken = true;
        var isAnyTaken = false;
        yield return CommonUtilBase.WhileConnecting(PayAll());
        if (isAllTaken)
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
        yield return OkDialog.Tell(isAllTaken ? PenaltyUpgradeUI7 : PenaltyUpgradeUI6);
        // Paid penalties are removed from the list, even if a later payment failed.
        if (isAnyTaken)
            StartTask(UpdateContent());

        YesNoDialogMultiBlock Ask(StringTable.TableData question, List<Bag> about) => YesNoDialogMultiBlock.Create(yes => isMeant = yes, "",
            $"{StringTable.GetStringTable(question)}\n\n{string.Join('\n', CommonUtil.MargeInventoryInfoToItemElement(about))}").ForGood();

        IEnumerator PayAll()
        {
            var costs = items.ConvertAll(item => new AmountStackInfo(item.itemUniqueNo, item.itemCount));
            // Chunk throws for a size below 1, hence the lower bound. With a size of 50, 120
            // stacks go out as 50, 50 and 20; a failed chunk does not stop the next ones.
            foreach (var some in costs.Chunk(Math.Max(GlobalResources.instance.constData.sellItemNum, 1)))
            {
                // Reset for each chunk, so that a request without an answer counts as failed and
                // does not keep the result of the one before.
                var result = GAMEAPIRESULT_FAIL;
                yield return CommonApi.PenaltyItemPay(answer => result = answer, some, PenaltyType.Upgrade);
                isAllTaken &= result == GAMEAPIRESULT_OK;
                isAnyTaken |= result == GAMEAPIRESULT_OK;
            }
            yield return SceneManager.inst.UpdatePenaltyItemInfo();
        }
    }
}
