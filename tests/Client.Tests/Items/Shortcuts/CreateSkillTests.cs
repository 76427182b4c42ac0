/*
 * A skill script such as "create 5" names a recipe, and CreateMaterialCheck decides whether the
 * player can craft it. The test puts two items and one recipe into the shared tables, lets the
 * server report a bag with one stack of leaves, runs the check as a task and compares what the
 * callback received.
 */
using static ShortCutManager;

public sealed class CreateSkillTests : HudTest
{
    const int Leaf = 1, Potion = 2;

    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>
    /// The tables belong to a shared instance, so entries left here would be visible to later
    /// tests.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Tables.itemData.Clear();
        Tables.clientRecipesData.Clear();
    }

    // Three leaves are enough for at most two potions. Each potion weighs one pound.
    [Theory]
    [InlineData("create 5", 3, false, 2, 2, CreateSkillResult.OK)]
    [InlineData("create 5", 2, false, 2, 2, CreateSkillResult.Not_Possess)]
    [InlineData("create 5", 3, true, 2, 2, CreateSkillResult.Material_Lock)]
    [InlineData("create 5", 3, false, 1, 2, CreateSkillResult.Inventory_Over)]
    [InlineData("create 5", 3, false, 2, 1, CreateSkillResult.Inventory_Over)]
    [InlineData("create 6", 3, false, 2, 2, CreateSkillResult.Failed)]
    [InlineData("create", 3, false, 2, 2, CreateSkillResult.Failed)]
    public void CraftingSkillRequiresAvailableMaterialsAndSpace(string script, int leaves, bool isLocked, int places, int strength, CreateSkillResult expected)
    {
        Tables.itemData.Fill(new ItemElement { itemNo = Leaf, maxStack = 99 }, new ItemElement { itemNo = Potion, maxStack = 99, weight = 1 });
        var recipe = new ClientRecipesElement { recipe_no = 5 };
        recipe.createMaterialInfos[0] = new() { item_no = Leaf, need_count = 3 };
        recipe.createProductInfos[0] = new() { item_no = Potion, min_num = 1, max_num = 2 };
        Tables.clientRecipesData.Fill(recipe);
        PlayerController.inst.playerStatus.maxWeight = strength;
        // The leaves occupy one place themselves. With a capacity of 1 there is no place for the
        // potions, although the craft would use up all the leaves.
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket
        {
            dataS = [new() { itemNo = Leaf, itemUniqueNo = 8, itemCount = leaves, locked = isLocked }], maxSplit = 1, capacity = places,
        });
        (CreateSkillResult, int, int, int)? found = null;
        var bar = m_inst!;
        bar.StartTask(bar.CreateMaterialCheck((result, count, no, piles) => found = (result, count, no, piles.Length), new() { script = script }));
        Step(5);
        // Success reports one craft of recipe 5 from one stack. A failure reports zeros and an
        // empty array.
        Assert.Equal(expected == CreateSkillResult.OK ? (expected, 1, 5, 1) : (expected, 0, 0, 0), found);
    }
}
