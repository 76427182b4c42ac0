/*
 * Supplies the shared feeding window with everything specific to limit-over: the materials, their
 * worth, the price, the limits on one request and the texts. GetGrowth works out in advance what a
 * given amount of experience does to the item, and GetLevelText puts that into words. Send passes
 * the materials to the server through the data controller, and its result is told by TellSuccess
 * or TellFailure. The data controller belongs to the caller and must stay usable until the window
 * is gone.
 */
using System.Collections;
using Equip;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

namespace GELM;

/// <summary>Window in which equipment gains levels past its limit by using up materials.</summary>
public sealed class EquipLimitOverWindowController : PaidFeedingWindowController
{
    EquipLimitOverDataController dataController = null!;

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.LimitOver;

    protected override StringTable.TableData commandText => EquipLimitOverUI5;

    protected override (StringTable.TableData, StringTable.TableData) wordings => (EquipUogradeItemSelectUI2, EquipLimitOverUI19);

    protected override int mostPiles => Constants.limitOverMaxSendItem;

    protected override long maxExpPerPacket => Constants.limitOverMaxExperience;

    protected override StringTable.TableData fullText => EquipLimitOverUtil.GetFullText(upgradeTarget, Now);

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <param name="onClose">Called with true if the item gained anything, when the player leaves.</param>
    /// <param name="upgradeTarget">The item.</param>
    /// <param name="dataController">The player's items; the caller disposes them.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static EquipLimitOverWindowController Create(Action<bool> onClose, Bag upgradeTarget, EquipLimitOverDataController dataController, FrameWindowNavigation? navi)
    {
        // The fields below are set only after the base Create returns, so nothing that runs inside
        // it may use onClose or dataController.
        var window = Create<EquipLimitOverWindowController>(dataController, upgradeTarget, navi);
        window.onClose = onClose;
        window.dataController = dataController;
        return window;
    }

    protected override SortKind[] CreateSortType() => [SortKind.LimitOverExp, SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    protected override List<Bag> GetMaterials(InventoryType type) => dataController.GetMaterialItemList(type);

    protected override long WorthOf(Bag item) => EquipLimitOverUtil.CalculateUpgradeExp(item.itemElement!);

    /// <summary>
    /// Price and experience rest on the same number, so materials that give equal experience count
    /// equally towards the cost.
    /// </summary>
    protected override long PricedAs(Bag item) => WorthOf(item);

    protected override long GetCost(long amount) => EquipLimitOverUtil.GetCost(amount, GlobalResources.instance);

    protected override long GetExpForMax() => EquipLimitOverUtil.GetExpForMax(upgradeTarget);

    /// <summary>
    /// Predicts the item after it receives exp, without asking the server. The callback supplies
    /// the new level, the experience still missing for the next one, and the full amount which that
    /// level needs.
    /// </summary>
    protected override Growth GetGrowth(long exp)
    {
        var grown = upgradeTarget;
        var rest = 0L;
        var need = 0L;
        EquipLimitOverUtil.GetLevelInfoForAdditionAfter(
            (level, missing, all) => (grown.limitOverData.limitOverLevel, rest, need) = (level, missing, all),
            upgradeTarget, exp);
        // The item stores experience gained within the level, while the callback gives what is
        // missing. If a level needs 100 and 30 are missing, 70 is stored.
        grown.limitOverData.limitOverExp = need - rest;
        // Comes after level and experience are set, because the parameters are updated from the
        // grown item.
        CommonUtil.UpdateEquipParam(ref grown);
        return new(grown, grown.limitOverData.limitOverLevel, EquipLimitOverUtil.GetMaxLv(upgradeTarget, Now), rest, need);
    }

    protected override string GetLevelText(Growth growth)
    {
        var now = NowText(upgradeTarget);
        // With no experience chosen there is nothing to predict, so only the present state is
        // shown. The cast cuts off decimals: a rate of 0.999 appears as 99, not as a full level.
        return expAmount == 0 ? now : $"{now} {StringTable.GetStringTable(EquipLimitOverUI14, growth.Level, (int)(growth.Rate * 100))}";
    }

    protected override IEnumerator Ask(Action<bool> answer)
    {
        yield return Lead(YesNoDialog.Create(answer, Text(EquipLimitOverUI32),
            $"{Text(EquipLimitOverUI33)}\n\n<color=#ff0000>{Text(EquipLimitOverUI34)}</color>",
            BackgroundType.Tint));
    }

    /// <summary>
    /// The two lists run in parallel: the count at a position belongs to the unique number at the
    /// same position. A missing answer is passed on as a null code.
    /// </summary>
    protected override IEnumerator Send(Action<ServerApiResult?, Bag> result, List<Bag> materials) =>
        dataController.StartLimitOver((answer, item) => result(answer?.result, item),
            upgradeTarget, materials.ConvertAll(item => item.itemUniqueNo), materials.ConvertAll(item => item.itemCount));

    /// <summary>
    /// Compares the item from the server with upgradeTarget, which must therefore still hold the
    /// state before feeding.
    /// </summary>
    protected override OkDialog TellSuccess(Bag grown)
    {
        var text = $"{Text(EquipLimitOverUI25)}\n\n{NowText(upgradeTarget)}\n"
            + StringTable.GetStringTable(EquipLimitOverUI14, grown.limitOverData.limitOverLevel, EquipLimitOverUtil.GetExpRatio(grown));
        // The extra line appears only if a level was gained: going from 2 to 3 shows it, more
        // experience within level 2 does not.
        if (grown.limitOverData.limitOverLevel > upgradeTarget.limitOverData.limitOverLevel)
            text += $"\n{Text(EquipLimitOverUI6)}";
        return ItemChangeOkDialog.Create(null, Text(EquipLimitOverUI24), text, upgradeTarget, grown);
    }

    /// <summary>
    /// A null code means that no answer came and gets the general error text; codes without their
    /// own text share the last one.
    /// </summary>
    protected override OkDialog TellFailure(ServerApiResult? code) => OkDialog.Create(null, Text(EquipLimitOverUI26), Text(code switch
    {
        null => Common_Error_Default,
        GAMEAPIRESULT_TOO_LOW_MONEY => EquipUogradeResultUI6,
        GAMEAPIRESULT_LIMIT_OVER_NOT_ENABLE_ITEM => EquipLimitOverUI4,
        _ => EquipLimitOverUI27,
    }));

    static string NowText(Bag item) => StringTable.GetStringTable(EquipLimitOverUI30, item.limitOverData.limitOverLevel, EquipLimitOverUtil.GetExpRatio(item));

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
