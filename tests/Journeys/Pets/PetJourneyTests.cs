using GELM;

/// <summary>A pet can be chosen, fed and fully grown, and is visible to its owner and to others.</summary>
public sealed class PetJourneyTests : FieldJourney
{
    const int Dozekit = 41, Driftcat = 42, Humbee = 21;

    readonly List<Guest> _guests = [];

    public PetJourneyTests() => EnterField();

    static PetController? OwnPet => Own.PetCtrl;
    static List<PetController> Followers => Scenes.FindComponents<PetController>().FindAll(pet => pet.Exists() && pet.ownerPlayerCtrler is { IsNPC: false });

    LocalServer.Pets Pets => Server.Get<LocalServer.Pets>();
    List<Pet> Owned => Pets.Store.Of(OnServer!.Character.Account);

    void Press<T>(string button) where T : FrameWindowController => Click(Window<T>().frameWindow.Object.FindDeep(button)!.Get<Button>()!);

    [Fact]
    public void NewPlayerChoosesPetWhichFollowsAcrossMapsAndLogins()
    {
        Set("EnableIntegratePet", "false");
        var hp = OnServer!.Status.inMaxHP;
        Tap(Approach("Linnet"));
        ReadOn(() => Scenes.FindComponent<PetFirstSelectController>() is not null);
        Settle();
        Click(Scenes.FindComponents<PetFirstSelectBar>().Single(bar => bar.data?.pet_no == Dozekit));
        AnswerYes();
        Window<PetMenuWindowController>();
        Assert.Equal([Dozekit], Owned.Select(pet => pet.No));

        // The new pet accompanies the character immediately, and stays behind when the player sends it away.
        Until(() => OwnPet is { petElement.pet_no: Dozekit }, "a follower", seconds: 5);
        Assert.True(OnServer.Status.inMaxHP > hp);
        Press<PetMenuWindowController>("genericButton2");
        Press<PetSelectWindowController>("genericButton1");
        Until(() => !OwnPet.Exists(), "a pet that rests", seconds: 5);
        Settle();
        Press<PetSelectWindowController>("genericButton1");
        Until(() => OwnPet is { petElement.pet_no: Dozekit }, "a follower again", seconds: 5);
        Settle();
        Leave();
        Leave();
        Until(() => IsFree, "the field");

        // When the pet window is opened again, the player's current pet is selected.
        Tap(Approach("Linnet"));
        ReadOn(() => Scenes.FindComponent<FrameWindowController>() is not null);
        Assert.NotNull(Scenes.FindComponent<PetMenuWindowController>());
        Leave();
        Until(() => IsFree, "the field");

        GoThroughPortal(10101);
        Until(() => OwnPet.Exists() && Vector3.Distance(OwnPet.Transform.Position, Own.Transform.Position) < 3, "the pet on the other side", seconds: 5);
        Assert.Single(Followers);

        Own.StartMount(1, immediate: true);
        Until(() => Own.mountParam?.playerObject is not null, "a ride", seconds: 5);
        Settle();
        Assert.InRange(OwnPet!.Transform.Position.Y - Own.mountParam!.playerObject!.Transform.Position.Y, 0.5f, 0.9f);
        Own.EndMount(immediate: true);

        LogOut();
        Until(() => IsOut && Followers.Count == 0, "the end of the day");
        EnterField();
        Until(() => OwnPet is { petElement.pet_no: Dozekit }, "the pet of the day before", seconds: 5);
        Assert.Single(Followers);
    }

    [Fact]
    public void PetsOfOtherPlayersAppearChangeAndDisappear()
    {
        ShowPetsOfStrangers();
        var guest = new Guest(Server, "Suli", (condition, what) => Until(condition, what));
        _guests.Add(guest);
        Until(() => SceneManager.opcManager.opcList is [{ avatarObject: not null }], "another player");
        var other = SceneManager.opcManager.opcList[0];
        var character = Server.Characters.Find("Suli")!;
        foreach (var kind in (int[])[Dozekit, Humbee])
        {
            Assert.True(Pets.Give(character, kind));
            guest.Send(new PetChangeStateRequest(Pets.Store.Of(character.Account)[^1].Uid, null, 1));
            Until(() => other.PetCtrl is { petElement.pet_no: var no } && no == kind, "its pet", seconds: 5);
            Settle();
            Assert.Single(Followers);
        }

        SceneManager.inst.graphicConfig.drawScope_Pet = Config.GraphicConfig.DrawScopeType.Nobody;
        SceneManager.opcManager.UpdatePetInfo();
        Settle();
        Assert.Empty(Followers);
        ShowPetsOfStrangers();
        SceneManager.opcManager.UpdatePetInfo();
        Until(() => Followers.Count == 1, "the pet again", seconds: 5);

        guest.Send(new PetChangeStateRequest(Pets.Store.With(character.No)!.Uid, null, 0));
        Until(() => SceneManager.opcManager.opcList is [{ PetCtrl: null }] && Followers.Count == 0, "a player alone", seconds: 10);
    }

    [Fact]
    public void PetOfOtherPlayerSharesMountAndReappearsWithOwner()
    {
        const int meadow = 10101, cloudram = 1;
        ShowPetsOfStrangers();
        CommonApi.MapChange(meadow);
        Until(() => Net.channelFieldNo == meadow && IsPlaying, "the meadow");
        var guest = Invite("Suli");
        var character = Server.Characters.Find("Suli")!;
        Assert.True(Pets.Give(character, Humbee));
        guest.Send(new PetChangeStateRequest(Pets.Store.Of(character.Account)[0].Uid, null, 1));
        Until(() => Seen(guest).PetCtrl is { petElement.pet_no: Humbee }, "its pet", seconds: 5);
        Server.World.Players.Single(player => player.Character == character).Mount(cloudram);
        Until(() => Seen(guest).mountParam?.playerObject is not null, "a rider", seconds: 5);
        Settle();
        Assert.InRange(Seen(guest).PetCtrl!.Transform.Position.Y - Seen(guest).mountParam!.playerObject!.Transform.Position.Y, 0.5f, 0.9f);

        guest.Leave();
        Until(() => Others.Count == 0 && Followers.Count == 0, "an empty meadow", seconds: 10);
        guest.ComeBack();
        Until(() => Seen(guest).PetCtrl is { petElement.pet_no: Humbee }, "the same pet", seconds: 5);
        Assert.Single(Followers);
    }

    [Fact]
    public void PetGainsLevelsFromSelectedFood()
    {
        const int biscuit = 4020011;
        Assert.True(Pets.Give(OnServer!.Character, Dozekit));
        OnServer.Bag.Add(Server.Tables.itemData.Find(biscuit)!, 30);
        PetBoxWindowController.Create(null, null);
        Press<PetBoxWindowController>("genericButton1");
        var meal = Window<PetUpgradeWindowController>();
        Click(meal.leftList.dispAreaCellDic.Values.First());
        Settle();
        Window<GELM.ItemUpgradeContentView>().chosen.ButtonArea.GetBelow<Button>(withInactive: false)!.Select();
        Press(KeyCode.Return, 0.1);
        Until(() => meal.rightList.frameCount == 1, "food on the plate", seconds: 5);
        Assert.Equal("upgradeButton", EventSystem.Current!.Selected?.Name);
        Press<PetUpgradeWindowController>("upgradeButton");
        AnswerYes();
        Until(() => Scenes.FindComponent<PetUpgradeWindowController>() is null, "the end of the meal", seconds: 15);
        Settle();
        var kind = Server.Tables.petsData.Find(Dozekit)!;
        Assert.Equal(30 * 20, kind.TotalExpOf(Owned[0].Level) + Owned[0].Exp);
        Assert.Contains($"Lv{Owned[0].Level}", Scenes.FindComponent<PetContentCellViewController>()!.View.MainText.Value, StringComparison.Ordinal);
    }

    [Fact]
    public void ButtonsOfPetBoxConcernPetWhoseRowPadHasSelected()
    {
        Assert.True(Pets.Give(OnServer!.Character, Dozekit));
        Assert.True(Pets.Give(OnServer.Character, Humbee));
        Input.AttachPad(0);
        PetBoxWindowController.Create(null, null);
        Window<PetBoxWindowController>();
        Settle();
        for (var steps = 0; steps < 3; steps++)
            Tap(PadAxis.CrossY, -1);
        var last = Scenes.FindComponents<PetContentCellViewController>().MaxBy(cell => cell.Object.SiblingIndex)!;
        Assert.Equal(last.View.Object, EventSystem.Current!.Selected);
        Assert.True(last.IsSelected);
        Tap(PadButton.South);
        Assert.Equal("genericButton1", EventSystem.Current.Selected?.Name);
    }

    [Fact]
    public void BulkFeedingDistributesFoodAmongSeveralPets()
    {
        const int biscuit = 4020011;
        foreach (var kind in (int[])[Dozekit, Humbee, 11, 51, 71])
            Assert.True(Pets.Give(OnServer!.Character, kind));
        OnServer!.Bag.Add(Server.Tables.itemData.Find(biscuit)!, 99);
        PetMenuWindowController.Create();
        Window<PetMenuWindowController>();
        Choose<Button>("A meal for all");
        var selection = Window<EquipBulkUpgradeSelectContentView>();
        var blocks = selection.itemListsRoot.GetAllBelow<EquipArousalDetailMaterialItemList>();
        Pick(blocks[0], 5);
        Pick(blocks[1], 1);
        Assert.Equal(("5/100", 5), (blocks[0].Object.FindDeep("itemCountText")!.Get<Text>()!.Value, blocks[0].itemList.frameCount));

        Click(selection.submitButton);
        var page = Window<EquipBulkUpgradeDetailContentView>();
        Click(page.submitButton);
        AnswerYes();
        Until(() => !page.Exists(), "the end of the meal", seconds: 30);
        Settle();
        // Two pets reach their highest level, the third gets the remaining food, and the others get nothing.
        Assert.Equal("7+60 1+0 10+0 1+0 10+0", string.Join(' ', Owned.Select(pet => $"{pet.Level}+{pet.Exp}")));
        Assert.StartsWith("Bobbinet Lv10/10 (0%)\nCloudcalf Lv10/10 (0%)\nDozekit Lv7/10 (", Assert.Single(Messages), StringComparison.Ordinal);
        Assert.False(selection.submitButton.Interactable);

        void Pick(EquipArousalDetailMaterialItemList block, int count)
        {
            Settle();
            Click(block.addButton);
            for (var i = 0; i < count; i++)
            {
                var list = Window<ItemTradeListContentView>().left.itemList;
                Until(() => list.dispAreaCellDic.Count > 0, "something to pick", seconds: 5);
                Settle();
                Click(list.dispAreaCellDic.Values.First());
                Choose<Button>("Choose");
                Settle();
            }
            Leave();
            Settle();
        }
    }

    [Fact]
    public void PetsCanBeLockedConvertedAndSold()
    {
        var character = OnServer!.Character;
        foreach (var kind in (int[])[Dozekit, Humbee, 11])
            Assert.True(Pets.Give(character, kind));
        var old = Owned[1];
        old.Level = 10;
        Pets.Store.Save(old);
        var money = character.Money;

        PetBoxWindowController.Create(null, null);
        Window<PetBoxWindowController>();
        ChoosePet("Dozekit");
        Press<PetBoxWindowController>("genericButton2");
        Until(() => Owned[0].IsLocked, "a lock", seconds: 5);
        Press<PetBoxWindowController>("genericButton5");
        Until(() => Messages.Contains(StringTable.GetStringTable(StringTable.TableData.PetBoxUI37)), "a refusal", seconds: 5);
        Settle();
        ChoosePet("Humbee");
        Press<PetBoxWindowController>("genericButton3");
        AnswerYes();
        Until(() => Owned.Count == 2 && Server.Items.In((int)InventoryType.BAG, character).Exists(item => item.No == 4020051), "a keepsake", seconds: 5);
        Settle();
        Leave();

        PetSellController.Create();
        var sale = Window<PetSellController>();
        Assert.Equal([11], sale.leftList.GetAllItems().Select(item => item.itemNo));
        Click(sale.leftList.dispAreaCellDic.Values.Single());
        Settle();
        Choose<Button>(StringTable.GetStringTable(StringTable.TableData.PetSellUI10));
        Until(() => sale.rightList.frameCount == 1, "a pet to be sold", seconds: 5);
        Press<PetSellController>("buyButton");
        AnswerYes();
        Until(() => Owned is [{ No: Dozekit }], "the sale", seconds: 5);
        Assert.Equal(money + Server.Tables.petsData.Find(11)!.sell_price, character.Money);
        Settle();
        Leave();

        PetCollectionController.Create();
        Until(() => Scenes.FindComponents<PetCollectionCell>().Count > 5, "the picture book", seconds: 5);

        void ChoosePet(string name)
        {
            Click(Scenes.FindComponents<PetContentCellViewController>().Find(cell => cell.View.MainText.Value.StartsWith(name, StringComparison.Ordinal))!);
            Settle();
        }
    }

    [Fact]
    public void EvolvedPetIsVisibleToOwnerAndOthers()
    {
        var character = OnServer!.Character;
        Assert.True(Pets.Give(character, Dozekit));
        var pet = Owned[0];
        pet.Level = 10;
        pet.Taker = character.No;
        Pets.Store.Save(pet);
        Pets.Show(OnServer);
        Until(() => OwnPet is { petElement.pet_no: Dozekit }, "the pet", seconds: 5);
        foreach (var need in Server.Tables.petsData.Find(Dozekit)!.evo_items.Where(need => need.evo_item_no > 0))
            OnServer.Bag.Add(Server.Tables.itemData.Find(need.evo_item_no)!, need.need_cnt);
        character.Money = 5000;
        var guest = Invite("Suli");

        PetBoxWindowController.Create(null, null);
        Press<PetBoxWindowController>("genericButton4");
        Press<PetEvolutionWindowController>("genericButton1");
        Until(() => OwnPet is { petElement.pet_no: Driftcat } && Scenes.FindComponent<PetEvolutionWindowController>() is null, "a grown pet", seconds: 15);
        Until(() => guest.Heard<PetEquippingStateResponse>().Exists(pet => pet.pet_no == Driftcat), "what the guest sees", seconds: 5);
        Settle();
        Assert.Equal((Driftcat, 1), (Owned[0].No, Owned[0].Level));
        Assert.Contains("Driftcat", Scenes.FindComponent<PetContentCellViewController>()!.View.MainText.Value, StringComparison.Ordinal);
        Assert.Single(Followers);
    }
}
