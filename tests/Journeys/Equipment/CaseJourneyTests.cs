/*
 * Moves items and pets into and out of cases and checks on the server that the bonus, mark or
 * owner follows, and that an owed delivery is settled from the bag. Every test starts from the
 * constructor, which brings a level 8 character into the field. Cases are reached either through a
 * person in the field or through the equipment and pet menus. Move handles the two-sided lists in
 * both directions, while In reads the server's view of one storage place, so that the result does
 * not depend on what the screen shows.
 */
using GELM.IntegrateEquip;
using static PenaltyItemGetInfoResponsePacket;

/// <summary>Items and pets in cases give bonuses without being worn, and players can hand in items that they owe.</summary>
public sealed class CaseJourneyTests : FieldJourney
{
    const int Charm = 3040041, Rune = 3048011, EmberRing = 3040021, Dewdrop = 4010011, Dozekit = 41;

    static ItemTradeListContentView Page => Scenes.FindComponent<ItemTradeListContentView>()!;

    /// <summary>
    /// xUnit creates a new instance for each test and each row of a theory, so this runs before all
    /// of them. The level is set on the server and must reach the client before any screen is
    /// opened.
    /// </summary>
    public CaseJourneyTests()
    {
        EnterField();
        OnServer!.Character.Level = 8;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 8, "the level", seconds: 5);
    }

    [Fact]
    public void ItemInProtectionCaseGivesStatusResistance()
    {
        Give(Charm, 1);
        Visit("Latch");
        Choose<Button>("Common case");
        // The charm goes from the bag to the common case first, because the protection case is
        // filled from there.
        Move(side => side.left, Charm);
        Until(() => In(InventoryType.COMMON_CASE).Exists(item => item.No == Charm), "the charm in the common case", seconds: 5);
        Leave();

        Choose<Button>("Protection case");
        ReadOn(() => Page.Exists());
        Move(side => side.left, Charm);
        Until(() => OnServer!.Bonuses.addSleepResistRate > 0, "protection", seconds: 5);
        Until(() => Scenes.FindComponents<ConditionAddStatusBar>().Exists(line => line.Object.GetBelow<Text>()!.Value == "Sleep resistance +5%"),
            "what it gives", seconds: 5);
        Assert.Equal("1/3", Page.right.frameCountText.Value);
        Click(Page.totalValueButton!);
        Window<ConditionCaseTotalValueDialog>();
        Leave();

        Move(side => side.right, Charm);
        Until(() => OnServer!.Bonuses.addSleepResistRate == 0, "no protection", seconds: 5);
        // Taking the charm out of the protection case ends its bonus but does not return it to the
        // bag: it still lies in the common case.
        Assert.Contains(In(InventoryType.COMMON_CASE), item => item.No == Charm);
        Leave();
        Settle();
        Leave();
        Until(() => IsFree, "the field");
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CASE_SELECT);
        Window<MenuWindowBase>();
        Leave();
        Until(() => IsFree, "the field again");
        // The explanation must appear exactly once, although the case windows were opened and left
        // several times.
        Assert.Single(Messages, "Charms in here keep bad conditions away from you.\nFirst put them into the common case, then in here.");
    }

    // The common case holds items that give bonuses without being worn. Its slots can also be filled and emptied on the equipment screen.
    [Fact]
    public void CommonCaseSlotsCanBeChangedOnEquipmentScreen()
    {
        Give(EmberRing, 1);
        // The ring is put into the common case on the server, without a place of its own yet. The
        // equipment screen then only has to assign one.
        Assert.NotNull(OnServer!.Bag.Carry(Ring(), 1, InventoryType.COMMON_CASE));
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        var page = Window<EquipContentView>();
        Until(() => page.equipButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Click(page.categoryCells.Single(cell => cell.equipGroup == EquipGroup.Element));
        Until(() => page.equipItemCells.Count(cell => cell.slotState == EquipSlotState.ReleaseUnUsing) == 3, "three open places", seconds: 5);
        Settle();
        Click(page.equipItemCells.Single(cell => cell.equipPart == EquipPart.Element3).button);
        Settle();
        Click(page.equipButton);
        var list = Window<ItemListContentView>();
        Click(list.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == EmberRing));
        Settle();
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        // Places count from 0, so Element3 is stored as 2. A ring without a mark would read as 0
        // here and could not be taken for the third place.
        Until(() => Ring().Marks.GetValueOrDefault(InventoryType.COMMON_CASE_ELE) == 2, "the ring in the third place", seconds: 5);
        Until(() => page.equipItemCells.Any(cell => cell is { equipPart: EquipPart.Element3, slotState: EquipSlotState.ReleaseUsing }), "its picture", seconds: 5);
        Settle();
        Click(page.unEquipButton);
        // Emptying the place on this screen removes the mark and also returns the ring to the bag,
        // unlike taking a charm out of the protection case.
        Until(() => Ring() is { Marks.Count: 0, Place: (int)InventoryType.BAG }, "the ring out again", seconds: 5);

        // Searches both places because the ring moves between them during the test. Single throws
        // if it is lost or doubled.
        Item Ring() => In(InventoryType.BAG).Concat(In(InventoryType.COMMON_CASE)).Single(item => item.No == EmberRing);
    }

    [Theory]
    [InlineData(Charm, EquipGroup.Resist)]
    [InlineData(Rune, EquipGroup.Crystal)]
    public void EquipmentRecommendationMovesCaseItemsIntoTheirCase(int thing, EquipGroup group)
    {
        Give(thing, 1);
        // The thing is written straight into a finger slot, so the recommendation has to take it
        // off as well as put it into its case. Both results are checked at the end.
        OnServer!.Character.Worn[EquipListResponsePacket.EquipParts.Accessory1] = OnServer.Bag.Free(thing)[0].Uid;
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        var page = Window<EquipContentView>();
        Until(() => page.equipButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Click(page.categoryCells.Single(cell => cell.equipGroup == group));
        Settle();
        Click(page.recommendButton);
        AnswerYes();
        Until(() => Server.Items.Marked(OnServer.Character).Any(item => item.No == thing), "the thing in its case", seconds: 5);
        Assert.DoesNotContain(EquipListResponsePacket.EquipParts.Accessory1, OnServer.Character.Worn.Keys);
    }

    [Fact]
    public void PetCanBePutIntoCaseAndTakenOut()
    {
        var pets = Server.Get<LocalServer.Pets>();
        Assert.True(pets.Give(OnServer!.Character, Dozekit));
        Set("EnableIntegratePet", "false");
        PetMenuWindowController.Create();
        Window<PetMenuWindowController>();
        Choose<Button>("Pet case");
        Window<PetCaseController>();
        Move(side => side.left, Dozekit);
        // CaseOf holds the number of the character whose case the pet is in, and 0 when it is in
        // none.
        Until(() => pets.Store.Of(OnServer.Character.Account)[0].CaseOf == OnServer.Character.No, "a dream", seconds: 5);
        Move(side => side.right, Dozekit);
        Until(() => pets.Store.Of(OnServer.Character.Account)[0].CaseOf == 0, "its end", seconds: 5);
        Assert.Empty(Messages);
    }

    [Fact]
    public void HandingInOwedItemsSettlesDebt()
    {
        // Ten are owed and fourteen are in the bag, so exactly four must be left after the
        // delivery.
        OnServer!.Character.Dues = [new(PenaltyType.Delivery, Dewdrop, 10)];
        OnServer.Save();
        Give(Dewdrop, 14);
        Visit("Tally");
        Choose<Button>("Hand things in");
        Choose<Button>("Hand in");
        var amount = Dialog<CountInputDialogWithItem>();
        amount.countInput.nowCount = 10;
        Click(amount.Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => OnServer.Character.Dues.Count == 0, "a clean book", seconds: 5);
        // The delivery page goes away by itself once nothing is owed, so the test leaves only the
        // window behind it.
        Until(() => Scenes.FindComponent<PenaltyDeliveryContentView>() is null, "the end of it", seconds: 5);
        Leave();
        Until(() => IsFree, "the field");
        Assert.Equal(["It is noted. Thank you.", "You owe nothing."], Messages);
        Assert.Equal(4, In(InventoryType.BAG).Where(item => item.No == Dewdrop).Sum(item => item.Count));
    }

    /// <summary>
    /// The given side is where the thing lies now, and the button beside the chosen item sends it
    /// to the other side. There must be exactly one cell with this number on that side, as Single
    /// throws otherwise.
    /// </summary>
    void Move(Func<ItemTradeListContentView, ItemTradeListSide> from, int no)
    {
        Until(() => Page.Exists() && from(Page).itemList.dispAreaCellDic.Values.Any(cell => cell.Item.itemNo == no), "the thing", seconds: 5);
        Settle();
        Click(from(Page).itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == no));
        Settle();
        Click(Page.chosen.ButtonArea.GetBelow<Button>()!);
        Settle();
    }

    void Give(int no, int count) => OnServer!.Bag.Add(Server.Tables.itemData.Find(no)!, count);

    List<Item> In(InventoryType place) => Server.Items.In((int)place, OnServer!.Character);
}
