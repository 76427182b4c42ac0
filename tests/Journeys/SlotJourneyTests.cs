/*
 * Sets up a worn blade, beads and tools on the server and uses them through the bag window. A
 * command on one item opens a second list, in which the counterpart is chosen with another
 * command, and a yes completes the work. Each test checks both the server's item, through Worn,
 * and the list on screen, through Page. The same work is started from the equipment and from the
 * bead, tool or spark.
 */
using GELM;
using static EquipListResponsePacket;

/// <summary>Opens slots, sets beads into them and works with elements, as players do from their bag.</summary>
public sealed class SlotJourneyTests : BagJourney
{
    const int Blade = 2010011, Eyelet = 4041011, Pearl = 1042011, Awl = 1041011, Tongs = 1041021, TideStone = 1043012, TideSpark = 1043022;

    /// <summary>
    /// Selection windows show item lists as well, so this takes the last active one, looked up
    /// afresh at every use. It may be the bag or the list on top of it.
    /// </summary>
    static ItemListContentView Page => Scenes.FindComponents<ItemListContentView>().Last(page => page.Object.ActiveInHierarchy);

    Character Me => OnServer!.Character;
    /// <summary>
    /// Found anew through the worn slot at each read, so it shows the item as the server holds it
    /// now.
    /// </summary>
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void ABeadGoesInForEyeletsAndComesOutAgain()
    {
        EnterField();
        Give(Eyelet, 2);
        Give(Pearl, 1);
        // Measured before any change, so the bead's effect can be checked as a difference: +4 when
        // set, and back to this value when removed.
        var attack = OnServer!.Status.inAtkToMob;
        OpenBag();
        Command(Blade, "Open a slot");
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        // The pattern wants exactly one pile with one eyelet left, since opening the slot spends
        // one of the two.
        Until(() => Worn.OpenSlots == 1 && Page.itemList.GetItems(Eyelet) is [{ itemCount: 1 }], "an open slot", seconds: 5);

        Command(Blade, "Set a bead in");
        Window<EquipSlotItemAttachController>();
        Command(Pearl, "Set a bead in");
        AnswerYes();
        // Without the pearl alone, the list could still be a selection. More than two entries show
        // that the full bag is back.
        Until(() => OnServer.Status.inAtkToMob == attack + 4 && Page.itemList.GetItems(Pearl).Count == 0 && Page.itemList.displayItemUniqueNoCount > 2, "a stronger blade", seconds: 5);

        Command(Blade, "Clear a slot");
        Window<DetachSoulController>();
        Command(Pearl, "Clear a slot");
        AnswerYes();
        // The second eyelet pays for the removal, so none is left while the pearl returns.
        Until(() => OnServer.Status.inAtkToMob == attack && Page.itemList.GetItems(Pearl).Count == 1 && Page.itemList.GetItems(Eyelet).Count == 0, "the bead in the bag", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void ToolsAndBeadsFindTheirEquipmentThemselves()
    {
        EnterField();
        Give(Awl, 1);
        Give(Pearl, 1);
        Give(Tongs, 1);
        OpenBag();
        Command(Tongs, "Use");
        // With no open slot the tongs have nothing to work on, so a message must appear, and the
        // tongs are still there for later.
        Until(() => Messages.Count == 1, "a word about empty slots", seconds: 5);
        Command(Awl, "Use");
        Window<SlotUnLockController>();
        Command(Blade, "Open a slot");
        AnswerYes();
        Until(() => Worn.OpenSlots == 1 && Page.itemList.GetItems(Awl).Count == 0, "an open slot", seconds: 5);
        Command(Pearl, "Use");
        Window<SlotItemAttachController>();
        Command(Blade, "Set a bead in");
        AnswerYes();
        Until(() => Worn.Slots is [{ No: Pearl }] && Page.itemList.GetItems(Pearl).Count == 0, "the bead in the blade", seconds: 5);
        // Tongs need two choices, first the equipment and then the bead in it, so one more window
        // follows than with the awl.
        Command(Tongs, "Use");
        Window<SlotDetachController>();
        Command(Blade, "Clear a slot");
        Window<SelectDetachSoulController>();
        Command(Pearl, "Clear a slot");
        AnswerYes();
        // A single null means that the slot stays open but empty. The tongs are spent and the
        // pearl is back.
        Until(() => Worn.Slots is [null] && Page.itemList.GetItems(Pearl).Count == 1 && Page.itemList.GetItems(Tongs).Count == 0, "the bead in the bag", seconds: 5);
        Leave();
    }

    [Fact]
    public void ASparkRaisesTheElementOfWhatIsWorn()
    {
        EnterField();
        var blade = Worn;
        // The element is put on the blade directly, so the test begins with the raising itself.
        blade.ElementItem = TideStone;
        Server.Items.Save(blade);
        Give(TideSpark, 2);
        OpenBag();
        Command(Blade, "Raise element");
        Window<EquipElementStrengtheningController>();
        Command(TideSpark, "Raise element");
        AnswerYes();
        // One of the two sparks is spent. The second is used from its own side below, so that both
        // ways in are covered.
        Until(() => Worn.ElementStone == TideSpark && Page.itemList.GetItems(TideSpark) is [{ itemCount: 1 }], "a stronger element", seconds: 5);
        Command(TideSpark, "Use");
        Window<EquipElementStrengtheningController>();
        Command(Blade, "Raise element");
        AnswerYes();
        Until(() => Page.itemList.GetItems(TideSpark).Count == 0 && Page.itemList.displayItemUniqueNoCount > 2, "the last spark", seconds: 5);
        Leave();
    }
}
