using System.Collections;
using Equip;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;

namespace GELM;

/// <summary>
/// Window in which an item gains levels by using up other items. Derived windows decide how much experience materials give, which level is
/// the last, and what it costs.
/// </summary>
public abstract partial class FeedingWindowController : ItemUpgradeContentController
{
    const float SecondsOfABar = 0.2f;

    GrowthDataController dataController = null!;
    ItemCell targetItemCell = null!;
    bool isUpgraded;

    /// <summary>Called when the player leaves, with whether the item gained anything.</summary>
    public Action<bool>? onClose { get; set; }

    public override string frameTitle => StringTable.GetStringTable(commandText);

    protected override bool isPseudo => true;

    /// <summary>Title of the window, and text of its button.</summary>
    protected abstract StringTable.TableData commandText { get; }

    /// <summary>Text for an empty list of picked materials, and label of the experience that is missing for the next level.</summary>
    protected abstract (StringTable.TableData empty, StringTable.TableData rest) wordings { get; }

    /// <summary>Number of stacks that can be used up at once.</summary>
    protected abstract int mostPiles { get; }

    /// <summary>Limit for the experience that can be gained at once.</summary>
    protected abstract long maxExpPerPacket { get; }

    /// <summary>The item in the state that it had when the window opened.</summary>
    protected Bag upgradeTarget { get; private set; }
    protected ItemElement targetElement => upgradeTarget.itemElement!;

    /// <summary>Experience that the picked materials give, and experience that is missing for the last level.</summary>
    protected long expAmount { get; private set; }
    protected long maxUpgradeAmount { get; private set; }

    /// <summary>Level and values that the item has after gaining this experience.</summary>
    protected abstract Growth GetGrowth(long exp);

    protected abstract long GetExpForMax();

    protected abstract string GetLevelText(Growth growth);

    /// <param name="Grown">The item with its future values.</param>
    /// <param name="Level">Level of the item.</param>
    /// <param name="LastLevel">Highest level that the item can reach.</param>
    /// <param name="Rest">Experience that is then missing for the next level.</param>
    /// <param name="Need">All experience between this level and the next; 0 on the last level.</param>
    protected readonly record struct Growth(Bag Grown, int Level, int LastLevel, long Rest, long Need)
    {
        public float Rate => Need > 0 ? (float)(Need - Rest) / Need : 0;
    }

    protected static T Create<T>(GrowthDataController dataController, Bag upgradeTarget, FrameWindowNavigation? navi) where T : FeedingWindowController, new()
    {
        var window = Create<T>(navi);
        window.dataController = dataController;
        window.upgradeTarget = upgradeTarget;
        window.equipChecker = dataController.EquipChecker;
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
        maxUpgradeAmount = GetExpForMax();
        ShowPage(ItemUpgradeContentView.Path);
        yield return new Until(() => upgradeContentView.Exists() && targetItemCell.Exists());
        Guide();
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        var page = upgradeContentView!;
        page.right.maxFrameCount = mostPiles;
        targetItemCell = UIUtil.CreateUI<ItemCell>(ItemCell.path, page.targetCellContainer);
        targetItemCell.Object.Rect.Fill();
        targetItemCell.Button.Navigation.Mode = NavigationMode.None;
        page.UpgradeButtonText.Value = frameTitle;
        rightList.noneText?.Value = StringTable.GetStringTable(wordings.empty);
        leftList.infoType = ItemCell.InfoType.upgrade;
        rightList.infoType = ItemCell.InfoType.upgrade;
        page.UpgradeButton.OnClick.Add(() => StartTask(UpgradeCommand()));
        CreateItemList();
        ShowCost();
        UpdateTargetItemView(true);
    }

    protected override void UpdateTargetItemView(bool initialize)
    {
        var growth = GetGrowth(expAmount);
        var page = upgradeContentView!;
        // At the last level there is no further level to fill, so the bar shows the end of the previous level.
        var (barLevel, barRate) = growth.Level >= growth.LastLevel ? (growth.Level - 1, 0.9999f) : (growth.Level, growth.Rate);
        if (initialize)
            expBarController.Initialize(barLevel, barRate, page.expBarTransform);
        else
            expBarController.Set(barLevel, barRate, SecondsOfABar);
        page.untilNextLevelText.Value = growth.Need > 0 ? StringTable.GetStringTable(wordings.rest, growth.Rest.ExpText().TrimEnd()) : "";
        page.currentLevelText.Value = GetLevelText(growth);
        ItemCellDispData before = new(upgradeTarget, equipChecker, 0, isCloneItem: false), after = new(growth.Grown, equipChecker, 0, isCloneItem: false);
        after.values = [.. after.values.Select((value, i) =>
            before.values.ElementAtOrDefault(i) is { } old && old != value ? $"{old} → <color=#00ff00>{value}</color>" : value)];
        targetItemCell.SetInfo(after);
        if (!initialize)
            Guide();
    }

    /// <summary>Shows the price, and enables the button if the upgrade can begin.</summary>
    protected virtual void ShowCost() => enableUpgradeButton = rightList.frameCount > 0;
}
