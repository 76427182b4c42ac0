using static PenaltyItemGetInfoResponsePacket;

/// <summary>Items that the account owes as a penalty cannot be used up before they have been handed in.</summary>
public sealed class PenaltyItemTests : FieldTest
{
    const int Wool = 1, Silk = 2;

    static ClientRecipesElement Recipe(int material)
    {
        var recipe = new ClientRecipesElement();
        recipe.createMaterialInfos[0] = new() { item_no = material, need_count = 1 };
        return recipe;
    }

    // Each row holds the type of the penalty and the number of items owed; whether items must be handed in, or used for upgrades; and
    // whether recipes refuse to use the owed wool.
    [Theory]
    [InlineData(PenaltyType.Delivery, 0, true, false, true)]
    [InlineData(PenaltyType.Upgrade, 3, false, true, false)]
    [InlineData(PenaltyType.Upgrade, 0, false, false, false)]
    public void RecipesDoNotUseOwedItems(PenaltyType type, long need, bool isDelivery, bool isUpgrade, bool isKept)
    {
        server.Answer<PenaltyItemGetInfoRequestPacket>(_ => new PenaltyItemGetInfoResponsePacket
        {
            penalty_item_infoS = [new() { item_no = Wool, penaltyType = type, need_item_amount = need }],
        });
        var scene = SceneManager.inst;
        scene.UpdatePenaltyItemInfo();
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal((isDelivery, isUpgrade), (scene.hasDeliveryPenaltyItem, scene.hasUpgradePenaltyItem));
        Assert.Equal((isKept, false), (scene.RecipeCheckIncludePenalty(Recipe(Wool)), scene.RecipeCheckIncludePenalty(Recipe(Silk))));
    }
}
