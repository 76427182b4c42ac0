/*
 * Runs the older equipment and costume screens, which share one view: switching sets, wearing
 * items, opening locked places and using the recommendation. Open turns the newer screen off and
 * waits for the set name, Wear and Change act on the open view, and Close returns to the street.
 * Two tests log out and enter again to show that sets are kept on the server. Worn and Costume
 * translate the stored item ids into item numbers, so the checks compare what the character really
 * has on.
 */
using GELM.IntegrateEquip;

/// <summary>Players can change gear and costumes on the older equipment screens.</summary>
public sealed class ClassicJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, Bow = 2010031, Hood = 3010041, RiftStone = 4030021, Coat = 5120011, Owl = 5150021,
    Boat = 5110021, Tail = 5140021, Hook = 1019021;

    static EquipSetContentView Page => Scenes.FindComponent<EquipSetContentView>()!;

    [Fact]
    public void EquipmentSetsCanBeSwitchedAndAreSaved()
    {
        EnterField();
        OnServer!.Character.Level = 3;
        Give(Bow, 1);
        // Sets count from 0, so index 1 is the one the screen calls "Set 2". It starts with zeros
        // only, and switching to it leaves the character with nothing on.
        OnServer.Character.Sets[1] = new("Hunting", new long[34], new long[13]);
        Open(MainMenuExec.UIManagerKind.EQUIP);
        Wear(Bow);
        Until(() => Worn(EquipListResponsePacket.EquipParts.Right) == Bow, "the bow", seconds: 5);
        Change(1, "Set 2");
        Assert.Empty(OnServer.Character.Worn);
        Wear(Blade);
        Change(-1, "Set 1");
        // The blade was put on in the second set only, so the first must bring back the bow.
        Assert.Equal(Bow, Worn(EquipListResponsePacket.EquipParts.Right));
        Close();
        Assert.Equal(Bow, Own.avatarDisplay.rightweapon_id_org);
        LogOut();

        EnterField();
        Open(MainMenuExec.UIManagerKind.EQUIP);
        // The first set was in use at logout and is the one shown after entering again.
        Assert.Equal("Set 1", Page.equipSetNoText.Value);
        Change(1, "Set 2");
        Assert.Equal(Blade, Worn(EquipListResponsePacket.EquipParts.Right));
        Assert.Equal("Hunting", OnServer!.Character.Sets[1].Name);
    }

    [Fact]
    public void RiftStoneLetsPlayerWearHigherLevelItemAndBestWeaponIsRecommended()
    {
        EnterField();
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        foreach (var thing in (int[])[Hood, Tidecutter, Bow])
            Give(thing, 1);
        Give(RiftStone, 3);
        Open(MainMenuExec.UIManagerKind.EQUIP);
        Click(Page.GetPartsBar(EquipPart.ArmorHead).Button);
        Settle();
        Click(Cell(Hood));
        Settle();
        Choose<Button>("Wear it early");
        AnswerYes();
        // The count falls to 0 when all three stones are used up, and only then is the hood tried
        // on.
        Until(() => Count(RiftStone) == 0, "a hood that fits", seconds: 5);
        Settle();
        Wear(Hood);
        Until(() => Worn(EquipListResponsePacket.EquipParts.Head) == Hood, "the hood", seconds: 5);
        Settle();
        // This button asks for the recommended gear. With both a bow and a Tidecutter in the bag,
        // the Tidecutter must be chosen.
        Click(Page.optionButton);
        AnswerYes();
        Until(() => Worn(EquipListResponsePacket.EquipParts.Right) == Tidecutter, "the best blade", seconds: 5);
        Settle();
        Assert.Equal("You wear what was chosen for you.", Messages[^1]);
        Close();
    }

    [Fact]
    public void LockedCostumeSlotLeadsToShopAndBack()
    {
        EnterField();
        GrowTo(10);
        Open(MainMenuExec.UIManagerKind.AVATAR);
        Settle();
        // The click event is raised directly, so the bar does not have to be in view. The costume
        // test below scrolls to its bar instead.
        Page.GetPartsBar(EquipPart.AvatarAccessory5).Button.OnClick.Raise();
        Choose<Button>("See the shop");
        Until(() => PaidShop.PaidShopManager.window is { currentPage: not null }, "the shop", seconds: 10);
        Pass(1);
        Press(KeyCode.Escape, 0.1);
        // The main screen must still be hidden when the shop is gone, which shows that the player
        // is back at the costumes and not in the street.
        Until(() => PaidShop.PaidShopManager.window is null && !UIManager.MainUIVisible, "the costumes", seconds: 10);
        Settle();
        Close();
    }

    [Fact]
    public void CostumeSetsAreSavedAndHatReplacesOnePieceCostume()
    {
        EnterField();
        foreach (var thing in (int[])[Owl, Boat, Coat, Tail, Hook])
            Give(thing, 1);
        Open(MainMenuExec.UIManagerKind.AVATAR);
        Click(Page.GetPartsBar(EquipPart.AvatarHead).Button);
        Settle();
        Wear(Owl);
        Until(() => Costume() is [Owl], "an owl", seconds: 5);
        // The owl was chosen from the head list but is shown in the bar for tops, as it is a
        // costume in one piece. Putting on the boat next must therefore remove it, leaving the
        // boat alone.
        Assert.Equal(Owl, Page.GetPartsBar(EquipPart.AvatarTop).Item.itemNo);
        Wear(Boat);
        Until(() => Costume() is [Boat], "a paper boat", seconds: 5);
        Change(1, "Costume 2");
        Assert.Empty(Costume());
        Click(Page.GetPartsBar(EquipPart.AvatarTop).Button);
        Settle();
        Wear(Coat);
        Until(() => Costume() is [Coat], "a coat", seconds: 5);
        Close();
        Assert.Equal(Coat, Own.avatarDisplay.tops_id_org);
        LogOut();

        EnterField();
        Open(MainMenuExec.UIManagerKind.AVATAR);
        Change(-1, "Costume 1");
        Assert.Equal([Boat], Costume());
        // Position 0 is the lower end of the scroll area, where the bar for the sixth accessory
        // can be clicked.
        Page.partsScrollRect.VerticalNormalizedPosition = 0;
        Settle();
        Click(Page.GetPartsBar(EquipPart.AvatarAccessory6).Button);
        // Agreeing uses up the hook and opens the place. The tail can be worn only after that.
        AnswerYes();
        Until(() => Count(Hook) == 0, "one more place", seconds: 5);
        Settle();
        Wear(Tail);
        // Either the client's figure or the server's record is enough to end the wait, whichever
        // shows the tail first.
        Until(() => Own.avatarDisplay.acce6_id_org == Tail || Costume().Contains(Tail), "a tail", seconds: 5);
        Assert.Equal(Blade, Worn(EquipListResponsePacket.EquipParts.Right));
        Close();
    }

    /// <summary>
    /// The setting has to be off before the screen is created, since it decides which version
    /// opens. The set name is empty until the data has arrived, so a filled text means the screen
    /// can be used.
    /// </summary>
    void Open(MainMenuExec.UIManagerKind screen)
    {
        Set("EnableIntegrateEquip", "false");
        Settle();
        MainMenuExec.CreateUIManager(screen);
        Until(() => Page.Exists() && Page.equipSetNoText.Value.Length > 0, "the screen", seconds: 10);
        Settle();
    }

    void Close()
    {
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible && !Page.Exists() && IsFree, "the street", seconds: 10);
        Settle();
    }

    /// <summary>
    /// Presses the last visible button beside the chosen item. It does not wait for the server, so
    /// callers wait for the result themselves or go on to Change.
    /// </summary>
    void Wear(int item)
    {
        Click(Cell(item));
        Settle();
        Click(Page.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false).Last());
        Settle();
    }

    /// <summary>
    /// Finds only cells that the list has on display, so the right category must be selected first.
    /// Single throws if the item is missing or shown twice.
    /// </summary>
    static ItemCell Cell(int item) => Page.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == item);

    /// <summary>
    /// Only the sign of the step counts, and one call moves by one set. Waiting for the new name
    /// keeps later checks from reading the old set.
    /// </summary>
    void Change(int step, string name)
    {
        Click(step > 0 ? Page.moveNextButton : Page.moveBackButton);
        Until(() => Page.equipSetNoText.Value == name, name, seconds: 10);
        Settle();
    }

    /// <summary>
    /// Gives 0 for an empty slot, so a comparison with an item number simply fails and a wait can
    /// go on.
    /// </summary>
    int Worn(EquipListResponsePacket.EquipParts part) =>
        OnServer!.Character.Worn.TryGetValue(part, out var uid) ? Server.Items.Find(OnServer.Character, uid)!.No : 0;

    /// <summary>
    /// Lists just the filled costume places, so a pattern such as [Boat] also proves that nothing
    /// else is worn.
    /// </summary>
    int[] Costume() => [.. OnServer!.Character.Costume.Values.Select(uid => Server.Items.Find(OnServer.Character, uid)!.No)];
}
