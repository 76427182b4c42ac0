/*
 * Drives the equipment screen of a running client through clicks, keys and typed text, and checks
 * the result on both sides: what the server keeps (worn gear, costumes, sets, pet cases) and what
 * the page, the avatar or a second player sees. A test usually enters the field, changes the
 * character or bag directly on the server, opens the page with OpenGear, and then waits with Until
 * for the outcome. Steps are separated by Settle so that a click meets a page that has come to
 * rest; tests about overlapping answers deliberately do without it. PutOn and OpenSets work on a
 * page that OpenGear has already opened.
 */
using GELM;
using GELM.IntegrateEquip;

/// <summary>Gear, sets and pets are changed on the equipment screen.</summary>
public sealed class EquipmentJourneyTests : BagJourney
{
    /// <summary>
    /// Dozekit and Humbee are pet numbers and go to Pets.Give; the others are numbers in the item
    /// table.
    /// </summary>
    const int Blade = 2010011, Tidecutter = 2010012, EmberCleaver = 2010013, Bow = 2010031, Staff = 2010041, Thread = 4030011, Dozekit = 41, Humbee = 21, Biscuit = 4020011;

    /// <summary>
    /// Reads the server's item table, so expected names and attack values follow the data. The
    /// number must exist there, because the result is used without a null check.
    /// </summary>
    ItemElement Kind(int no) => Server.Tables.itemData.Find(no)!;
    /// <summary>
    /// Searches the scenes at each use, so no reference to a closed page is kept. While no page is
    /// open the search finds nothing, despite the non-null type.
    /// </summary>
    static EquipContentView Page => Scenes.FindComponent<EquipContentView>()!;

    [Fact]
    public void BetterWeaponRaisesAttackAndStaysEquippedAfterLogin()
    {
        EnterField();
        Settle();
        OnServer!.Character.Level = 3;
        OnServer.Bag.Add(Kind(Bow), 1);
        // Both values are noted before the change, the server's attack and the client's own
        // rating, because the test asserts only that they rise.
        var before = OnServer.Status.inAtkToMob;
        var power = Own.playerStatus.Inspection;
        OpenGear();
        Click(Page.equipButton);
        // The pattern also fails while the window does not exist yet, so this one wait covers both
        // the opening of the list and its filling.
        Until(() => Scenes.FindComponent<ItemListContentView>() is { itemList.displayItemUniqueNoCount: 2 }, "what there is to choose", seconds: 5);
        Settle();
        var list = Scenes.FindComponent<ItemListContentView>()!;
        // Single also proves that the bow is shown in exactly one cell; none or two would throw
        // here.
        Click(list.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Bow));
        Settle();
        // The sign and number come from the table: the bow's attack less that of the blade, which
        // the character wears from the start.
        Assert.Contains($"(+{Kind(Bow).atkToPlayer - Kind(Blade).atkToPlayer})", list.chosen.DescriptionText.Value);
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        // The first half proves that the server counts the bow, the second that the client draws
        // it. Either could change without the other.
        Until(() => OnServer.Status.inAtkToMob > before && Own.avatarDisplay.rightweapon_id_org == Bow, "the bow", seconds: 5);
        Settle();
        Press(KeyCode.Escape, 0.1);
        Until(() => UIManager.MainUIVisible && !Page.Exists() && Own.playerStatus.Inspection > power, "the main screen", seconds: 10);
        Settle();

        WalkToMeadow();
        Fight(Dewbell);
        // After the new login the look has to come from what the server kept, so this shows that
        // the change was stored and not merely displayed.
        LogOut();
        EnterField();
        Net.AvatarUpdate(Own);
        Until(() => Own.avatarDisplay.rightweapon_id_org == Bow, "the same look", seconds: 10);
        Assert.Empty(Messages);
    }

    /// <summary>
    /// No Settle stands between growing and the request to put on the bow, so the answers to the
    /// two can overlap. The bow must win whatever the order.
    /// </summary>
    [Fact]
    public void LevelUpWhileChangingWeaponStillShowsNewWeapon()
    {
        EnterField();
        Give(Bow, 1);
        GrowTo(30);
        // The packet goes out directly, without the screen, because the clicks would take time and
        // let the level-up finish first.
        Net.SendPacket(new EquipPutOnRequestPacket(OnServer!.Bag.Free(Bow)[0].Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        // A fixed span passes here instead of an Until, which would stop at the first correct
        // moment and miss a late answer that brings the old weapon back.
        Pass(5);
        // The item number and the weapon type are compared as a pair, because a look with the new
        // number and the old type would be wrong too.
        Assert.Equal((Bow, (byte)OnServer.Held(EquipListResponsePacket.EquipParts.Right)), (Own.avatarDisplay.rightweapon_id_org, Own.rightEquipWeaponType));
    }

    /// <summary>
    /// Here the level-up is allowed to settle, and an appearance request is sent just before the
    /// change. Its answer may still describe the old weapon and must not overwrite the bow.
    /// </summary>
    [Fact]
    public void WeaponChangedDuringAppearanceUpdateIsShown()
    {
        EnterField();
        Give(Bow, 1);
        GrowTo(29);
        Settle();
        Net.AvatarUpdate(Own);
        Net.SendPacket(new EquipPutOnRequestPacket(OnServer!.Bag.Free(Bow)[0].Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Pass(5);
        Assert.Equal((Bow, (byte)OnServer.Held(EquipListResponsePacket.EquipParts.Right)), (Own.avatarDisplay.rightweapon_id_org, Own.rightEquipWeaponType));
    }

    [Fact]
    public void RentedCostumeCanBeWornAndDisappearsWhenTakenOff()
    {
        const int hat = 5110021;
        EnterField();
        // Lending is tied to the server's clock, so the end is set from Server.Now and lies an
        // hour ahead, well beyond the length of the test.
        OnServer!.Character.LentUntil = Server.Now.AddHours(1);
        OpenGear();
        // The part's metadata names both the category to open and the cell within it. The category
        // has to be opened first, since the position counts the cells of that category.
        var head = Array.Find(META.equipPartsMetas, meta => meta.equipPart == EquipPart.AvatarHead);
        Click(Page.categoryCells.Find(cell => cell.equipGroup == head.equipGroup)!.button);
        Settle();
        Click(Page.equipItemCells[(int)head.cellPosition].button);
        Settle();
        Click(Page.equipButton);
        // The player was given no costume, so the entries counted here have to come from what is
        // lent.
        Until(() => Scenes.FindComponent<ItemListContentView>() is { itemList.displayItemUniqueNoCount: > 3 }, "what is lent", seconds: 5);
        Settle();
        var list = Scenes.FindComponent<ItemListContentView>()!;
        // A lent piece is listed under the negative of its item number, so the hat is selected as
        // -5110021.
        list.itemList.SelectItem(-hat, true);
        Settle();
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        Until(() => OnServer.Character.Costume.Count == 1 && Page.nameText.Value == "Paper boat", "a paper boat", seconds: 5);
        Settle();
        Choose<Button>("Take off");
        Until(() => OnServer.Character.Costume.Count == 0, "a bare head", seconds: 5);
        // A lent hat must not turn into a possession: once it is off, no item may be left behind
        // under this place.
        Assert.Empty(Server.Items.In(-1, OnServer.Character));
        Settle();
        // Taking off a lent piece could wrongly be treated as returning an item to the bag, so
        // neither a complaint about space nor a logged error may appear.
        Assert.DoesNotContain(Scenes.FindComponents<Text>(), text => text.Value.Contains("did not fit"));
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    [Fact]
    public void ExpiredRentedCostumeDisappearsFromOpenEquipmentScreen()
    {
        const int coat = 5120011;
        EnterField();
        Give(coat, 1);
        var hired = OnServer!.Bag.Free(coat)[0];
        // Puts the coat on without the screen, so that the page is opened only when the coat is
        // already worn.
        CommonApi.EquipPutOnStart(_ => { }, hired.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0, isQuiet: false);
        Until(() => Own.avatarDisplay.tops_id_org == coat, "the coat", seconds: 10);
        OpenGear();
        Click(Page.categoryCells.Find(cell => cell.equipGroup == EquipGroup.AvatarArmor)!.button);
        Settle();
        Click(Page.equipItemCells.Single(cell => cell.equipPart == EquipPart.AvatarTop).button);
        Settle();
        // Confirms that the page shows the coat with a working button to take it off. Without this
        // check the last wait could succeed on a page that never showed it.
        Assert.Equal((true, Kind(coat).fullName), (Page.unEquipButton.Object.Active, Page.nameText.Value));
        // Setting the end to the present moment makes the rent run out at once; saving hands the
        // change to the server's store. No click follows, so the open page has to update by
        // itself.
        hired.HiredUntil = Server.Now;
        Server.Items.Save(hired);
        Until(() => !Page.unEquipButton.Object.Active && Page.nameText.Value != Kind(coat).fullName, "an empty place", seconds: 10);
    }

    [Fact]
    public void EquipmentScreenShowsRemainingTimeOfRentedItem()
    {
        const int ram = 6038541;
        EnterField();
        OnServer!.Character.Level = 3;
        Give(ram, 1);
        CommonApi.EquipPutOnStart(_ => { }, OnServer.Bag.Free(ram)[0].Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0, isQuiet: false);
        OpenGear();
        // The expected text fits a rent of one hour: 60 minutes less these 120 seconds, less the
        // few seconds that the steps take, is just under 58:00 and is shown as 0:57 with some
        // seconds.
        Pass(120);
        Click(Page.equipItemCells.Single(cell => cell.equipPart == EquipPart.Mount).button);
        Until(() => Page.descriptionText.Value.Contains("0:57:"), "the minutes that are left", seconds: 5);
    }

    /// <summary>
    /// The robe is put on through the bottom cell and the owl through the head cell. The owl also
    /// fills the top, so the robe has to leave altogether and the bottom must end up empty.
    /// </summary>
    [Fact]
    public void ReplacingOnePieceCostumeEmptiesAllItsSlots()
    {
        const int robe = 5150041, owl = 5150021;
        EnterField();
        Settle();
        Give(robe, 1);
        Give(owl, 1);
        OpenGear();
        Click(Page.categoryCells.Find(cell => cell.equipGroup == EquipGroup.AvatarArmor)!.button);
        Settle();
        PutOn(EquipPart.AvatarBottom, robe);
        PutOn(EquipPart.AvatarHead, owl);
        EquipPart[] used = [.. Page.equipItemCells.Where(cell => cell.slotState == EquipSlotState.ReleaseUsing).Select(cell => cell.equipPart)];
        // Order sorts by the enum's values, so the comparison does not depend on the order of the
        // cells on the page.
        Assert.Equal([EquipPart.AvatarHead, EquipPart.AvatarTop], used.Order());
        // Two cells are in use but the server holds a single costume entry: a piece that covers
        // several places is stored once.
        Assert.Equal([owl], OnServer!.Character.Costume.Values.Select(uid => Server.Items.Find(OnServer.Character, uid)!.No));
    }

    [Fact]
    public void RecommendedAccessoriesFillAllUnlockedSlots()
    {
        const int everyPlaceOpens = 97;
        int[] things = [3040011, 3040211, 3040221, 3040304];
        EnterField();
        OnServer!.Character.Level = 24;
        // Only the presence of the key marks the quest as done here; the stored value is just the
        // default.
        OnServer.Character.DoneQuests[everyPlaceOpens] = default;
        OnServer.ShowStatus();
        // The level was set on the server, so the test waits until the client knows it as well
        // before it opens the page.
        Until(() => Own.playerStatus.level == 24, "the level", seconds: 5);
        foreach (var thing in things)
            Give(thing, 1);
        OpenGear();
        Click(Page.categoryCells.Find(cell => cell.equipGroup == EquipGroup.Accessory1)!.button);
        Settle();
        Click(Page.recommendButton);
        AnswerYes();
        // Worn maps a place to the unique id of an item, so each id is looked up to compare item
        // numbers. The order in which the four are placed does not matter.
        Until(() => things.All(thing => OnServer.Character.Worn.Values.Any(uid => Server.Items.Find(OnServer.Character, uid)!.No == thing)), "all four", seconds: 10);
        // The client's part is translated into the server's name for it. This shows that the fifth
        // accessory place is really used, which the wait above would not reveal.
        Assert.Contains(META.ToMeta(EquipPart.ArmorAccessory5).serverEquipPart, OnServer.Character.Worn.Keys);
    }

    /// <summary>
    /// Selects the cell of a part, picks an item from the list and confirms it. The page must be
    /// open on the category that contains the part. Success is read from the cell changing to
    /// ReleaseUsing, so the cell should be empty before the call.
    /// </summary>
    void PutOn(EquipPart part, int item)
    {
        Click(Page.equipItemCells.Single(cell => cell.equipPart == part).button);
        Settle();
        Click(Page.equipButton);
        var list = Window<ItemListContentView>();
        Click(list.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == item));
        Settle();
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        Until(() => Page.equipItemCells.Any(cell => cell.equipPart == part && cell.slotState == EquipSlotState.ReleaseUsing), $"{item} on its place", seconds: 5);
        Settle();
    }

    [Fact]
    public void RecommendationEquipsBestWeaponAllowedByLevel()
    {
        EnterField();
        // The guest joins before the change, because what is checked later is the message that
        // other players receive about the new look.
        var guest = Invite("Suli");
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        // The cleaver and the bow are there to be passed over: at level 5 the recommendation has
        // to settle on Tidecutter out of the three.
        foreach (var weapon in (int[])[EmberCleaver, Tidecutter, Bow])
            Give(weapon, 1);
        OpenGear();
        Click(Page.recommendButton);
        AnswerYes();
        Until(() => guest.Heard<EquipReloadResponse>().Exists(look => look.Weapon1ItemNo == Tidecutter), "what the guest sees", seconds: 5);
        Until(() => Own.avatarDisplay.rightweapon_id_org == Tidecutter, "the new blade", seconds: 5);
        Settle();
        Assert.Equal("Tidecutter", Page.nameText.Value);
        // The second request finds nothing better than what is worn, so it must answer with a
        // message instead of changing gear.
        Click(Page.recommendButton);
        AnswerYes();
        Until(() => Messages.Count == 1, "a word", seconds: 5);
        Assert.Equal("You already wear what would be chosen for you. Anything else here is up to you.", Messages[0]);
    }

    [Theory]
    [InlineData(Bow)]
    [InlineData(Staff)]
    public void RecommendationKeepsBetterBowOrStaffOfBeginner(int weapon)
    {
        EnterField();
        GrowTo(3);
        Give(weapon, 1);
        OpenGear();
        // The first round puts the weapon on, the second must leave it there. In the second round
        // the wait below holds at once, so the real proof is the message after the loop.
        for (var time = 0; time < 2; time++)
        {
            Settle();
            Click(Page.recommendButton);
            AnswerYes();
            Until(() => Own.avatarDisplay.rightweapon_id_org == weapon, "the better weapon", seconds: 5);
        }
        // Exactly one message is expected, so the first round, which did change the weapon, must
        // have stayed silent.
        Until(() => Messages.Count == 1, "that it is worn already", seconds: 5);
    }

    [Fact]
    public void EquippedWeaponCanBeUpgradedOnEquipmentScreen()
    {
        EnterField();
        Give(Thread, 5);
        OnServer!.Character.Money = 500;
        OpenGear();
        Click(Page.equipUpgradeButton);
        Dialog<MenuWindowBase>();
        Choose<Button>("Upgrade");
        var feeding = Window<ItemUpgradeContentView>();
        Click(feeding.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Thread));
        Settle();
        Choose<Button>("Add");
        // The button becomes usable only after material has been added, so this shows that the
        // thread was accepted.
        Until(() => feeding.UpgradeButton.Interactable, "food", seconds: 5);
        Click(feeding.UpgradeButton);
        AnswerYes();
        // The upgrade window has to close by itself, and the page behind it has to show the new
        // progress without being reopened.
        Until(() => !feeding.Exists() && Page.descriptionText.Value.Contains("Progress:40%"), "a better blade", seconds: 10);
    }

    [Fact]
    public void PetsCanBeActivatedAndPutIntoCaseOnEquipmentScreen()
    {
        EnterField();
        var pets = Server.Get<LocalServer.Pets>();
        var own = OnServer!.Character;
        // Give reports success; both pets must be accepted, since one is to follow the character
        // and the other to go into the case.
        Assert.True(pets.Give(own, Dozekit) && pets.Give(own, Humbee));
        OpenGear();
        // Zero is the lower end of the scroll area. The pet category has to be brought into view
        // before the mouse can reach its button.
        Page.categoryScrollRect.VerticalNormalizedPosition = 0;
        Settle();
        Click(Page.categoryCells.Single(cell => cell.equipGroup == EquipGroup.Pet).button);
        Until(() => Page.equipItemCells.Any(cell => cell is { equipPart: EquipPart.AccompanyPet, slotState: EquipSlotState.ReleaseUnUsing }),
            "an empty place", seconds: 5);
        Settle();
        Choose<Button>("Take along");
        var list = Window<ItemListContentView>();
        Click(list.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == Dozekit));
        Settle();
        Click(list.chosen.ButtonArea.GetBelow<Button>()!);
        // Checks that the follower exists in the field and that the page names the same pet.
        Until(() => Own.PetCtrl is { petElement.pet_no: Dozekit } && Page.nameText.Value == Own.PetCtrl.petElement.pet_name, "a follower", seconds: 5);
        Settle();

        // Players who have biscuits can feed their pet on this page.
        OnServer.Bag.Add(Server.Tables.itemData.Find(Biscuit)!, 3);
        Choose<Button>("Feed");
        Until(() => Scenes.FindComponent<MenuWindowBase>().Exists(), "what can be done for it", seconds: 5);
        Settle();
        // The page's own button is also called Feed, so the search is limited to the menu that it
        // opened.
        Click(Scenes.FindComponent<MenuWindowBase>()!.Object.GetAllBelow<Button>().Find(button => button.Object.GetBelow<Text>()?.Value == "Feed")!);
        Window<ItemUpgradeContentView>();
        Leave();
        Until(() => Page.Object.ActiveInHierarchy, "the pet again", seconds: 5);
        Settle();

        // A pet that does not accompany the character can be put into the pet case.
        Click(Page.recommendButton);
        AnswerYes();
        // Only Humbee may go into the case, because Dozekit is already out with the player. Places
        // are counted from 0 on the server, so CasePlace 0 is the cell PetCase1 on the page.
        Until(() => pets.Store.InCaseOf(own) is [{ No: Humbee, CasePlace: 0 }], "a dream", seconds: 5);
        Until(() => Page.equipItemCells.Any(cell => cell is { equipPart: EquipPart.PetCase1, slotState: EquipSlotState.ReleaseUsing }), "its picture", seconds: 5);
        Settle();
        Click(Page.allStripButton);
        AnswerYes();
        // Emptying the case must leave the follower alone, which is why it is taken off separately
        // afterwards.
        Until(() => pets.Store.InCaseOf(own).Count == 0 && pets.Store.With(own.No) is { No: Dozekit }, "the end of the dream", seconds: 5);
        Settle();
        Click(Page.unEquipButton);
        Until(() => pets.Store.With(own.No) is null && Own.PetCtrl is null, "a player alone", seconds: 5);
        Assert.Empty(Messages);
    }

    [Fact]
    public void SoulOrbGivesBonusInCaseAndRemovalCostsItem()
    {
        const int bell = 1042101, eyelet = 4041011;
        EnterField();
        // The orb case is switched on before the page is opened, so that its category is there to
        // be clicked.
        Set("EnableSoulOrbCase", "true");
        Give(bell, 1);
        Give(eyelet, 1);
        var orb = Server.Items.In((int)InventoryType.BAG, OnServer!.Character).Single(item => item.No == bell);
        // The orb's level is changed on the server's item and then saved, so that the orb has
        // something to give once it is in the case.
        orb.OrbLevel = 2;
        Server.Items.Save(orb);
        var before = Values();
        OpenGear();
        Click(Page.categoryCells.Single(cell => cell.equipGroup == EquipGroup.SoulOrb).button);
        var view = Window<EquipOrbCaseView>();
        Until(() => view.RightFrameCountText.Value == "0/3" && view.LeftList.displayItemUniqueNoCount == 1, "a bead and three places", seconds: 5);
        Move(view.LeftList);
        Until(() => view.RightFrameCountText.Value == "1/3" && Values() != before, "what it gives", seconds: 5);
        var now = Values();
        // The expected total is built from the measured change in the server's bonuses and passed
        // through the client's own formatter, so no number or wording has to be repeated here.
        var gain = new CrystalCaseGetAddStatusResponse
        {
            soulgem_add_str = now.Item1 - before.Item1, soulgem_add_int = now.Item2 - before.Item2, soulgem_add_vit = now.Item3 - before.Item3,
            soulgem_add_men = now.Item4 - before.Item4, soulgem_add_dex = now.Item5 - before.Item5,
        };
        Settle();
        Click(view.totalEffectButton);
        Until(() => Window<TotalValueDialog>().TotalValueText!.Value == CrystalCaseUtil.GetSoulGemTotalAddStatusString(gain), "the total", seconds: 5);
        Click(Window<TotalValueDialog>().OkButton);
        Move(view.RightList);
        // Taking the orb out must restore the exact earlier bonuses. The single eyelet is gone by
        // then, which is the price of the removal.
        Until(() => view.RightFrameCountText.Value == "0/3" && Values() == before && Count(eyelet) == 0, "the bead in the bag", seconds: 5);
        Assert.Empty(Messages);

        (int, int, int, int, int) Values() =>
            (OnServer.Bonuses.addStr, OnServer.Bonuses.addInt, OnServer.Bonuses.addVit, OnServer.Bonuses.addMen, OnServer.Bonuses.addDex);

        // Serves both directions: the button beside the chosen orb puts it in when the left list
        // is used and takes it out when the right one is. Both moves ask for confirmation.
        void Move(ItemList from)
        {
            Settle();
            Click(from.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == bell));
            Settle();
            Click(view.chosen.ButtonArea.GetBelow<Button>()!);
            AnswerYes();
        }
    }

    [Fact]
    public void QuickChangeSkillCyclesThroughEquipmentSets()
    {
        const int quickChange = 131;
        EnterField();
        var guest = Invite("Suli");
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        int[] weapons = [Blade, Tidecutter, Bow];
        for (var set = 0; set < weapons.Length; set++)
        {
            // The first set needs no preparation, because the character already wears the blade.
            if (set > 0)
            {
                Give(weapons[set], 1);
                OpenBag();
                Command(weapons[set], "Put on");
                Until(() => Own.avatarDisplay.rightweapon_id_org == weapons[set], "another weapon", seconds: 5);
                Leave();
            }
            PressInSet(set, "equipSaveButton");
        }

        // The skill that switches to the next set continues from the set that the player equipped by hand.
        PressInSet(1, "equipLoadButton");
        var change = new SkillInstance(GlobalResources.instance.skillItemData.Find(quickChange)!);
        // Set 1 (Tidecutter) was just loaded by hand, so the skill goes on to set 2 (Bow), wraps
        // round to set 0 (Blade) and comes back to set 1 (Tidecutter).
        foreach (var weapon in (int[])[Bow, Blade, Tidecutter])
        {
            Own.StartChangeEquipSet(change);
            Until(() => Own.avatarDisplay.rightweapon_id_org == weapon, "the next set", seconds: 5);
            Until(() => guest.Heard<EquipReloadResponse>().Exists(look => look.Weapon1ItemNo == weapon), "what the guest sees", seconds: 5);
            OpenBag();
            // The hand is emptied after each change, so the next step cannot be worked out from
            // the worn weapon and has to come from a remembered set.
            Command(weapon, "Take off");
            Until(() => !OnServer.Character.Worn.ContainsKey(EquipListResponsePacket.EquipParts.Right), "an empty hand", seconds: 5);
            Leave();
        }

        // Opens and closes the page each time, and returns only when the player can act in the
        // field again, as the bag and the skill require.
        void PressInSet(int set, string button)
        {
            OpenGear();
            OpenSets();
            Click(Page.equipSetViewController.cellList[set].Object.FindDeep(button)!.Get<Button>()!);
            Settle();
            Leave();
            Until(() => IsFree, "the street", seconds: 5);
        }
    }

    [Fact]
    public void NewLootIsRecommendedAndSavedEquipmentSetCanBeRestored()
    {
        EnterField();
        OnServer!.Character.Level = 5;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        OpenGear();
        var rank = Page.playerRankText.Value;
        OpenSets();
        // The set is saved while the starting blade is worn, before the better weapon arrives;
        // otherwise there would be nothing different to restore.
        Press("equipSaveButton");
        Give(Tidecutter, 1);
        // Give only puts the weapon into the bag. This packet announces it to the client as
        // something dropped by a monster.
        OnServer.Session.Send(new MobdropResponsePacket { item_no = Tidecutter, gainInventoryType = InventoryType.BAG });
        Settle();
        OpenArmour();
        Click(Page.recommendButton);
        AnswerYes();
        Until(() => Page.nameText.Value == "Tidecutter" && Page.playerRankText.Value != rank, "the find", seconds: 5);
        Settle();
        OpenSets();
        Press("equipLoadButton");
        OpenArmour();
        // The name and the rank must both return to what they were, so the page has to recalculate
        // after a set is loaded.
        Until(() => Page.nameText.Value == "Leaf blade" && Page.playerRankText.Value == rank, "the set", seconds: 5);

        void OpenArmour()
        {
            Click(Page.categoryCells.Single(cell => cell.equipGroup == EquipGroup.Armor).button);
            Settle();
        }

        // Presses a button of the first set and stays on the page. Inside this test it hides the
        // inherited Press for keys.
        void Press(string button)
        {
            Click(Page.equipSetViewController.cellList[0].Object.FindDeep(button)!.Get<Button>()!);
            Settle();
        }
    }

    [Fact]
    public void EquipmentSetKeepsNewNameWhenSavedImmediately()
    {
        EnterField();
        OpenGear();
        OpenSets();
        var set = Page.equipSetViewController.cellList[0];
        Click(set.nameInputField);
        Settle();
        Input.Type("!");
        Step();
        // Holds back the server's answer to the new name until the save button has been clicked.
        Action? answer = null;
        // Only the first save request is held back, the one that carries the new name. Later ones
        // return false and are answered as usual, including the one from the save button.
        Server.Requests.Swallows = (session, request) =>
        {
            if (request is not EquipSetSaveRequest || answer is not null)
                return false;
            answer = () => Server.Requests.Answer(session, request);
            return true;
        };
        // Moves and presses the mouse step by step instead of using Click, so that the answer
        // arrives exactly after the button has been released.
        Input.MoveMouse(PlaceOf(set.Object.FindDeep("equipSaveButton")!.Get<Button>()!));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Pass(0.1);
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
        // Fails if no request has been held back, so it also proves that leaving the name field
        // sends the name.
        answer!();
        // Sets are numbered from 1 on the server, so cellList[0] is set 1. Checking the gear as
        // well as the name shows that neither request undid the other.
        Until(() => OnServer!.Character.Sets.GetValueOrDefault(1) is { Name: "Set 1!" } kept && kept.Equipment.Any(uid => uid > 0), "a set with a name", seconds: 5);
    }

    [Fact]
    public void EnteredEquipmentSetNameSurvivesLostConnection()
    {
        EnterField();
        OpenGear();
        OpenSets();
        Click(Page.equipSetViewController.cellList[0].nameInputField);
        Settle();
        Input.Type("!");
        Settle();
        // The line is lost while the name field is still being edited, with no click elsewhere
        // first. The typed name must reach the server all the same.
        LoseLine();
        Until(() => OnServer!.Character.Sets.GetValueOrDefault(1) is { Name: "Set 1!" }, "the name", seconds: 10);
    }

    // Players who press up and confirm there would otherwise take off what they wear.
    [Fact]
    public void KeysLeadFromRecommendationToGearAboveIt()
    {
        EnterField();
        OpenGear();
        Input.AttachPad(0);
        Tap(PadAxis.CrossY, -1);
        // Selects the button directly, so the starting point is known wherever the first tap led.
        Page.Object.FindDeep("recommendButton")!.Get<Button>()!.Select();
        Tap(PadAxis.CrossY, 1);
        Assert.Contains(Page.equipItemCells, cell => cell.button.Object == EventSystem.Current!.Selected);
    }

    /// <summary>
    /// Needs an open page. Callers index cellList straight away, so this returns only when the list
    /// has been filled.
    /// </summary>
    void OpenSets()
    {
        Click(Page.categoryCells.Single(cell => cell.equipGroup == EquipGroup.EquipSet).button);
        Until(() => Page.equipSetViewController.cellList.Count > 0, "the sets", seconds: 5);
        Settle();
    }

    [Theory]
    [InlineData(TutorialActionElement.ActionType.RecommendEquip)]
    [InlineData(TutorialActionElement.ActionType.RecommendAutoEquip)]
    [InlineData(TutorialActionElement.ActionType.EquipEvolution, "0", "true")]
    public void TutorialsGuidePlayerToEquipAndEvolveWeapon(TutorialActionElement.ActionType kind, params string[] parameters)
    {
        EnterField();
        OnServer!.Character.Level = 5;
        OnServer.Character.Money = 500;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        Give(Tidecutter, 1);
        Learn(kind, parameters);
        Until(() => IsFree, "the street", seconds: 5);
        // The evolution lesson is given no materials here, so it can only end with a message that
        // names the next weapon. The test below supplies them and checks the evolution itself.
        if (kind is TutorialActionElement.ActionType.RecommendEquip or TutorialActionElement.ActionType.RecommendAutoEquip)
            Assert.Equal(Tidecutter, Own.avatarDisplay.rightweapon_id_org);
        else
            Assert.Contains(Messages, message => message.Contains("Tidecutter"));
    }

    [Fact]
    public void EvolutionTutorialEvolvesWeapon()
    {
        EnterField();
        var own = OnServer!.Character;
        var blade = Server.Items.Find(own, own.Worn[EquipListResponsePacket.EquipParts.Right])!;
        blade.Level = 5;
        Server.Items.Save(blade);
        own.Level = 5;
        own.Money = 500;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        // No Tidecutter is given, only these two kinds of material, so the new blade can only come
        // from evolving the old one.
        Give(4010061, 6);
        Give(4010031, 3);
        Learn(TutorialActionElement.ActionType.EquipEvolution, ["0", "true"]);
        Until(() => Own.avatarDisplay.rightweapon_id_org == Tidecutter, "another blade", seconds: 5);
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void UpgradeTutorialStartsInSmithMenuAndReturnsPlayerToGame()
    {
        EnterField();
        OnServer!.Character.Level = 5;
        OnServer.Character.Money = 500;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);
        Give(Thread, 2);
        // Keeps the unique id, so the check after the lesson looks at this very blade.
        var blade = OnServer.Character.Worn[EquipListResponsePacket.EquipParts.Right];
        Tap(Approach("Tolla"));
        Until(() => Talk is not null, "a talk");
        Learn(TutorialActionElement.ActionType.EquipUpgrade, ["0", "false"]);
        // Added experience can either remain as experience or be used up by a new level, so either
        // sign counts as an upgrade.
        Assert.True(Server.Items.Find(OnServer.Character, blade) is { Exp: > 0 } or { Level: > 1 });
        Until(() => IsFree, "the street", seconds: 5);
        Assert.Null(GameSystem.inst.tutorialFlowManager.currentTutorialTask);
    }

    /// <summary>
    /// Opens the page directly instead of through the menu. The page can exist before its parts are
    /// shown, so the equip button has to be active too before callers click.
    /// </summary>
    void OpenGear()
    {
        Settle();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.EQUIP);
        Until(() => Page.Exists() && Page.equipButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Settle();
    }
}
