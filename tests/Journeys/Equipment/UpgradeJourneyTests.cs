/*
 * Upgrades worn gear with threads, from the bag, from the smith's list and under the guidance of a
 * tutorial, and checks the result on screen and on the server. A test puts threads and money on
 * the server first, as both limit how far an upgrade goes. Two tests log out and in again to see
 * that level and attack come back. The last follows one blade through sale, buying back and
 * storage, with a guest as the outside witness of its strength.
 */
using GELM;
using static EquipListResponsePacket;

/// <summary>A player upgrades a blade with bright threads, and the blade's new level is saved.</summary>
public sealed class UpgradeJourneyTests : BagJourney
{
    const int Thread = 4030011, Blade = 2010011;

    /// <summary>
    /// The result can be null while no list is open, so some waits ask Exists before they read from
    /// it.
    /// </summary>
    static ItemListContentView Page => Scenes.FindComponent<ItemListContentView>()!;

    Character Me => OnServer!.Character;
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void WeaponUpgradeRaisesAttackAndIsSaved()
    {
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Thread)!, 12);
        Me.Money = 60;
        var blade = Worn.Uid;
        var attack = OnServer.Status.inAtkToMob;
        OpenBag();
        Command(Blade, "Upgrade");

        var page = Window<ItemUpgradeContentView>();
        // Without materials nothing is gained, so the button stays disabled until some have been
        // added.
        Assert.Equal(("Lv1/10 (0%)", false), (page.currentLevelText.Value, page.UpgradeButton.Interactable));
        Click(page.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Thread));
        Settle();
        // The gold is enough for six threads.
        Choose<Button>("Add");
        Until(() => page.right.itemList.GetItems(Thread) is [{ itemCount: 6 }], "six threads", seconds: 5);
        // The amount on screen uses a no-break space, which is replaced before comparing. Six
        // threads for 60 gold means 10 each.
        Assert.Equal(("60 G", "Lv<color=#00ff00>4</color>/10 (80%)"), (page.Amount.Value.Replace('\u00A0', ' '), page.currentLevelText.Value));
        Click(page.UpgradeButton);
        AnswerYes();
        // The 40 points left at level 4 match the 80% in the preview, as 40 of 50.
        Until(() => Worn is { Level: 4, Exp: 40 } && Me.Money == 0, "a better blade", seconds: 5);
        Until(() => !page.Exists() && Page.itemList.GetItems(Blade) is [{ upgrade_count: 4 }], "the bag", seconds: 10);
        // Attack rises by 3 over the three levels from 1 to 4, and 12 threads less 6 leave 6.
        Assert.Equal((attack + 3, 6), (OnServer.Status.inAtkToMob, Page.itemList.GetItems(Thread).Single().itemCount));
        Leave();

        LogOut();
        EnterField();
        Assert.Equal((blade, 4, attack + 3), (Worn.Uid, Worn.Level, OnServer.Status.inAtkToMob));
    }

    [Fact]
    public void TutorialGuidesPlayerThroughWeaponUpgrade()
    {
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(Thread)!, 2);
        Me.Money = 60;
        Learn(TutorialActionElement.ActionType.EquipUpgrade, ["0", "true"]);
        // Either value proves an upgrade: points alone if no level was reached, or a new level
        // whose points may stand at 0.
        Assert.True(Worn.Exp > 0 || Worn.Level > 1);
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void UpgradeTutorialEquipsBetterWeaponFirst()
    {
        const int tidecutter = 2010012;
        EnterField();
        GrowTo(5);
        Settle();
        Give(tidecutter, 1);
        Give(Thread, 2);
        Me.Money = 60;
        Learn(TutorialActionElement.ActionType.EquipUpgrade, ["0", "true"]);
        // The tutorial itself has put the better blade in the hand, so Worn now means that one and
        // the next check reads its growth.
        Assert.Equal(tidecutter, Worn.No);
        Assert.True(Worn.Exp > 0 || Worn.Level > 1);
    }

    [Fact]
    public void UpgradeTutorialPointsAtWeaponInFullBag()
    {
        EnterField();
        Settle();
        // Items that were not there when the bag was last open are above the worn ones.
        OpenBag();
        Leave();
        foreach (var item in Server.Tables.itemData.values.Where(item => item.itemKind == ItemElement.NewItemKind.USE).Take(40))
            Give(item.itemNo, 1);
        // The lesson stops once the list is open, so that the finger can be examined before it is
        // followed.
        Learn(TutorialActionElement.ActionType.EquipUpgrade, ["0", "true"], () => Page.Exists());
        Pass(1);
        // The row is found by its button, and Single also fails if the finger points at no row of
        // the list.
        Assert.Equal(Blade, Page.itemList.dispAreaCellDic.Values.Single(row => row.Button == UIGuideModalFinger.share.focusTarget).Item.itemNo);
    }

    [Fact]
    public void SmithListsEquippedItemsThatCanBeUpgraded()
    {
        EnterField();
        Settle();
        EquipUpgradeTargetSelectWindowController.Create(isFeatureRingMode: false, navi: null);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount == 3, "what is worn", seconds: 5);
        Settle();
        Command(Blade, "Upgrade");
        var page = Window<ItemUpgradeContentView>();
        Assert.Equal(0, page.left.itemList.displayItemUniqueNoCount);
        Leave();
        Assert.Equal(3, Page.itemList.displayItemUniqueNoCount);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void SmithKeepsUpgradedItemChosen()
    {
        const int coat = 3020011;
        EnterField();
        Settle();
        Give(Thread, 1);
        Me.Money = 60;
        OnServer!.ShowStatus();
        EquipUpgradeTargetSelectWindowController.Create(isFeatureRingMode: false, navi: null);
        Until(() => Page.Exists() && Page.itemList.displayItemUniqueNoCount == 3, "what is worn", seconds: 5);
        Command(coat, "Upgrade");
        var page = Window<ItemUpgradeContentView>();
        Choose<Button>("Add");
        Click(page.UpgradeButton);
        AnswerYes();
        Until(() => !page.Exists(), "the list", seconds: 10);
        Settle();
        // The list remembers a unique number, which is turned into the item before its kind is
        // compared.
        Assert.Equal(coat, Page.itemList.GetItem(Page.itemList.selectingCellItemUniqueNo).itemNo);
        Leave();
    }

    [Fact]
    public void UpgradedWeaponKeepsItsValuesThroughSaleAndStorage()
    {
        EnterField();
        GrowTo(3);
        Settle();
        // The guest waits through this test's own Until, so both sides share one way of waiting.
        var guest = new Guest(Server, "Suli", (condition, what) => Until(condition, what));
        var sword = Worn;
        sword.Level = 7;
        sword.Exp = 33;
        sword.Options = [new(InventoryListResponsePacket.RandomStatusType.STATUS_TYPE_STR, 5)];
        Server.Items.Save(sword);
        Me.Money = 5000;
        OnServer!.ShowStatus();
        // Taken after ShowStatus, as the values with the changed sword are the ones to be
        // restored.
        var attack = OnServer.Status.inAtkToMob;
        var power = PowerSeenBy(guest);

        OpenBag();
        Command(Blade, "Take off");
        Until(() => Me.Worn.Count(worn => worn.Value == sword.Uid) == 0 && PowerSeenBy(guest) < power, "an empty hand", seconds: 5);
        Settle();
        Command(Blade, "Sell");
        AnswerYes();
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Page.itemList.GetItems(Blade).Count == 0 && Me.Money > 5000, "the sale", seconds: 5);
        Leave();

        Visit("Wick", hasMenu: false);
        var back = Window<ItemSellContentView>();
        Click(back.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Data!.name.Contains("Leaf blade")));
        Settle();
        Choose<Button>("Add");
        Click(back.buyButton);
        AnswerYes();
        // Buying back costs exactly what the sale brought in.
        Until(() => Me.Money == 5000, "the way back", seconds: 5);
        Leave();
        // The same item goes into storage and back, and the first move must be finished before the
        // second is sent.
        foreach (var (from, to) in ((InventoryType, InventoryType)[])[(InventoryType.BAG, InventoryType.GARAGE), (InventoryType.GARAGE, InventoryType.BAG)])
        {
            Net.SendPacket(new GarageMovetoBagRequest(sword.Uid, 1, from, to));
            Until(() => Server.Items.Find(Me, sword.Uid)!.Place == (int)to, $"{to}", seconds: 5);
        }

        OpenBag();
        Command(Blade, "Put on");
        Until(() => OnServer.Status.inAtkToMob == attack && PowerSeenBy(guest) == power, "the old strength", seconds: 5);
        Leave();
        LogOut();
        EnterField();
        Assert.Equal((sword.Uid, 7, 33, attack, power), (Worn.Uid, Worn.Level, Worn.Exp, OnServer.Status.inAtkToMob, PowerSeenBy(guest)));
        guest.Leave();
    }

    /// <summary>
    /// Asks the server for the player's profile as the guest and returns the number in the newest
    /// reply. It waits inside, so an Until that calls it sends a request each time it is evaluated.
    /// </summary>
    int PowerSeenBy(Guest guest)
    {
        guest.Send(new GetCharacterProfileRequest(Me.No));
        var seen = new List<GetCharacterProfileRespons>();
        Until(() => (seen = guest.Heard<GetCharacterProfileRespons>()).Count > 0, "a profile", seconds: 5);
        return seen[^1].info.inspection_index;
    }
}
