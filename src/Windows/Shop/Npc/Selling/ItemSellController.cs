using System.Collections;
using static InventoryListResponsePacket;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The window in which the player picks what a shop takes, out of bag and garage, and sells all of it at once.</summary>
public sealed partial class ItemSellController : ItemTradeListController
{
    static readonly string taskBlockKey = "ItemSellController::taskBlockKey";

    ShopWindowManager manager = null!;
    ItemSellContentView itemSellContent = null!;
    InventoryType currentInventoryType = InventoryType.BAG;
    float styleBonusRate;

    /// <summary>What the picked things are worth, what the player has, and the most that he can have.</summary>
    long amount, haveValue, maxValue;

    public override string frameTitle => Text(IsForPoints ? GuildPointGetDetailUI9 : ShopSellCountInputUI8);

    bool IsForPoints => manager.isGuildPointGet;

    protected override bool isPseudo => true;

    protected override SortKind[] sortKinds =>
    [
        SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.SellPrice, SortKind.UpgExp, SortKind.LimitOverExp,
        SortKind.GrowSoulOrbExp, SortKind.GuildPoint, SortKind.RecyclePoint,
    ];

    /// <summary>How much more can be picked.</summary>
    long maxTransactionValue => Math.Max(Math.Min(maxValue - haveValue, IsForPoints ? guildPointDeliveryCapacity : long.MaxValue) - amount, 0);

    static long guildPointDeliveryCapacity => GlobalResources.instance.constData.GetValue("GuildPointDeliveryCapacity", 999999999L);

    /// <param name="manager">The shop, which knows what the player has.</param>
    public static ItemSellController Create(ShopWindowManager manager)
    {
        var window = Create<ItemSellController>(navi: null);
        window.manager = manager;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate));
        yield return equipChecker.Initialize(manager.equipChecker.EquipList);
        ShowPage(ItemSellContentView.path, UiWindowNameEnum.ShopBuySellSelectWindow_Shop);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        itemSellContent = (ItemSellContentView)contentView;
        (haveValue, maxValue) = IsForPoints ? (manager.myGP, GlobalResources.instance.constData.guildPointMax) : (manager.myMoney, CommonUtil.GetMaxMoney());
        foreach (var list in (ItemList[])[leftList, rightList])
            (list.styleBonusRate, list.infoType) = IsForPoints ? (0, ItemCell.InfoType.gp) : (styleBonusRate, ItemCell.InfoType.sell);
        itemSellContent.amountLabel.Value = Text(IsForPoints ? GuildPointGetDetailUI2 : ShopSellCountInputUI4);
        if (IsForPoints)
            (itemSellContent.haveMoneyLabel.Value, itemSellContent.buyButtonText.Value) = (Text(GuildPointGetDetailUI12), Text(GuildPointGetDetailUI3));
        rightList.noneText?.Value = StringTable.GetStringTable(ItemSelectUI2);
        contentView.right.maxFrameCount = GlobalResources.instance.constData.GetValue(GameConstants.SELECT_ITEM_MAX, 0);
        itemSellContent.buyButton.OnClick.Add(() => StartTask(OnSellCommandTask()));
        CreateInventoryTypeElement();
        ChengeInventoryType(manager.myItemList, InventoryType.BAG, manager.bagFrameMax);
        SetAmomut();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(QuestDetailUI10), item, chosen => MoveItem(chosen, countInputValue));
    }

    long GetAmount(Bag item) => IsForPoints ? item.itemElement?.paymentValue ?? 0 : GuildSkillUtil.PriceWith(styleBonusRate, item.itemElement?.sellPrice ?? 0);

    void SetAmomut() => itemSellContent.ShowMoney(amount, haveValue, maxValue < amount + haveValue, IsForPoints);
}
