using System.Collections;
using Equip;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which a soul orb grows by what it is fed. That costs nothing else.</summary>
public sealed class GrowSoulOrbWindowController : FeedingWindowController
{
    const string Key = "GrowSoulOrbWindowController::taskBlockKey";

    GrowSoulOrbDataController dataController = null!;
    Bag? parentEquip;

    protected override StringTable.TableData commandText => GrowSoulOrbUI5;

    protected override (StringTable.TableData, StringTable.TableData) wordings => (EquipUogradeItemSelectUI2, GrowSoulOrbUI10);

    protected override int mostPiles => GlobalResources.instance.constData.GetValue("GrowSoulOrbMaxSendItem", 99);

    protected override long maxExpPerPacket => GlobalResources.instance.constData.GetValue("GrowSoulOrbMaxExperience", 999999999L);

    /// <param name="dataController">What the player has, fetched already.</param>
    /// <param name="upgradeTarget">The orb.</param>
    /// <param name="parentEquip">The equipment in whose slot it lies; none for a loose one.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public static GrowSoulOrbWindowController Create(GrowSoulOrbDataController dataController, Bag upgradeTarget, Bag? parentEquip, FrameWindowNavigation? navi)
    {
        var window = Create<GrowSoulOrbWindowController>(dataController, upgradeTarget, navi);
        (window.dataController, window.parentEquip) = (dataController, parentEquip);
        return window;
    }

    protected override SortFilterUtil.SortKind[] CreateSortType() =>
        [SortFilterUtil.SortKind.GrowSoulOrbExp, SortFilterUtil.SortKind.CATEGORY, SortFilterUtil.SortKind.ALPHABET_ASC];

    protected override List<Bag> GetMaterials(InventoryType type) => dataController.GetMaterialItemList(type);

    protected override long WorthOf(Bag item) => GrowSoulOrbUtil.CalculateUpgradeExp(item);

    protected override long GetExpForMax() => GrowSoulOrbUtil.GetExpForMax(upgradeTarget);

    protected override Growth GetGrowth(long exp)
    {
        var (level, rest, need) = (0, 0L, 0L);
        GrowSoulOrbUtil.GetLevelInfoForAdditionAfter((reached, missing, all) => (level, rest, need) = (reached, missing, all), upgradeTarget, exp);
        return new(upgradeTarget with { growSoulOrbData = GrowSoulOrbUtil.GetEffectInfo(targetElement, level, need - rest) }, level,
            GrowSoulOrbUtil.LimitOf(targetElement), rest, need);
    }

    protected override string GetLevelText(Growth growth) =>
        expAmount == 0 ? NowText(upgradeTarget) : $"{NowText(upgradeTarget)} {StringTable.GetStringTable(GrowSoulOrbUI8, growth.Level, (int)(growth.Rate * 100))}";

    protected override void ShowCost()
    {
        base.ShowCost();
        var page = upgradeContentView!;
        page.AmountLabel.Object.Active = page.Amount.Object.Active = page.HaveMoneyLabel.Object.Active = page.HaveMoney.Object.Active = false;
    }

    protected override IEnumerator UpgradeCommand()
    {
        if (taskBlockGroup.CheckBlock(Key))
            yield break;
        using (taskBlockGroup.Block(Key))
        {
            var (isMeant, code, grown) = (false, default(ServerApiResult?), upgradeTarget);
            yield return YesNoDialog.Create(yes => isMeant = yes, Text(GrowSoulOrbUI17), $"{Text(GrowSoulOrbUI18)}\n\n<color=red>{Text(GrowSoulOrbUI19)}</color>", BackgroundType.Tint);
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(
                dataController.StartUpgrade((answer, orb) => (code, grown) = (answer, orb), upgradeTarget, parentEquip, rightList.GetAllItems()));
            if (code != GAMEAPIRESULT_OK)
            {
                yield return OkDialog.Create(null, Text(GrowSoulOrbUI13), Text(code switch
                {
                    null => Common_Error_Default,
                    GAMEAPIRESULT_LIMIT_OVER_NOT_ENABLE_ITEM => GrowSoulOrbUI4,
                    _ => GrowSoulOrbUI14,
                }));
                // Without an answer nobody knows whether it happened: what is shown would be out of date.
                if (code is not null)
                    yield break;
            }
            else
            {
                EffectManager.StartSuccessEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
                yield return ItemChangeOkDialog.Create(null, Text(GrowSoulOrbUI11), ResultText(grown), upgradeTarget, grown);
            }
            isUpgraded = true;
        }
        OnClickBackButton();
    }

    string ResultText(Bag grown)
    {
        var text = $"{Text(GrowSoulOrbUI12)}\n\n{NowText(upgradeTarget)}\n"
            + StringTable.GetStringTable(GrowSoulOrbUI8, grown.growSoulOrbData.soulOrbLevel, GrowSoulOrbUtil.GetExpRatio(grown));
        return grown.growSoulOrbData.soulOrbLevel > upgradeTarget.growSoulOrbData.soulOrbLevel ? $"{text}\n{Text(GrowSoulOrbUI6)}" : text;
    }

    static string NowText(Bag orb) => StringTable.GetStringTable(GrowSoulOrbUI15, orb.growSoulOrbData.soulOrbLevel, GrowSoulOrbUtil.GetExpRatio(orb));

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
