/*
 * Tests crafting at a workshop and through a skill: which recipes are offered, how materials are
 * counted, how big orders are split and what the player is told. Open answers the bag and garage
 * lists and initializes the workshop, which tests of recipes and materials need before reading its
 * data. Crafting tests start CreationTask on NetManager, let it settle, then compare the requests
 * FakeServer received with the dialogs on screen. A dialog has to be closed with the back key
 * before the task can go on. Recipe and item tables are shared between tests, so Dispose clears
 * them.
 */
using CreateItem;
using static CreationListResponse;
using static ItemElement;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

public class CreationTests : WindowTest
{
    const int Wool = 1, Cap = 2, Orb = 3, Shop = 11;

    readonly FakeServer _server;
    readonly CreateItemDataController _workshop = new();

    static GlobalResources Tables => GlobalResources.instance;

    public CreationTests()
    {
        Tables.itemData.Fill(Item(Wool, "Wool"), Item(Cap, "Cap"), Item(Orb, "Orb"));
        foreach (var (key, text) in new[]
        {
            (StringTable.TableData.CreateUI60, "{0} {1}"), (StringTable.TableData.CreateUI62, "in the garage"),
            (StringTable.TableData.CreateUI28, "full"), (StringTable.TableData.ItemCreateSkillUI3, "failed"),
            (StringTable.TableData.ACShopMainUI6, "{0}"),
        })
            StringTable.SetStringTable(key, text);
        _server = new FakeServer().AnswerCommand("GetSrvTime", 1900000000).Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket());
    }

    public override void Dispose()
    {
        Tables.itemData.Clear();
        Tables.clientRecipesData.Clear();
        base.Dispose();
    }

    /// <summary>
    /// One craft takes 2 + 3 = 5 wool from the same stock. With 13 held, 13 / 5 allows two crafts;
    /// the second entry is given 3 x 2 = 6 and the first gets the remaining 7. With 4 held no craft
    /// is possible, and the whole stock goes to the first entry.
    /// </summary>
    [Theory]
    [InlineData(12, 2, 6, 6)]
    [InlineData(13, 2, 7, 6)]
    [InlineData(4, 0, 4, 0)]
    public void MaterialListedTwiceInRecipeIsNotCountedTwice(int held, int times, int first, int second)
    {
        // Three of the held pieces lie in the garage. The locked pile of 50 must not count, nor
        // appear among the candidates.
        Open(bag: [Pile(1, Wool, held - 3)], garage: [Pile(2, Wool, 3), Pile(3, Wool, 50) with { locked = true }]);
        var infos = _workshop.GetMaterialInfo(Recipe(1, (Wool, 2), (Wool, 3)));
        Assert.Equal([(times, first), (times, second)], infos.Select(info => (info.canCreateNum, info.totalNum)));
        Assert.Equal([1, 2], infos[0].candidateItemList.Select(item => item.itemUniqueNo));
    }

    [Fact]
    public void WorkshopOffersOnlyAvailableRecipes()
    {
        var key = new ClientRecipesElement.CreateMaterialInfo { item_no = Orb, need_count = 1 };
        // Only recipes 1, 7 and 8 may remain. The others are hidden, marked as taking, sold in
        // shop 12, made from item 99 that has no table entry, or in need of two key orbs when one
        // is held.
        Set(
            Recipe(1), Recipe(2, recipe => recipe.hide = 1), Recipe(3, change: recipe => recipe.taking = true), Recipe(4, change: recipe => recipe.shop_no = 12),
            Recipe(5, (99, 1)), Recipe(6, recipe => recipe.key_material_info = key with { need_count = 2 }),
            Recipe(7, recipe => (recipe.key_material_info, recipe.category_name) = (key, "B")), Recipe(8));
        // The single orb is locked, yet it still satisfies the key material of recipe 7.
        Open(bag: [Pile(1, Orb, 1) with { locked = true }], garage: []);
        // Recipe 8 joins recipe 1 in category A although recipe 7 stands between them in the
        // table.
        Assert.Equal(["1 8", "7"], _workshop.categorizeRecipeList.Select(category => string.Join(' ', category.Select(recipe => recipe.recipe_no))));
    }

    // Each row holds how often to craft the item, the result of the last craft in each request, the number of crafts in each request, the
    // message to the player, and whether anything was made.
    [Theory]
    [InlineData(1000, "16 16", "999 1", "Cap 1000 in the garage", true)]
    [InlineData(1000, "16 22", "999 1", "Cap 999 in the garage", true)]
    [InlineData(1000, "22", "999", "full", false)]
    [InlineData(1, "0", "1", "failed", false)]
    [InlineData(0, "", "", "failed", false)]
    public void LargeCraftingOrderUsesSeveralRequests(int count, string results, string sent, string message, bool isMade)
    {
        // Without RemoveEmptyEntries, the empty row would queue one empty string instead of
        // nothing.
        var rest = new Queue<string>(results.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        _server.Answer<CreatinListRequest>(request =>
        {
            var result = (ServerApiResult)int.Parse(rest.Dequeue());
            // Result 0 stands for a lost connection: the server hangs and no reply is sent.
            if (result == 0)
                _server.Hang();
            // Only requests for more than one craft report the garage. For 1000 crafts, the 999 go
            // there and the last single one does not, but the message still names the garage.
            var made = new CreationList { result = result, item_no = Cap, amount = 1, created_in_garage = request.reqList!.Count > 1 };
            return result == 0 ? null : new CreationListResponsePacket
            {
                list = result == GAMEAPIRESULT_OK ? [.. Enumerable.Repeat(made, request.reqList.Count)] : [made],
            };
        });
        bool? told = null;
        // Each inner list holds the material ids for one craft, so the number of lists is the
        // number of crafts. Zero crafts send no request and end with the failure text.
        NetManager.inst.StartTask(_workshop.CreationTask(any => told = any, Recipe(1, (Wool, 1)), [.. Enumerable.Repeat(new List<long> { 1 }, count)]));
        Settle();
        Assert.Equal(sent, string.Join(' ', _server.Received.OfType<CreatinListRequest>().Select(request => request.reqList!.Count)));
        Assert.False(ConnectingDialogControl.inst.exist);
        var dialog = Scenes.FindComponent<OkDialog>()!;
        // The item dialog keeps name and number in parts of their own, so they are joined in front
        // of the message. TrimEnd drops the space left when the message is empty.
        var thing = dialog is OkDialogWithItem ? $"{PartOf("itemNameText")} {PartOf("numText")} " : "";
        Assert.Equal(message, (thing + dialog.messageText.Value).TrimEnd());
        dialog.OnBackKey();
        Settle();
        Assert.Equal(isMade, told);

        string PartOf(string name) => dialog.Object.FindDeep(name)!.Get<Text>()!.Value;
    }

    [Fact]
    public void CraftingSkillReportsProductsAndErrors()
    {
        _server.Answer<CreationListForSkillRequest>(request => new CreationListForSkillResponsePacket
        {
            list = _server.Received.OfType<CreationListForSkillRequest>().Count() == 1
                ? [.. Enumerable.Repeat(new CreationList { result = GAMEAPIRESULT_OK, item_no = Cap, amount = 1 }, request.create_count)]
                : [new() { result = GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW }],
        });
        // The recipe uses more item stacks than fit into a single request.
        NetManager.inst.StartTask(new SkillCreateItemDataController().CreationTask(_ => { }, Recipe(1, (Wool, 2)),
            [.. Enumerable.Range(0, 200).Select(craft => new List<long> { 2 * craft + 1, 2 * craft + 2 })]));
        Settle();
        // Each craft uses two stacks. The first request takes 127 crafts with 254 ids, as one more
        // would make 256, and the remaining 73 crafts send 146. A craft's ids are not split
        // between requests.
        Assert.Equal([(127, 254), (73, 146)],
            _server.Received.OfType<CreationListForSkillRequest>().Select(request => (request.create_count, request.cost_item_uidS!.Length)));
        // What was made is reported first, and closing that dialog brings up the error of the
        // second request.
        foreach (var message in (string[])["Cap 127", "full"])
        {
            var dialog = Scenes.FindComponent<OkDialog>()!;
            Assert.Equal(message, dialog.messageText.Value);
            dialog.OnBackKey();
            Settle();
        }
    }

    [Fact]
    public void CraftingSkillReportsWhenNothingWasMade()
    {
        // An OK entry without item or amount counts as nothing made.
        _server.Answer<CreationListForSkillRequest>(_ => new CreationListForSkillResponsePacket { list = [new() { result = GAMEAPIRESULT_OK }] });
        NetManager.inst.StartTask(new SkillCreateItemDataController().CreationTask(_ => { }, Recipe(1, (Wool, 1)), [[1]]));
        Settle();
        Assert.Equal("failed", Scenes.FindComponent<OkDialog>()!.messageText.Value);
    }

    /// <summary>Opens the workshop with the given items in the bag and in the storage.</summary>
    void Open(Bag[] bag, Bag[] garage)
    {
        _server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = bag })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = garage });
        var opening = NetManager.inst.StartTask(_workshop.Initialize(Shop));
        Settle();
        // An unfinished load would leave the workshop's lists incomplete and make later assertions
        // misleading.
        Assert.True(opening.IsDone);
    }

    static void Set(params ClientRecipesElement[] recipes) => Tables.clientRecipesData.Fill(recipes);

    static ClientRecipesElement Recipe(int no, params (int item, int count)[] materials) => Recipe(no, null, materials);

    /// <summary>
    /// The defaults describe a recipe that the workshop offers. The change runs last, so it can
    /// override any of them as well as the materials.
    /// </summary>
    static ClientRecipesElement Recipe(int no, Action<ClientRecipesElement>? change, params (int item, int count)[] materials)
    {
        var recipe = new ClientRecipesElement { recipe_no = no, recipeType = ClientRecipesElement.RecipeType.Npc, shop_no = Shop, hide = 2, category_name = "A" };
        for (var i = 0; i < materials.Length; i++)
            recipe.createMaterialInfos[i] = new() { item_no = materials[i].item, need_count = materials[i].count };
        change?.Invoke(recipe);
        return recipe;
    }

    static Bag Pile(long uid, int item, int count) => new() { itemUniqueNo = uid, itemNo = item, itemCount = count };
    static ItemElement Item(int no, string name) => new() { itemNo = no, jpName = name, itemKind = NewItemKind.COLLECTION };
}
