/*
 * Adapts the paid feeding window to equipment upgrades: it says what a material is worth, what it
 * costs, how far the target grows, and which texts and request to use. The base class holds the
 * selection and the flow and calls these overrides. Ask comes before Send, and Send stores the
 * server's reply for isExcellent and TellSuccess. Confirm and LevelOf are static and internal, so
 * they can be used without a window of this class.
 */
using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static DialogBase;
using static InventoryListResponsePacket;
using static ItemBuildup2Respons.SUCCESS_CODE;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Window in which equipment gains levels by using up materials. The price depends on the basic experience of the materials, even if they
/// give this item more.
/// </summary>
public sealed class EquipUpgradeWindowController : PaidFeedingWindowController
{
    /// <summary>From this rank on, the player is asked before equipment is used up as material.</summary>
    static readonly int DISP_NOTICE_ITEM_RANK = 6;

    /// <summary>
    /// Assigned only after the base Create has returned, so overrides that use it must not be
    /// called during creation.
    /// </summary>
    EquipUpgradeDataController dataController = null!;
    /// <summary>
    /// The last answer to Send. The result callback carries only the code and the item, so details
    /// such as success_code and not_use_cost_items are read from here.
    /// </summary>
    ItemBuildup2Respons? reply;

    protected override EquipUpgradeCommand command => EquipUpgradeCommand.Upgrade;

    protected override StringTable.TableData commandText => EquipUogradeItemSelectUI1;

    protected override (StringTable.TableData, StringTable.TableData) wordings => (EquipUogradeItemSelectUI2, EquipUogradeItemSelectUI36);

    protected override int mostPiles => GlobalResources.instance.constData.buildupMaxSendItem;

    protected override long maxExpPerPacket => GlobalResources.instance.constData.maxUpgradeExpPerPacket;

    /// <param name="dataController">The player's items, already fetched.</param>
    /// <param name="upgradeTarget">The item.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static EquipUpgradeWindowController Create(EquipUpgradeDataController dataController, Bag upgradeTarget, FrameWindowNavigation? navi)
    {
        var window = Create<EquipUpgradeWindowController>(dataController, upgradeTarget, navi);
        window.dataController = dataController;
        return window;
    }

    protected override List<Bag> GetMaterials(InventoryType type) => dataController.GetMaterialItemList(type);

    protected override long WorthOf(Bag item) => EquipUpgradeUtil.CalculateUpgradeExp(item, targetElement);

    protected override long GetExpForMax() => EquipUpgradeUtil.GetExpForMax(upgradeTarget);

    /// <summary>
    /// Previews the target after gaining exp, without asking the server. AddExp works on the local
    /// variable grown, while the level info starts from upgradeTarget with the same exp; passing
    /// grown there would count the experience twice.
    /// </summary>
    protected override Growth GetGrowth(long exp)
    {
        var grown = upgradeTarget;
        var rest = 0L;
        var need = 0L;
        EquipUpgradeUtil.AddExp(ref grown, exp);
        EquipUpgradeUtil.GetLevelInfoForAdditionAfter((_, missing, all) => (rest, need) = (missing, all), upgradeTarget, exp);
        return new(grown, grown.upgrade_count, targetElement.upgMaxLv, rest, need);
    }

    protected override string GetLevelText(Growth growth) =>
        LevelText.Of(growth.Level, growth.LastLevel, (int)(growth.Rate * 100), before: upgradeTarget.upgrade_count);

    protected override long PricedAs(Bag item) => item.itemElement!.upgExp;

    protected override long GetCost(long amount) => EquipUpgradeUtil.GetUpgradeCost(amount, GlobalResources.instance);

    /// <summary>
    /// False as long as no answer has come, because a null reply does not equal the code.
    /// </summary>
    protected override bool isExcellent => reply?.success_code == SUCCESS_CODE_GREAT;

    protected override IEnumerator Ask(Action<bool> answer) => Confirm(answer, rightList.GetAllItems());

    /// <summary>
    /// Sends numbers and counts as parallel lists, where the same index means the same material.
    /// </summary>
    protected override IEnumerator Send(Action<ServerApiResult?, Bag> result, List<Bag> materials) => dataController.StartUpgrade((answer, item) =>
    {
        // Must come before result, whose receiver may go on to read isExcellent or call
        // TellSuccess. If the answer is missing, reply becomes null and result receives a null
        // code.
        reply = answer;
        result(answer?.result, item);
    }, upgradeTarget, materials.ConvertAll(item => item.itemUniqueNo), materials.ConvertAll(item => item.itemCount));

    /// <summary>
    /// Needs a reply from Send, as the null-forgiving access below shows. It compares
    /// upgradeTarget, the state before the upgrade, with the item the server returned.
    /// </summary>
    protected override OkDialog TellSuccess(Bag grown)
    {
        var lines = new List<string> { Text(isExcellent ? EquipUogradeResultUI7 : EquipUogradeResultUI2), "",
            $"{LevelOf(upgradeTarget)} → <color=#ffff00>{LevelOf(grown)}</color>" };
        // Added only if the level rose, not when the item just gained experience within its level.
        if (grown.upgrade_count > upgradeTarget.upgrade_count)
            lines.Add(Text(EquipLimitOverUI6));
        if (reply!.not_use_cost_items is { Length: > 0 })
            lines.Add(Text(EquipUogradeResultUI11));
        return ItemChangeOkDialog.Create(null, Text(EquipUogradeResultUI1), string.Join('\n', lines), upgradeTarget, grown);
    }

    /// <summary>
    /// A null code, meaning no answer, falls through to the general text; only a lack of money has
    /// its own.
    /// </summary>
    protected override OkDialog TellFailure(ServerApiResult? code) => OkDialog.Tell(code == GAMEAPIRESULT_TOO_LOW_MONEY ? EquipUogradeResultUI6 : EquipUogradeResultUI4);

    /// <summary>
    /// Asks for confirmation before materials are used up, and once more if one of them is valuable. Names the gear among them, because a click
    /// may have added another piece than the player meant.
    /// </summary>
    internal static IEnumerator Confirm(Action<bool> result, IEnumerable<Bag> materials)
    {
        // Stays false until a dialog is answered with yes, so a dialog that ends without an answer
        // counts as a no.
        var isMeant = false;
        // Sorted by falling itemLv, so the highest pieces lead the list of names. Materials that
        // are no equipment are left out. The sequence is read again below, so it must give the
        // same items twice.
        var gear = materials.Where(item => item.itemElement is { isEquipItem: true }).OrderByDescending(item => item.itemElement!.itemLv)
            .Select(item => item.itemElement!.fullName).ToArray();
        yield return Ask(ValuableItemConfirmationUI9, $"{Text(ValuableItemConfirmationUI10)}\n{gear.FirstNames()}\n<color=#ff0000>{Text(ValuableItemConfirmationUI11)}</color>");
        // Asked only after a first yes, and its answer replaces the first. A sword of rank 6 among
        // the materials brings up this question; one of rank 5 does not.
        if (isMeant && materials.Any(item => item.itemElement is { isEquipItem: true } element && element.itemLv >= DISP_NOTICE_ITEM_RANK))
            yield return Ask(EquipUogradeCheckUI1, Text(EquipUogradeCheckUI9)).ForGood();
        result(isMeant);

        // A static method has no window whose lesson it could read, so the lesson is looked up by
        // command.
        YesNoDialog Ask(StringTable.TableData title, string question) => TutorialTaskAbstract.SetFocus(EquipUpgradeTutorialTaskBase.About(EquipUpgradeCommand.Upgrade),
            YesNoDialog.Create(isYes => isMeant = isYes, Text(title), question, BackgroundType.Tint), isYes: true, null);
    }

    internal static string LevelOf(Bag item) => LevelText.Of(item.upgrade_count, item.itemElement?.upgMaxLv, EquipUpgradeUtil.GetExpRatio(item));

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
