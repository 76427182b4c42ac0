/*
 * Lets a player visit the town's smiths, or open their windows directly, to evolve, combine and
 * melt weapons and coats. A test sets level, money, quests and items on the server, then works the
 * client through Command, Click and AnswerYes until the expected message arrives. Final counts on
 * the server show what was spent. Changes to the character are followed by ShowStatus or by a new
 * login, and they come before the window that depends on them.
 */
using GELM;
using static EquipListResponsePacket;

/// <summary>The smiths of the town improve a player's gear.</summary>
public sealed class SmithJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, EmberCleaver = 2010013, MothLantern = 2010043;
    const int Thimble = 4010061, LampDust = 4010031, Spool = 4030013, Crystal = 4030031, Knot = 4030041;

    Character Me => OnServer!.Character;
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void ClosingUpgradeWindowReturnsToSmithMenu()
    {
        EnterField();
        Visit("Tolla");
        Choose<Button>("Upgrade");
        Window<ItemListContentView>();
        Leave();
        Until(() => Scenes.FindComponent<MenuWindowBase>() is { Object.ActiveInHierarchy: true }, "the menu", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void WeaponEvolvesSeveralStepsUntilMaterialsAreMissing()
    {
        EnterField();
        Me.Level = 20;
        Me.Money = 9000;
        OnServer!.ShowStatus();
        var uid = Worn.Uid;
        // The thimbles cover exactly two evolutions and go from 6 to 0, while the knots go from 9
        // to 5.
        foreach (var (item, count) in new[] { (Spool, 20), (Thimble, 6), (LampDust, 3), (4010071, 8), (4010081, 3), (Knot, 9) })
            Give(item, count);
        Visit("Tolla");
        Choose<Button>("Evolve in steps");
        Window<ItemListContentView>();
        Command(Blade, "Evolve");
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Assert.Contains("Can become: Ember cleaver", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Messages.Contains("It has come as far as you wanted!"), "two steps", seconds: 30);
        // The item keeps its unique number and its place in the hand; its kind has changed, and
        // its level stands at 1 afterwards.
        Assert.Equal((uid, EmberCleaver, 1, 0, 5), (Worn.Uid, Worn.No, Worn.Level, Count(Thimble), Count(Knot)));

        // The third evolution (change into a better item) needs crystals, but the player has none left.
        Settle();
        Command(EmberCleaver, "Evolve");
        Until(() => Messages.Exists(message => message.StartsWith("Something is missing for the first step:", StringComparison.Ordinal)), "what is missing", seconds: 5);
    }

    [Fact]
    public void ProtectionItemsGuaranteeEvolutionStartedFromBag()
    {
        EnterField();
        Me.Level = 20;
        Me.Money = 9000;
        OnServer!.ShowStatus();
        var blade = Worn;
        blade.No = Tidecutter;
        (blade.Level, blade.Arousals, blade.RefineLevel) = (8, 3, 3);
        Server.Items.Save(blade);
        Give(4010071, 8);
        Give(4010081, 3);
        Give(Knot, 5);
        OpenBag();
        Command(Tidecutter, "Evolve");
        var page = Window<EquipEvolutionContentView>();
        Click(page.productDetailButton);
        Until(() => Scenes.FindComponent<ItemPreviewListController>() is not null, "what comes of it", seconds: 5);
        // The preview's values are kept here, before it closes, and compared with those of the
        // finished item at the end.
        var promised = ValuesOf(EmberCleaver);
        Leave();
        Click(page.secureEvolutionButton);
        // Two questions follow each other, and both need a yes before the knots are spent; 5 go
        // down to 1.
        AnswerYes();
        AnswerYes();
        Until(() => Messages.Contains("This is what has become of Tidecutter:"), "the evolution", seconds: 20);
        Assert.Equal((EmberCleaver, 1), (Worn.No, Count(Knot)));
        Assert.Equal(promised, ValuesOf(EmberCleaver));

        List<string> ValuesOf(int item)
        {
            // Settle comes first so that the cells can be filled. The search covers the lists of
            // all windows found and throws if none shows the item.
            Settle();
            return Scenes.FindComponents<ItemListContentView>().SelectMany(page => page.itemList.dispAreaCellDic.Values).First(cell => cell.Item.itemNo == item)
                .Data!.values;
        }
    }

    [Fact]
    public void EvolutionOffersItemsForOwnJobFirst()
    {
        const int kilnplate = 3020071, archer = 23;
        EnterField();
        Me.Level = 20;
        Me.Job = archer;
        OnServer!.ShowStatus();
        Give(kilnplate, 1);
        var coat = Server.Items.In((int)InventoryType.BAG, Me).Last(item => item.No == kilnplate);
        coat.Level = 10;
        Server.Items.Save(coat);
        // Job and level were changed on the server alone, so the player comes in anew to bring the
        // client up to date.
        LogOut();
        EnterField();
        OpenBag();
        Command(kilnplate, "Evolve");
        // Inactive cells are left out, so the four counted are those on screen. Their order
        // matters: the form for the new job has to stand at index 1.
        var forms = Window<EquipEvolutionContentView>().Object.GetAllBelow<ItemCell>(withInactive: false).Select(cell => cell.Data!.name).ToArray();
        Assert.Equal(4, forms.Length);
        Assert.StartsWith("Gale jerkin", forms[1]);
    }

    [Fact]
    public void TwoWeaponsCanBeCombinedAfterRequiredQuest()
    {
        const int firstLight = 2010014, cloudsplitter = 2010152, daybreak = 2010153, whoHasTheMoon = 32, emberHeart = 4010041, riftStone = 4030021;
        EnterField();
        Me.Level = 20;
        Me.Money = 9000;
        // The quest is marked as done by its key, with a default value. It is saved with the
        // character before LogOut, so that it is still there on return.
        Me.DoneQuests[whoHasTheMoon] = default;
        var blade = Worn;
        blade.No = firstLight;
        blade.Level = 10;
        Server.Items.Save(blade);
        foreach (var (item, count) in new[] { (cloudsplitter, 1), (emberHeart, 4), (riftStone, 6) })
            Give(item, count);
        var second = Server.Items.In((int)InventoryType.BAG, Me).Single(item => item.No == cloudsplitter);
        second.Level = 5;
        Server.Items.Save(second);
        Server.Characters.Save(Me);
        LogOut();
        EnterField();
        OpenBag();
        Command(firstLight, "Evolve");
        var page = Window<EquipEvolutionContentView>();
        Click(page.secureEvolutionButton);
        Until(() => Messages.Exists(message => message.Contains("Steady knot x ") && message.EndsWith("You have 0. Brannock sells them.")), "what makes it certain", seconds: 5);

        Give(Knot, 6);
        Leave();
        Command(firstLight, "Evolve");
        Click(Window<EquipEvolutionContentView>().secureEvolutionButton);
        AnswerYes();
        Command(cloudsplitter, "Use this");
        Assert.Contains("It cannot fail.", Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
        Until(() => Messages.Contains("This is what has become of First light:"), "the evolution", seconds: 20);
        // The result keeps the first weapon's unique number, so it is looked up by blade.Uid,
        // while the second weapon and the six knots are gone.
        Assert.Equal((daybreak, 0, 0), (Server.Items.Find(Me, blade.Uid)!.No, Count(cloudsplitter), Count(Knot)));
    }

    [Fact]
    public void MeltingEquipmentCreatesNewItemOrLosesMaterials()
    {
        EnterField();
        Me.Level = 20;
        Me.Money = 9000;
        OnServer!.ShowStatus();
        Give(Tidecutter, 2);
        foreach (var old in Server.Items.In((int)InventoryType.BAG, Me).Where(item => item.No == Tidecutter))
        {
            old.Level = 10;
            Server.Items.Save(old);
        }
        // A melting takes one Tidecutter and six crystals even when it fails, so 12 crystals last
        // for both: 6 remain after the first, 0 after the second.
        Give(Crystal, 12);
        Give(LampDust, 24);
        Approach("Vesper");
        AdvancedEvolutionTargetSelectController.Create(null);
        Melt(chance: 0, "Nothing but smoke came out of the fire. What went in is gone.");
        Assert.Equal((1, 0, 6), (Count(Tidecutter), Count(MothLantern), Count(Crystal)));
        Melt(chance: 100, "You made Moth lantern.");
        Assert.Equal((0, 1, 0), (Count(Tidecutter), Count(MothLantern), Count(Crystal)));
    }

    /// <summary>
    /// Forces the outcome by writing the chance into the server's recipe table, where 0 makes the
    /// melting fail and 100 makes it succeed, then melts one Tidecutter. Expects the list to be
    /// open and leaves it open for the next call.
    /// </summary>
    void Melt(float chance, string message)
    {
        Server.Tables.clientRecipesData.Find(231)!.createProductInfos[0].probability = chance;
        Window<ItemListContentView>();
        Command(Tidecutter, "Melt into something new");
        Click(Window<AdvancedEvolutionContentView>().evolutionButton);
        AnswerYes();
        Until(() => Messages.Contains(message), message, seconds: 20);
        Until(() => Scenes.FindComponent<AdvancedEvolutionContentView>() is null, "the list again", seconds: 5);
    }
}
