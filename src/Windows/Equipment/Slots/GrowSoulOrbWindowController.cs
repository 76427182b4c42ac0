/*
 * Supplies the soul orb rules for the general feeding window: which materials are offered, what
 * they are worth, how far the orb would grow, and which texts appear. GrowSoulOrbFlow.Feed creates
 * it with data that is already loaded, and that data object also sends the upgrade. The preview
 * and the final message both compare against upgradeTarget, which holds the orb as it was before
 * the upgrade.
 */
using System.Collections;
using Equip;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>Window in which a soul orb gains levels by using up materials. It costs no money.</summary>
public sealed class GrowSoulOrbWindowController : FeedingWindowController
{
    /// <summary>
    /// Filled in by Create right after the window is made, and needed by GetMaterials and Send.
    /// </summary>
    GrowSoulOrbDataController dataController = null!;
    Bag? parentEquip;

    protected override StringTable.TableData commandText => GrowSoulOrbUI5;

    protected override StringTable.TableData fullText => GrowSoulOrbUI3;

    protected override (StringTable.TableData, StringTable.TableData) wordings => (EquipUogradeItemSelectUI2, GrowSoulOrbUI10);

    protected override int mostPiles => GlobalResources.instance.constData.growSoulOrbMaxSendItem;

    protected override long maxExpPerPacket => GlobalResources.instance.constData.growSoulOrbMaxExperience;

    /// <param name="dataController">The player's items, already fetched.</param>
    /// <param name="upgradeTarget">The soul orb.</param>
    /// <param name="parentEquip">Equipment in whose slot the orb lies; null for a loose one.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static GrowSoulOrbWindowController Create(GrowSoulOrbDataController dataController, Bag upgradeTarget, Bag? parentEquip, FrameWindowNavigation? navi)
    {
        // The base Create returns before the two fields below are set, so nothing that runs inside
        // it may read them.
        var window = Create<GrowSoulOrbWindowController>(dataController, upgradeTarget, navi);
        window.dataController = dataController;
        window.parentEquip = parentEquip;
        return window;
    }

    protected override SortFilterUtil.SortKind[] CreateSortType() =>
        [SortFilterUtil.SortKind.GrowSoulOrbExp, SortFilterUtil.SortKind.CATEGORY, SortFilterUtil.SortKind.ALPHABET_ASC];

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        // Has to follow the base step, because upgradeContentView must be filled by now.
        upgradeContentView!.materialListTitle.Value = StringTable.GetStringTable(GrowSoulOrbUI9);
    }

    protected override List<Bag> GetMaterials(InventoryType type) => dataController.GetMaterialItemList(type);

    protected override long WorthOf(Bag item) => GrowSoulOrbUtil.CalculateUpgradeExp(item);

    protected override long GetExpForMax() => GrowSoulOrbUtil.GetExpForMax(upgradeTarget);

    /// <summary>
    /// Works out the orb as it would be after gaining exp, without touching the real one: the with
    /// expression changes a copy of upgradeTarget.
    /// </summary>
    protected override Growth GetGrowth(long exp)
    {
        var level = 0;
        var rest = 0L;
        var need = 0L;
        // The callback has to run before this call returns, since the next statement reads the
        // three locals. It delivers the level reached, the experience still missing for the next
        // one, and the full amount for that step.
        GrowSoulOrbUtil.GetLevelInfoForAdditionAfter((reached, missing, all) => (level, rest, need) = (reached, missing, all), upgradeTarget, exp);
        // GetEffectInfo takes the experience already gained within the level, hence the
        // subtraction: if a step needs 100 and 30 are missing, it receives 70.
        return new(upgradeTarget with { growSoulOrbData = GrowSoulOrbUtil.GetEffectInfo(targetElement, level, need - rest) }, level,
            GrowSoulOrbUtil.LimitOf(targetElement), rest, need);
    }

    /// <summary>
    /// With no experience chosen only the present state is shown; otherwise the expected level and
    /// percentage follow it. The cast drops decimals, so a rate of 0.456 reads as 45.
    /// </summary>
    protected override string GetLevelText(Growth growth) =>
        expAmount == 0 ? NowText(upgradeTarget) : $"{NowText(upgradeTarget)} {StringTable.GetStringTable(GrowSoulOrbUI8, growth.Level, (int)(growth.Rate * 100))}";

    protected override void ShowCost()
    {
        // The base call comes first, so that nothing it does to the money fields can bring them
        // back into view.
        base.ShowCost();
        var page = upgradeContentView!;
        page.AmountLabel.Object.Active = false;
        page.Amount.Object.Active = false;
        page.HaveMoneyLabel.Object.Active = false;
        page.HaveMoney.Object.Active = false;
    }

    protected override IEnumerator Ask(Action<bool> answer)
    {
        yield return YesNoDialog.Create(answer, Text(GrowSoulOrbUI17), $"{Text(GrowSoulOrbUI18)}\n\n<color=red>{Text(GrowSoulOrbUI19)}</color>", BackgroundType.Tint);
    }

    protected override IEnumerator Send(Action<ServerApiResult?, Bag> result, List<Bag> materials) =>
        dataController.StartUpgrade((answer, orb) => result(answer, orb), upgradeTarget, parentEquip, materials);

    protected override OkDialog TellSuccess(Bag grown) => ItemChangeOkDialog.Create(null, Text(GrowSoulOrbUI11), ResultText(grown), upgradeTarget, grown);

    /// <summary>
    /// A missing code gets the general error text and an exceeded limit its own. Every other code
    /// falls through to GrowSoulOrbUI14, so an unfamiliar code still gives the player a message.
    /// </summary>
    protected override OkDialog TellFailure(ServerApiResult? code) => OkDialog.Create(null, Text(GrowSoulOrbUI13), Text(code switch
    {
        null => Common_Error_Default,
        GAMEAPIRESULT_LIMIT_OVER_NOT_ENABLE_ITEM => GrowSoulOrbUI4,
        _ => GrowSoulOrbUI14,
    }));

    /// <summary>
    /// Shows the state before and after. The extra last line appears only if the level itself rose:
    /// from level 3 to 4 it does, from 40 to 80 percent within level 3 it does not. upgradeTarget
    /// must therefore still be the old orb when this runs.
    /// </summary>
    string ResultText(Bag grown)
    {
        var text = $"{Text(GrowSoulOrbUI12)}\n\n{NowText(upgradeTarget)}\n"
            + StringTable.GetStringTable(GrowSoulOrbUI8, grown.growSoulOrbData.soulOrbLevel, GrowSoulOrbUtil.GetExpRatio(grown));
        return grown.growSoulOrbData.soulOrbLevel > upgradeTarget.growSoulOrbData.soulOrbLevel ? $"{text}\n{Text(GrowSoulOrbUI6)}" : text;
    }

    static string NowText(Bag orb) => StringTable.GetStringTable(GrowSoulOrbUI15, orb.growSoulOrbData.soulOrbLevel, GrowSoulOrbUtil.GetExpRatio(orb));

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
