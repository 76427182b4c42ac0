/*
 * Spends shared materials on several pieces of equipment, with one StartUpgrade call for each set
 * that Feed receives. Create builds the plan from the two picked lists and the player's current
 * money. The overrides add prices, texts and the preview to the common bulk window. Feed notes its
 * outcome in failure, doneLines and isSomethingLeft, and TellResult turns these into a single
 * dialog.
 */
using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static GELM.BulkUpgradePlan;
using static ItemBuildup2Respons.SUCCESS_CODE;
using static ItemSelectInventoryListData;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Upgrades several pieces of equipment with materials that they share.</summary>
public sealed class EquipBulkUpgradeDetailController : BulkUpgradeDetailController
{
    EquipUpgradeDataController upgradeData = null!;
    EquipBulkUpgradeDetailData detailData = null!;
    ItemCell targetItemCell = null!;
    /// <summary>
    /// Stays set once any reply lists unused items, so TellResult mentions them once however many
    /// pieces were upgraded.
    /// </summary>
    bool isSomethingLeft;

    public override string frameTitle => Text(EquipBulkUpgradeUI1);

    protected override BulkUpgradePlan plan => detailData;

    protected override Wordings wordings => new(EquipBulkUpgradeUI8, EquipBulkUpgradeUI9, EquipBulkUpgradeUI10, EquipBulkUpgradeUI11,
        EquipUogradeItemSelectUI30, EquipUogradeSelectUI25, EquipBulkUpgradeUI1);

    /// <param name="upgradeData">The player's items; the caller disposes them.</param>
    /// <param name="upgradeSelectItemInfoList">Equipment to upgrade. The player may change its order.</param>
    /// <param name="materialSelectItemInfoList">Materials. The player may change their order.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static EquipBulkUpgradeDetailController Create(
        EquipUpgradeDataController upgradeData, List<SelectItemInfo> upgradeSelectItemInfoList,
        List<SelectItemInfo> materialSelectItemInfoList, FrameWindowNavigation navi)
    {
        var window = Create<EquipBulkUpgradeDetailController>(navi);
        // Both fields are set straight after creation, because the overrides, such as plan and
        // OnStartContent, read them without a null check.
        window.upgradeData = upgradeData;
        window.detailData = new(upgradeSelectItemInfoList, materialSelectItemInfoList, PlayerController.inst.playerStatus.money);
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (EquipBulkUpgradeDetailContentView)info.contentView!;
        // The cell is made before the base method runs, because ShowExpected writes to it.
        targetItemCell = UIUtil.CreateUI<ItemCell>(ItemCell.path, page.targetItemCellRoot);
        targetItemCell.Object.Rect.Fill();
        targetItemCell.Button.Interactable = false;
        page.costView.DefaultSetting();
        page.costView.SetHaveCostValue(detailData.haveMoney);
        base.OnStartContent(info);
    }

    protected override void ApplyCostAndHaveMoney()
    {
        base.ApplyCostAndHaveMoney();
        view.costView.SetCostValue(detailData.totalCost);
        // Can only switch the button off, so a refusal by the base method stays in force. With a
        // price of 500, 499 in money disables the button, while 500 leaves it as the base method
        // set it.
        view.submitButton.Interactable &= detailData.haveMoney >= detailData.totalCost;
    }

    protected override ItemCellDispData CellOf(Bag target) => new(target, upgradeData.EquipChecker, 0, isCloneItem: false);

    /// <summary>
    /// Counts the material by itself. The plan's own WorthOf also passes the piece that receives
    /// it, so the two numbers need not agree.
    /// </summary>
    protected override long WorthOf(Bag material) => EquipUpgradeUtil.CalculateUpgradeExp(material);

    protected override IEnumerator Describe(Action<string> tell, Bag target)
    {
        tell(ItemDescription.GetLocalDescription(target).desc);
        yield break;
    }

    protected override void ShowExpected(UpgradeSet set)
    {
        var expected = set.upgradeExpectedExpInfo;
        // At the last level the gauge is shown full whatever the rate is: if the last level is 50,
        // level 50 gives 1, while level 49 with a rate of 0.4 gives 0.4. The text for the
        // remaining experience is empty when no more is needed.
        var last = set.upgradeItem.itemElement!.upgMaxLv;
        targetItemCell.SetInfo(CellOf(set.upgradeExpectedItem));
        ShowLevel(expected.currentLv, set.upgradeItem.upgrade_count, last, expected.currentLv >= last ? 1 : expected.rate,
            expected.needExp > 0 ? StringTable.GetStringTable(EquipUogradeItemSelectUI36, expected.restExp.ExpText().TrimEnd()) : "");
    }

    /// <summary>
    /// Joins the materials of all sets, so the player is asked once for the whole run and not for
    /// each piece.
    /// </summary>
    protected override IEnumerator Confirm(Action<bool> result) =>
        EquipUpgradeWindowController.Confirm(result, detailData.upgradeSetList.SelectMany(set => set.materialContentsList).Select(part => part.item));

    protected override IEnumerator Feed(UpgradeSet set)
    {
        ItemBuildup2Respons? reply = null;
        Bag grown = default;
        var materials = set.materialContentsList.ConvertAll(part => part.item);
        // Both lists come from the same materials in the same order, so each count belongs to the
        // id at the same index. The callback stores the reply and the grown item for the steps
        // below.
        yield return upgradeData.StartUpgrade((answer, item) => (reply, grown) = (answer, item), set.upgradeItem,
            materials.ConvertAll(item => item.itemUniqueNo), materials.ConvertAll(item => item.itemCount));
        // A missing reply counts as a failure too, because null differs from the OK code; it gets
        // the general text. Leaving here keeps the piece out of doneLines.
        if (reply?.result != GAMEAPIRESULT_OK)
        {
            failure = Text(reply?.result == GAMEAPIRESULT_TOO_LOW_MONEY ? EquipUogradeResultUI6 : EquipUogradeResultUI4);
            yield break;
        }
        EquipUpgradeTutorialTaskBase.MarkLearned(EquipUpgradeCommand.Upgrade);
        isSomethingLeft |= reply.not_use_cost_items is { Length: > 0 };
        doneLines.Add($"{grown.fullName} {EquipUpgradeWindowController.LevelOf(grown)}{(reply.success_code == SUCCESS_CODE_GREAT ? Text(EquipUogradeResultUI8) : "")}");
    }

    protected override OkDialog TellResult()
    {
        // A failure does not hide earlier successes. If two pieces were done before one failed,
        // the dialog shows the failure text, an empty line, a heading and the two finished pieces.
        List<string> lines = [failure ?? Text(EquipBulkUpgradeUI12)];
        if (doneLines.Count > 0)
            lines.AddRange(["", Text(EquipUogradeResultUI1), .. doneLines]);
        if (isSomethingLeft)
            lines.AddRange(["", Text(EquipUogradeResultUI11)]);
        return OkDialog.Create(null, Text(failure is null ? EquipUogradeResultUI1 : EquipUogradeResultUI3),
            string.Join('\n', lines), DialogBase.BackgroundType.TintButton);
    }
}
