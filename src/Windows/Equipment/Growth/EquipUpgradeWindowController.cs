using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which equipment gains levels by what it is fed, for a price that goes by what the materials are worth to anything.</summary>
public sealed partial class EquipUpgradeWindowController : FeedingWindowController
{
    EquipUpgradeDataController dataController = null!;
    long costAmount;

    protected override StringTable.TableData commandText => EquipUogradeItemSelectUI1;

    protected override (StringTable.TableData, StringTable.TableData) wordings => (EquipUogradeItemSelectUI2, EquipUogradeItemSelectUI36);

    protected override int mostPiles => GlobalResources.instance.constData.GetValue("BuildupMaxSendItem", 99);

    protected override long maxExpPerPacket => GlobalResources.instance.constData.maxUpgradeExpPerPacket;

    static long money => PlayerController.inst.playerStatus.money;

    /// <param name="dataController">What the player has, fetched already.</param>
    /// <param name="upgradeTarget">The item.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public static EquipUpgradeWindowController Create(EquipUpgradeDataController dataController, Bag upgradeTarget, FrameWindowNavigation? navi)
    {
        var window = Create<EquipUpgradeWindowController>(dataController, upgradeTarget, navi);
        window.dataController = dataController;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        // The price is shown against what the player has right now.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus));
        yield return base.StartWindow();
        Guide();
    }

    protected override List<Bag> GetMaterials(InventoryType type) => dataController.GetMaterialItemList(type);

    protected override long WorthOf(Bag item) => EquipUpgradeUtil.CalculateUpgradeExp(item, targetElement);

    protected override long GetExpForMax() => EquipUpgradeUtil.GetExpForMax(upgradeTarget);

    protected override Growth GetGrowth(long exp)
    {
        var (grown, rest, need) = (upgradeTarget, 0L, 0L);
        EquipUpgradeUtil.AddExp(ref grown, exp);
        EquipUpgradeUtil.GetLevelInfoForAdditionAfter((_, missing, all) => (rest, need) = (missing, all), upgradeTarget, exp);
        return new(grown, grown.upgrade_count, targetElement.upgMaxLv, rest, need);
    }

    protected override string GetLevelText(Growth growth)
    {
        var level = growth.Level > upgradeTarget.upgrade_count ? $"<color=#00ff00>{growth.Level}</color>" : $"{growth.Level}";
        return $"Lv {level}/{growth.LastLevel} ({(int)(growth.Rate * 100)}%)";
    }

    protected override void UpdateTargetItemView(bool initialize)
    {
        base.UpdateTargetItemView(initialize);
        if (!initialize)
            Guide();
    }

    protected override StringTable.TableData? WhyTooDear(Bag item) => Affordable(item, 1) == 0 ? EquipUogradeItemSelectUI34 : null;

    protected override long Affordable(Bag item, long count)
    {
        while (count > 0 && EquipUpgradeUtil.GetUpgradeCost(costAmount + item.itemElement!.upgExp * count, GlobalResources.instance) > money)
            count--;
        return count;
    }

    protected override void OnChangeMaterial(Bag item, int count)
    {
        costAmount += item.itemElement!.upgExp * count;
        base.OnChangeMaterial(item, count);
    }

    protected override void ShowCost()
    {
        var (page, cost) = (upgradeContentView!, EquipUpgradeUtil.GetUpgradeCost(costAmount, GlobalResources.instance));
        page.AmountLabel.Value = StringTable.GetStringTable(Common_GoldCostLabel);
        page.HaveMoneyLabel.Value = StringTable.GetStringTable(Common_HaveGoldLabel);
        page.Amount.Value = NeedText.Mark(cost.MoneyText().MoneyPrefixed(), cost <= money);
        page.HaveMoney.Value = money.MoneyText().MoneyPrefixed();
        enableUpgradeButton = rightList.frameCount > 0 && cost <= money;
    }
}
