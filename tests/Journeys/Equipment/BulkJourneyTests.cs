/*
 * Works through the smith's two bulk services, upgrading and evolving, with too little gold or
 * material for everything chosen, and checks which items were changed. Each test sets up items,
 * gold and level directly on the server, then chooses items in the client's windows, confirms, and
 * waits for the detail page to close before it reads the results from the server. Pick fills one
 * block of the upgrade selection by opening its item list, using PickHere and leaving again; the
 * evolution test is already on such a list and calls PickHere directly.
 */
using GELM;

/// <summary>A smith improves many items at once.</summary>
public sealed class BulkJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, Bow = 2010031, ReedBow = 2010032, Thread = 4030011, Thimble = 4010061, LampDust = 4010031, Clover = 4010021;

    Character Me => OnServer!.Character;
    /// <summary>
    /// The search runs again at each use and takes the last active page, so the result follows the
    /// windows as they open and close.
    /// </summary>
    static ItemTradeListContentView Page => Scenes.FindComponents<ItemTradeListContentView>().FindLast(page => page.Object.ActiveInHierarchy)!;

    List<LocalServer.Item> Mine(int no) => Server.Items.In((int)InventoryType.BAG, Me).FindAll(item => item.No == no);

    [Fact]
    public void BulkUpgradeFollowsSelectedOrderUntilMoneyRunsOut()
    {
        EnterField();
        Settle();
        Give(Blade, 9);
        Give(Thread, 60);
        Me.Money = 5000;
        Visit("Tolla");
        Choose<Button>("Upgrade several");
        var selection = Window<EquipBulkUpgradeSelectContentView>();
        Assert.False(selection.submitButton.Interactable);
        var blocks = selection.itemListsRoot.GetAllBelow<EquipArousalDetailMaterialItemList>();
        // The blade that the character wears is listed in a separate row; all others share one row.
        Pick(blocks[0], Blade, Blade);
        Pick(blocks[1], Thread);
        // The nine blades from the bag and the one in the character's hand make ten.
        Assert.Equal(10, blocks[0].itemList.frameCount);

        Click(selection.submitButton);
        var page = Window<EquipBulkUpgradeDetailContentView>();
        // The second blade in the order gets only what the first leaves over, which takes it to
        // level 7. Moving it forward with "Sooner" raises its forecast to 10, so the order decides
        // who gets the thread.
        Click(page.itemList.Object.GetAllBelow<EquipBulkUpgradeDetailItemCell>()[1].itemCell);
        Assert.Equal("Lv<color=#00ff00>7</color>/10 (14%)", page.levelTitleText.Value);
        Choose<Button>("Sooner");
        Assert.Equal("Lv<color=#00ff00>10</color>/10 (100%)", page.levelTitleText.Value);

        // The player spends most of the gold before confirming, so there is enough for the first item only.
        Me.Money = 460;
        Click(page.submitButton);
        AnswerYes();
        Until(() => !page.Exists(), "the end of the work", seconds: 30);
        Settle();
        // Only the levels 10 and 1 may occur: the work stops between two items and leaves none
        // half upgraded. The next line shows that the blade moved forward reached 10 while the
        // worn one stayed at 1.
        Assert.Equal([10, 1], Mine(Blade).Select(item => item.Level).Distinct().OrderDescending());
        Assert.Equal((1, 1), (Worn.Level, Mine(Blade).Count(item => item.Level == 10)));
        Assert.Equal(["You do not have enough gold.\n\nUpgraded\nLeaf blade Lv10/10 (0%)"], Messages[^1..]);
        Assert.False(selection.submitButton.Interactable);
        Leave();
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void BulkEvolutionChangesOnlyItemsWithEnoughMaterials()
    {
        EnterField();
        Settle();
        var guest = Invite("Suli");
        Me.Level = 5;
        Me.Money = 500;
        // The level was changed on the server only, so it is sent to the client, and the test
        // waits until the client knows it before going on.
        OnServer!.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        Give(Bow, 2);
        // Worn is the blade in the right hand, so both bows and the blade get the same level and
        // refinement. Each is saved after the change.
        foreach (var item in Mine(Bow).Append(Worn))
        {
            item.Level = 5;
            item.RefineLevel = 3;
            Server.Items.Save(item);
        }
        Give(Thimble, 12);
        Give(LampDust, 3);
        Give(Clover, 8);

        Visit("Tolla");
        Choose<Button>("Evolve several");
        Until(() => Page.Exists(), "the list", seconds: 5);
        // Three items are chosen, but the materials last for one bow and the blade. The second bow
        // stays as it was, which is why one Bow and one ReedBow are expected at the end.
        PickHere(Bow, Blade, Bow);
        Click(Page.rightSubmitButton!);
        var page = Window<EquipBulkEvolutionDetailContentView>();
        // The price shown covers just the two items that can evolve, and the same sum is taken:
        // 500 - 180 leaves the 320 checked below.
        Assert.Equal("180 G", page.costView.Object.FindDeep("costValueText")!.Get<Text>()!.Value);
        // The preview must be read before submitting, because the page closes when the work is
        // done.
        var promised = page.recipeItemCellRoot.GetBelow<ItemCell>()!.Data!.values;
        Click(page.submitButton);
        AnswerYes();
        Until(() => !page.Exists(), "the end of the work", seconds: 30);
        Settle();
        Assert.Equal("Bound bow: Done!\nLeaf blade: Done!", Messages[^1]);
        Assert.Equal((Tidecutter, 1, 1, 320), (Worn.No, Mine(ReedBow).Count, Mine(Bow).Count, Me.Money));
        Until(() => guest.Heard<EquipReloadResponse>().Exists(look => look.Weapon1ItemNo == Tidecutter), "what the guest sees", seconds: 5);
        // The new form was shown with the refinements, which the bow has kept.
        InventoryListResponsePacket.Bag? bow = null;
        // The bag arrives through a callback, so the test waits for the variable to be filled
        // before it compares the values.
        CommonApi.ListupBagStart((items, _) => bow = Array.Find(items, item => item.itemNo == ReedBow));
        Until(() => bow is not null, "the new bow", seconds: 5);
        Assert.Equal(promised, new ItemCellDispData(bow!.Value, null, 0, isCloneItem: false).values);
        Leave();
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    /// <summary>
    /// Looks up the right hand at each use, so after an evolution it gives the new form. It throws
    /// if that hand is empty.
    /// </summary>
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipListResponsePacket.EquipParts.Right])!;

    /// <summary>
    /// Leaves the item list after the last choice, so the caller is back on the selection window
    /// and can go on with the next block.
    /// </summary>
    void Pick(EquipArousalDetailMaterialItemList block, params int[] items)
    {
        Settle();
        Click(block.addButton);
        PickHere(items);
        Leave();
        Settle();
    }

    void PickHere(params int[] items)
    {
        foreach (var no in items)
        {
            // The list is looked up again for each item, as choosing one can change the cells. The
            // first match is taken because the same item number can fill more than one cell.
            Until(() => Page is { } page && page.left.itemList.dispAreaCellDic.Values.Any(cell => cell.Item.itemNo == no), "the thing", seconds: 5);
            Settle();
            Click(Page.left.itemList.dispAreaCellDic.Values.First(cell => cell.Item.itemNo == no));
            Choose<Button>("Choose");
            Settle();
        }
    }
}
