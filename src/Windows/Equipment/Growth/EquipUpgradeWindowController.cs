using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which equipment gains levels by what it is fed.</summary>
public sealed partial class EquipUpgradeWindowController : ItemUpgradeContentController
{
    const float SecondsOfABar = 0.2f;

    EquipUpgradeDataController dataController = null!;
    ItemCell targetItemCell = null!;

    /// <summary>The item as it was when the window opened.</summary>
    Bag upgradeTarget;
    bool isUpgraded;

    /// <summary>What the picked materials are worth to anything, which decides the price, and what they give to the item.</summary>
    long costAmount, expAmount;

    /// <summary>What leads to the last level, and the most that one request can carry.</summary>
    long maxUpgradeAmount, maxExpPerPacket;

    /// <summary>Called with whether the item was upgraded, when the player leaves.</summary>
    public Action<bool>? onClose { get; set; }

    public override string frameTitle => StringTable.GetStringTable(EquipUogradeItemSelectUI1);

    protected override bool isPseudo => true;

    ItemElement targetElement => upgradeTarget.itemElement!;

    static long money => PlayerController.inst.playerStatus.money;

    /// <param name="dataController">What the player has, fetched already.</param>
    /// <param name="upgradeTarget">The item.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public static EquipUpgradeWindowController Create(EquipUpgradeDataController dataController, Bag upgradeTarget, FrameWindowNavigation? navi)
    {
        var window = Create<EquipUpgradeWindowController>(navi);
        (window.dataController, window.upgradeTarget, window.equipChecker) = (dataController, upgradeTarget, dataController.EquipChecker);
        return window;
    }

    public override void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        base.OnClickBackButton();
        onClose?.Invoke(isUpgraded);
    }

    protected override IEnumerator StartWindow()
    {
        maxExpPerPacket = GlobalResources.instance.constData.maxUpgradeExpPerPacket;
        maxUpgradeAmount = EquipUpgradeUtil.GetExpForMax(upgradeTarget);
        // The price is shown against what the player has right now.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus));
        AddCategory(0, "", ItemUpgradeContentView.Path);
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, false);
        yield return new Until(() => upgradeContentView.Exists() && targetItemCell.Exists());
        Guide();
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        var page = upgradeContentView!;
        page.right.maxFrameCount = GlobalResources.instance.constData.GetValue("BuildupMaxSendItem", 99);
        targetItemCell = UIUtil.CreateUI<ItemCell>(ItemCell.path, page.targetCellContainer);
        targetItemCell.Object.Rect.Fill();
        page.AmountLabel.Value = StringTable.GetStringTable(Common_GoldCostLabel);
        page.HaveMoneyLabel.Value = StringTable.GetStringTable(Common_HaveGoldLabel);
        page.UpgradeButtonText.Value = StringTable.GetStringTable(EquipUogradeItemSelectUI1);
        rightList.noneText?.Value = StringTable.GetStringTable(EquipUogradeItemSelectUI2);
        (leftList.infoType, rightList.infoType) = (ItemCell.InfoType.upgrade, ItemCell.InfoType.upgrade);
        page.UpgradeButton.OnClick.Add(() => StartTask(UpgradeCommand()));
        CreateItemList();
        ShowCost();
        UpdateTargetItemView(true);
    }

    protected override void UpdateTargetItemView(bool initialize)
    {
        var grown = upgradeTarget;
        EquipUpgradeUtil.AddExp(ref grown, expAmount);
        var (rest, need) = (0L, 0L);
        EquipUpgradeUtil.GetLevelInfoForAdditionAfter((_, missing, all) => (rest, need) = (missing, all), upgradeTarget, expAmount);
        var rate = need > 0 ? (float)(need - rest) / need : 0;
        // The last level is the end of the one before.
        var (barLevel, barRate) = grown.upgrade_count >= targetElement.upgMaxLv ? (grown.upgrade_count - 1, 0.9999f) : (grown.upgrade_count, rate);
        var page = upgradeContentView!;
        if (initialize)
            expBarController.Initialize(barLevel, barRate, page.expBarTransform);
        else
            expBarController.Set(barLevel, barRate, SecondsOfABar);
        page.untilNextLevelText.Value = need > 0 ? StringTable.GetStringTable(EquipUogradeItemSelectUI36, rest.ExpText().TrimEnd()) : "";
        var level = grown.upgrade_count > upgradeTarget.upgrade_count ? $"<color=#00ff00>{grown.upgrade_count}</color>" : $"{grown.upgrade_count}";
        page.currentLevelText.Value = $"Lv {level}/{targetElement.upgMaxLv} ({(int)(rate * 100)}%)";
        ItemCellDispData before = new(upgradeTarget, equipChecker, 0, isCloneItem: false), after = new(grown, equipChecker, 0, isCloneItem: false);
        after.values = [.. after.values.Select((value, i) => before.values.ElementAtOrDefault(i) is { } old && old != value ? $"{old} → <color=#00ff00>{value}</color>" : value)];
        targetItemCell.SetInfo(after);
        if (!initialize)
            Guide();
    }

    void ShowCost()
    {
        var (page, cost) = (upgradeContentView!, EquipUpgradeUtil.GetUpgradeCost(costAmount, GlobalResources.instance));
        var price = cost.MoneyText().MoneyPrefixed();
        page.Amount.Value = NeedText.Mark(price, cost <= money);
        page.HaveMoney.Value = money.MoneyText().MoneyPrefixed();
        enableUpgradeButton = rightList.frameCount > 0 && cost <= money;
    }
}
