using GELM;
using static EquipListResponsePacket;

/// <summary>Works bright threads into a blade, and the blade remembers.</summary>
public sealed class UpgradeJourneyTests : HuntJourney
{
    const int Thread = 4030011, Blade = 2010011;

    static ItemListContentView Page => Scenes.FindComponent<ItemListContentView>()!;

    Character Me => OnServer!.Character;
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void ABladeThatIsFedHitsHarderAndStaysWhatItIs()
    {
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Thread)!, 12);
        Me.Money = 60;
        var (blade, attack) = (Worn.Uid, OnServer.Status.inAtkToMob);
        Click(UIManager.inst.mainUI!.gameObject!.FindDeep("ITEM_BAG")!.Get<Button>()!);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount > 2, "the bag", seconds: 5);
        Settle();
        Click(Page.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Blade));
        Choose<Button>("Upgrade");

        var page = Window<ItemUpgradeContentView>();
        Assert.Equal(("Lv 1/10 (0%)", false), (page.currentLevelText.Value, page.UpgradeButton.Interactable));
        Click(page.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Thread));
        Settle();
        // There is gold for six of them.
        Choose<Button>("Move across");
        Until(() => page.right.itemList.GetItems(Thread) is [{ itemCount: 6 }], "six threads", seconds: 5);
        Assert.Equal(("60 G", "Lv <color=#00ff00>4</color>/10 (80%)"), (page.Amount.Value.Replace('\u00A0', ' '), page.currentLevelText.Value));
        Click(page.UpgradeButton);
        AnswerYes();
        Until(() => Worn is { Level: 4, Exp: 40 } && Me.Money == 0, "a better blade", seconds: 5);
        Until(() => !page.Exists() && Page.itemList.GetItems(Blade) is [{ upgrade_count: 4 }], "the bag", seconds: 10);
        Assert.Equal((attack + 3, 6), (OnServer.Status.inAtkToMob, Page.itemList.GetItems(Thread).Single().itemCount));
        Leave();

        LogOut();
        EnterField();
        Assert.Equal((blade, 4, attack + 3), (Worn.Uid, Worn.Level, OnServer.Status.inAtkToMob));
    }
}
