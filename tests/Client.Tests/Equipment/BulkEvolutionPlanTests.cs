/*
 * Follows a bulk evolution from the plan's calculations to the request sent by the window. The
 * constructor fills the tables, picks a sword and a bow to evolve, and puts both in the bag with
 * some materials. Tests add more wool to the garage before they build the plan, because its amount
 * decides which piece can evolve. Two tests work on EquipBulkEvolutionDetailData directly; the
 * last one presses the buttons of the real window and compares the packet that the fake server
 * receives.
 */
using static InventoryType;
using static ItemElement;
using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Several items evolve (turn into better items) at once, and share the materials in the bag.</summary>
public sealed class BulkEvolutionPlanTests : FieldTest
{
    const int Sword = 1, Bow = 2, Wool = 3, Charm = 4, BetterSword = 5, BetterBow = 6;

    readonly EquipEvolutionDataObject _data = new();
    /// <summary>
    /// The plan works on this very list: ChangePriority reorders it, which the first test checks.
    /// </summary>
    readonly List<SelectItemInfo> _pieces = [];

    public BulkEvolutionPlanTests()
    {
        Tables.itemData.Fill(
            new ItemElement { itemNo = Sword, itemKind = NewItemKind.WEAPON, itemLv = 1 }, new() { itemNo = Bow, itemKind = NewItemKind.WEAPON, itemLv = 1 },
            new() { itemNo = BetterSword, itemKind = NewItemKind.WEAPON, itemLv = 2 }, new() { itemNo = BetterBow, itemKind = NewItemKind.WEAPON, itemLv = 2 },
            new() { itemNo = Wool, maxStack = 99 }, new() { itemNo = Charm, maxStack = 99 });
        Tables.constData.Fill(["EnableFunctionalItemsAggregate", "true"], ["EvolutionSuccessItemNoS", $"{Charm}"], ["EvolutionSuccessItemCostRate", "1"]);
        // The recipes share their materials on purpose. The sword and the bow both want 5 wool,
        // and the bow also wants 2 swords. Recipe 3 needs nothing besides the bow, so switching to
        // it shows what happens to materials already chosen.
        Tables.clientRecipesData.Fill(
            Recipe(1, Sword, BetterSword, 40, (Wool, 5)),
            Recipe(2, Bow, BetterBow, 30, (Wool, 5), (Sword, 2)), Recipe(3, Bow, BetterSword, 10));
        Pick(1, Sword);
        Pick(2, Bow);
        // Numbers 1 and 2 are the picked pieces themselves, so that the plan can tell them from
        // the spare swords 4 and 5. The bag's 3 wool alone are too few for either recipe.
        _data.InventoryController.AddToList([Own(1, Sword), Own(2, Bow), Own(3, Wool, 3), Own(4, Sword), Own(5, Sword), Own(6, Charm, 4)], BAG);
    }

    static GlobalResources Tables => GlobalResources.instance;

    public override void Dispose()
    {
        // The tables belong to the shared GlobalResources instance, so rows left here could reach
        // later tests.
        foreach (var table in (DataAbstract[])[Tables.itemData, Tables.constData, Tables.clientRecipesData])
            table.Clear();
        base.Dispose();
    }

    [Fact]
    public void FirstItemInBulkEvolutionGetsSharedMaterials()
    {
        // Bag and garage now hold 3 + 4 = 7 wool. The sword takes all 3 from the bag and 2 from
        // the garage, which leaves 2 of the 5 that the bow needs.
        _data.InventoryController.AddToList([Own(7, Wool, 4)], GARAGE);
        var plan = new EquipBulkEvolutionDetailData(_pieces, _data);
        var sword = plan.contentsList[0];
        var bow = plan.contentsList[1];
        Assert.Equal([(3L, 3), (7, 2)], sword.materialInfoList[0].useItemList.Select(item => (item.itemUniqueNo, item.itemCount)));
        Assert.Equal((2, false), (bow.materialInfoList[0].haveCount, bow.IsHaveMaterialItems()));
        // The total holds just the sword's 40. The bow's 30 is not added while its materials are
        // incomplete.
        Assert.Equal((40, false), (plan.totalCost, plan.isCanEvolution));
        // The evolving piece comes first in the packet, followed by the wool piles in the order
        // they are used.
        Assert.Equal([1L, 3, 7], plan.GetEvolutionPacketData(sword).ConsumeMaterials);

        plan.ChangePriority(1, 0);
        // Now the bow sees all 7 wool and takes 5, which leaves 2 for the sword.
        Assert.Equal((7, 2), (bow.materialInfoList[0].haveCount, sword.materialInfoList[0].haveCount));
        Assert.Equal([2L, 1], _pieces.Select(piece => piece.item.itemUniqueNo));
        // Neither piece is ready: the sword is short of wool, and no swords have been chosen for
        // the bow.
        Assert.Equal(0, plan.totalCost);
    }

    [Fact]
    public void EquipmentMaterialIsChosenByPlayerAndUsedOnlyOnce()
    {
        // 3 + 9 = 12 wool covers the 10 that both pieces need, so the swords alone hold the bow
        // back.
        _data.InventoryController.AddToList([Own(7, Wool, 9)], GARAGE);
        var plan = new EquipBulkEvolutionDetailData(_pieces, _data);
        var bow = plan.contentsList[1];
        var swords = bow.materialInfoList[1];
        // A sword that is itself selected for evolution is not offered as a material for the bow.
        Assert.Equal([4L, 5], swords.materialTargetItemList.Select(item => item.itemUniqueNo));
        // The loop runs over a copy, because MaterialSelect takes the chosen sword out of this
        // list.
        foreach (var sword in swords.materialTargetItemList.ToArray())
        {
            Assert.False(bow.IsHaveMaterialItems());
            plan.MaterialSelect(swords, sword);
        }
        // With both swords chosen the bow's cost joins in: 40 + 30 = 70.
        Assert.Equal((true, 2, 0, 70), (bow.IsHaveMaterialItems(), swords.haveCount, swords.materialTargetItemList.Count, plan.totalCost));
        plan.EvoSuccessItemSelect(bow, [Own(6, Charm, 2)]);
        // charmCount is what a piece may still use, its own choice included. Of 4 charms the bow
        // holds 2, so it sees 4 and the sword sees 2.
        Assert.Equal((4, 2), (bow.charmCount, plan.contentsList[0].charmCount));

        // The player chooses another recipe. It needs different materials, so the materials selected before are cleared.
        plan.RecipeSelect(bow, 1);
        // Index 1 is the recipe for 10, so the total is 40 + 10 = 50. The bow's 2 charms are
        // released too, and the sword sees 4 again.
        Assert.Equal((true, 0, 50), (bow.IsHaveMaterialItems(), bow.selectedItems.Count, plan.totalCost));
        Assert.Equal(4, plan.contentsList[0].charmCount);
    }

    [Fact]
    public void BulkEvolutionRequestMatchesPlayerSelection()
    {
        CreatinRequest? heard = null;
        server.Answer<ChrStatMoneyRequestPacket>(_ => new ChrStatMoneyResponsePacket { inAccountMoney = 100 });
        server.Answer<CreatinRequest>(request =>
        {
            heard = request;
            // The server reports a failure, and yet the window is expected to close with
            // isUpgraded set, since a request has been made.
            return new CreationResponsePacket { result = ServerApiResult.GAMEAPIRESULT_FAIL };
        });
        // The money is loaded before the window is made, and 100 covers the bow's cost of 30.
        net.StartTask(_data.LoadMoney());
        Settle();
        _data.InventoryController.AddToList([Own(7, Wool, 9)], GARAGE);
        // The bow is left as the single piece, so the request below describes it alone.
        _pieces.RemoveAt(0);
        var window = EquipBulkEvolutionDetailController.Create(_data, _pieces, new SceneObject("windows").Add<FrameWindowNavigation>());
        Settle();
        var page = (EquipBulkEvolutionDetailContentView)window.currentCategoryInfo!.contentView!;

        // Chooses another recipe, and then goes back to the first one.
        foreach (var way in (int[])[2, 1])
        {
            // The button is off at first, because no swords are chosen. After the switch to the
            // recipe without materials it is on, and the second pass returns to the first recipe.
            // The cells of the recipe list use 1 and 2 as unique numbers.
            Assert.Equal(way == 1, page.submitButton.Interactable);
            Choose(page.recipeChangeButton, way);
        }
        foreach (var sword in (int[])[4, 5])
            Choose(page.Object.GetAllBelow<Button>(withInactive: false).Find(button => button.Object.Name == "choiceButton")!, sword);
        // The button switches between an evolution that certainly succeeds, because charms are used, and one that may fail.
        for (var press = 1; press <= 3; press++)
        {
            Click(page.evoSuccessItemSelectButton);
            // The second press turns the charms off and shows no dialog. The first and third turn
            // them on and must be confirmed.
            if (press != 2)
                Answer<YesNoDialog>("yesButton");
            Settle();
            Assert.Equal(press != 2, page.probabilityText.Value.EndsWith(" 100%", StringComparison.Ordinal));
        }
        Click(page.submitButton);
        Answer<YesNoDialog>("yesButton");
        Assert.Equal((6, 2), (Assert.Single(heard!.spc_cost_itemS!).item_uid, heard.spc_cost_itemS![0].item_amount));
        Assert.Equal(2, heard.recipe_no);
        // The bow itself, then both wool piles (3 from the bag and 2 from the garage), then the
        // two swords in the order chosen.
        Assert.Equal([2L, 3, 7, 4, 5], heard.cost_item_uidS!);
        Assert.Equal([Wool, Sword], heard.rewrite_items!);
        Answer<OkDialog>("button");
        Settle();
        Assert.True(window is { isUpgraded: true } && !window.Exists());

        void Choose(Button button, long uid)
        {
            Click(button);
            Settle();
            var list = Scenes.FindComponents<ItemListContentView>().FindLast(page => page.Object.ActiveInHierarchy)!;
            // Single makes the test fail if the wanted item is missing from the list or shown
            // twice.
            Click(list.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemUniqueNo == uid));
            Settle();
            Click(list.chosen.ButtonArea.GetBelow<Button>()!);
            Settle();
        }
    }

    /// <summary>
    /// The picked piece is a separate object from the one in the bag, with the same unique number
    /// to link them.
    /// </summary>
    void Pick(long uid, int no) => _pieces.Add(new(BAG, Own(uid, no)));

    static Bag Own(long uid, int no, int count = 1) => new() { itemUniqueNo = uid, itemNo = no, itemCount = count, upgrade_count = 1 };

    static ClientRecipesElement Recipe(int no, int from, int to, int cost, params (int item, int count)[] materials)
    {
        var recipe = new ClientRecipesElement
        {
            recipe_no = no, recipeType = ClientRecipesElement.RecipeType.Evolution, is_origin_check = true, hide = 2, create_cost = cost, releas_level_max = 999,
        };
        // Slot 0 holds the piece that evolves, so the real materials start at slot 1. The plan's
        // materialInfoList leaves that piece out and starts with the wool.
        recipe.createMaterialInfos[0].item_no = from;
        recipe.createMaterialInfos[0].need_count = 1;
        recipe.createProductInfos[0].item_no = to;
        for (var i = 0; i < materials.Length; i++)
            (recipe.createMaterialInfos[i + 1].item_no, recipe.createMaterialInfos[i + 1].need_count) = materials[i];
        return recipe;
    }
}
