using Equip;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which equipment gains levels by what it is fed, for a price that goes by what the materials are worth to anything.</summary>
public sealed partial class EquipUpgradeWindowController : PaidFeedingWindowController
{
    EquipUpgradeDataController dataController = null!;

    protected override StringTable.TableData commandText => EquipUogradeItemSelectUI1;

    protected override (StringTable.TableData, StringTable.TableData) wordings => (EquipUogradeItemSelectUI2, EquipUogradeItemSelectUI36);

    protected override int mostPiles => GlobalResources.instance.constData.GetValue("BuildupMaxSendItem", 99);

    protected override long maxExpPerPacket => GlobalResources.instance.constData.maxUpgradeExpPerPacket;

    /// <param name="dataController">What the player has, fetched already.</param>
    /// <param name="upgradeTarget">The item.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public static EquipUpgradeWindowController Create(EquipUpgradeDataController dataController, Bag upgradeTarget, FrameWindowNavigation? navi)
    {
        var window = Create<EquipUpgradeWindowController>(dataController, upgradeTarget, navi);
        window.dataController = dataController;
        return window;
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

    protected override long PricedAs(Bag item) => item.itemElement!.upgExp;

    protected override long GetCost(long amount) => EquipUpgradeUtil.GetUpgradeCost(amount, GlobalResources.instance);
}
