/*
 * Tests crafting at a shop window, from the choice of materials to the request that reaches the
 * server. Open stores the recipes and the bag contents before it creates the window, because the
 * window loads both. Make clicks the create button and confirms, and Sent turns the single
 * crafting request into text. Weapons take a further step, as the player picks the one to use up
 * in a separate window. The player starts at level 5 with 999 money.
 */
using static ItemElement;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

public sealed class RecipeWindowTests : HudTest
{
    const int Wool = 1, Cap = 2, Blade = 3, Shop = 11;

    static GlobalResources Tables => GlobalResources.instance;
    static RecipeCategoryContentView Page => Scenes.FindComponent<RecipeCategoryContentView>()!;

    /// <summary>
    /// Collects what the window passes to its callback on closing, so a test sees both the value
    /// and the number of calls.
    /// </summary>
    readonly List<bool> _closed = [];

    public RecipeWindowTests()
    {
        Tables.itemData.Fill(
            new ItemElement { itemNo = Wool, jpName = "Wool", itemKind = NewItemKind.COLLECTION, maxStack = 99 },
            new ItemElement { itemNo = Cap, jpName = "Cap", itemKind = NewItemKind.COLLECTION, maxStack = 99 },
            new ItemElement { itemNo = Blade, jpName = "Blade", itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD });
        PlayerController.inst.playerStatus.level = 5;
        GlobalResources.instance.constData.Fill(["EquipSetDefaultSetNoMax", "0"]);
        // The crafting answer reports one success for each craft in the request.
        server.AnswerCommand("GetSrvTime", 1900000000).Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<ChrStatMoneyRequestPacket>(_ => new ChrStatMoneyResponsePacket { inAccountMoney = 999 })
            .Answer<CreatinListRequest>(request => new CreationListResponsePacket
            {
                list = [.. request.reqList!.Select(_ => new CreationListResponse.CreationList { result = GAMEAPIRESULT_OK, item_no = Cap, amount = 1 })],
            });
    }

    public override void Dispose()
    {
        Tables.itemData.Clear();
        Tables.clientRecipesData.Clear();
        base.Dispose();
    }

    [Fact]
    public void CraftingUsesMaterialStacksOneAfterAnother()
    {
        Open([Pile(1, Wool, 4), Pile(2, Wool, 20)], Recipe(1, Wool, 5));
        // The piles hold 24 wool together and each craft needs 5, so four crafts are possible
        // although the first pile alone is not enough for one.
        Assert.Equal(4, Page.countInput.maxCount);
        Page.countInput.nowCount = 3;
        Make();
        // The first craft takes the 4 wool of pile 1 and one of pile 2. The other two draw on pile
        // 2 alone.
        Assert.Equal("1 2|2|2", Sent());
        Close<OkDialog>();
        Tap(KeyCode.Escape);
        Settle();
        Assert.Equal([true], _closed);
    }

    // Each row holds the player's wool and level, the price of the recipe, and how many times the player can use it.
    [Theory]
    [InlineData(24, 5, 100, 9)]
    [InlineData(3, 5, 0, 3)]
    [InlineData(24, 5, 1000, 0)]
    [InlineData(0, 5, 0, 0)]
    [InlineData(24, 2, 0, 0)]
    public void MissingMaterialsLevelOrMoneyPreventCrafting(int wool, int level, long cost, int times)
    {
        PlayerController.inst.playerStatus.level = (short)level;
        var recipe = Recipe(1, Wool, 1);
        recipe.create_cost = cost;
        recipe.releas_level_min = 3;
        Open([Pile(1, Wool, wool)], recipe);
        // In the first row the wool would do for 24 crafts, but 999 money pays for only 9 at a
        // price of 100. A price of 1000 is just out of reach, and level 2 is below the required 3.
        // The maximum counts only while the button is on.
        Assert.Equal(times, Page.createButton.Interactable ? Page.countInput.maxCount : 0);
    }

    [Fact]
    public void PlayerChoosesWhichWeaponIsUsedAsMaterial()
    {
        // Blade 9 is locked and must not be offered.
        Open([Pile(7, Blade, 1), Pile(8, Blade, 1), Pile(9, Blade, 1) with { locked = true }], Recipe(1, Blade, 1));
        Click(Page.createButton);
        Settle();
        // Going back from the choice must end the attempt, with no question and no request.
        Scenes.FindComponent<MaterialSelectWindowController>()!.OnClickBackButton();
        Settle();
        Assert.Null(Scenes.FindComponent<YesNoDialog>());

        Click(Page.createButton);
        Settle();
        var choice = Scenes.FindComponent<ItemList>()!;
        Assert.Equal([7, 8], choice.GetAllItems().Select(item => item.itemUniqueNo).Order());
        choice.SelectItem(8, true);
        Settle();
        Click(choice.Object.GetAbove<ItemListContentView>()!.chosen.ButtonArea.GetBelow<Button>()!);
        Settle();
        Close<YesNoDialog>("yesButton");
        // Blade 7 comes first in the bag, so an 8 shows that the player's choice was followed.
        Assert.Equal("8", Sent());
    }

    [Fact]
    public void UpgradedMaterialRequiresConfirmation()
    {
        StringTable.SetStringTable(StringTable.TableData.ValuableItemConfirmationUI1, "Much care has gone into this.");
        // The high upgrade count brings up a question right after the choice, and "No" must return
        // to the choice with nothing sent.
        Open([Pile(7, Blade, 1) with { upgrade_count = 10 }], Recipe(1, Blade, 1));
        Click(Page.createButton);
        Settle();
        var choice = Scenes.FindComponent<ItemList>()!;
        choice.SelectItem(7, true);
        Settle();
        Click(choice.Object.GetAbove<ItemListContentView>()!.chosen.ButtonArea.GetBelow<Button>()!);
        Close<YesNoDialog>("noButton");
        Assert.NotNull(Scenes.FindComponent<MaterialSelectWindowController>());
        Assert.DoesNotContain(server.Received, request => request is CreatinListRequest);
    }

    [Fact]
    public void UnusableRecipeMaterialShowsReason()
    {
        StringTable.SetStringTable(StringTable.TableData.EquipEvolutionConfirmUI8, "You wear it.");
        StringTable.SetStringTable(StringTable.TableData.ItemCreateSkillUI6, "It is locked.");
        // The answer hands out this same object each time, so the change further down takes effect
        // when the window opens again.
        var worn = new EquipListResponsePacket();
        server.Answer<EquipListRequestPacket>(_ => worn);
        Open([Pile(7, Blade, 1) with { locked = true }], Recipe(1, Blade, 1));
        Assert.Contains("It is locked.", Lines());
        // The first window must be gone before the second opens, otherwise Page could find the old
        // one.
        Scenes.FindComponent<RecipeCategoryWindowController>()!.OnClickBackButton();
        Settle();
        // The slot holds the item's unique id, which marks blade 7 as worn in the right hand.
        worn.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] = 7;
        Open([Pile(7, Blade, 1)], Recipe(1, Blade, 1));
        Assert.Contains("You wear it.", Lines());

        // Runs only when the assertion goes through it, so it reads the page that is open at that
        // moment.
        static IEnumerable<string> Lines() => Page.Object.GetAllBelow<RecipeLine>(withInactive: false).Select(line => line.Object.GetBelow<Text>()!.Value);
    }

    void Open(Bag[] bag, params ClientRecipesElement[] recipes)
    {
        Tables.clientRecipesData.Fill(recipes);
        // The storage stays empty, so all materials come from the bag.
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = bag })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket());
        RecipeCategoryWindowController.Create(Shop, 0, _closed.Add);
        Settle();
    }

    void Make()
    {
        Click(Page.createButton);
        Settle();
        Close<YesNoDialog>("yesButton");
    }

    /// <summary>
    /// Separates crafts with a bar and the ids within a craft with a space. Single throws unless
    /// exactly one request was sent, which also rules out one from a cancelled attempt.
    /// </summary>
    string Sent() => string.Join('|', server.Received.OfType<CreatinListRequest>().Single().reqList!.Select(craft => string.Join(' ', craft.cost_item_uidS!)));

    static void Close<T>(string button = "button") where T : Component
    {
        Settle();
        Click(Part<Button>(Scenes.FindComponent<T>()!, button));
        Settle();
    }

    /// <summary>
    /// Builds a recipe with one material that always yields one cap. It has no price or lower level
    /// limit unless the test sets them.
    /// </summary>
    static ClientRecipesElement Recipe(int no, int material, int count)
    {
        var recipe = new ClientRecipesElement
        {
            recipe_no = no, recipeType = ClientRecipesElement.RecipeType.Npc, shop_no = Shop, hide = 2, category_name = "A", releas_level_max = 99,
        };
        recipe.createMaterialInfos[0] = new() { item_no = material, need_count = count };
        recipe.createProductInfos[0] = new() { item_no = Cap, min_num = 1, max_num = 1, probability = 100 };
        return recipe;
    }

    static Bag Pile(long uid, int item, int count) => new() { itemUniqueNo = uid, itemNo = item, itemCount = count };
}
