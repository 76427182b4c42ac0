using SystemExtension.GameNumber;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Materials for refining an item several times.
public static partial class SmithyFlows
{
    /// <summary>The next levels for which there are materials and money, with the materials of each.</summary>
    static List<(ItemRefineRecipesElement recipe, List<Bag> materials)> Plan(Bag target, EquipRefineDataObject data)
    {
        var steps = new List<(ItemRefineRecipesElement, List<Bag>)>();
        var money = data.MyMoney;
        var materials = new RefineMaterials(target, data.InventoryController);
        for (var level = target.refineData.refineLevel + 1; level <= EquipRefineUtil.GetMaxLv(target, Now) && Recipes.Find(level, Now) is { } recipe
            && EquipRefineUtil.IsGoodEnough(target, recipe) && (money -= recipe.goldCost) >= 0 && materials.Take(recipe) is { } taken; level++)
            steps.Add((recipe, taken));
        return steps;
    }

    /// <summary>Text with the requirements of the next level, in which everything that is missing is marked.</summary>
    static string TellNeeds(Bag target, EquipRefineDataObject data)
    {
        if (Recipes.Find(target.refineData.refineLevel + 1, Now) is not { } recipe)
            return Text(ItemRefineError3);
        if (target.itemElement!.itemLv < recipe.baseRank)
            return Text(ItemRefineError4);
        var setting = new EquipRefineSettingData(recipe, target, data.InventoryController);
        var lines = new List<string> { Text(ItemRefineUI7), "" };
        if (recipe.baseLv > 1)
            lines.Add(NeedText.Mark(RecipeUtil.GetMaterialNameText(target.itemElement, recipe.baseLv, 1), target.upgrade_count >= recipe.baseLv));
        for (var row = 0; row < recipe.materialInfos.Length; row++)
        {
            if (recipe.materialInfos[row] is not { isUsed: true } need)
                continue;
            var count = setting.GetMaterialCount(row);
            lines.Add(NeedText.Mark($"{RecipeUtil.GetMaterialNameText(NameOf(need.itemNo), need.upgrade, need.count)} ({count})", count >= need.count));
            if (count < need.count && setting.WhyNotCounted(row) is { } reason)
                lines.Add(NeedText.Mark(reason, isEnough: false));
        }
        // If nothing is missing and still no level was planned, the materials are equipment that the player has improved. Such equipment is
        // never taken without asking.
        if (setting.DoCanEvolution() && EquipRefineUtil.IsGoodEnough(target, recipe) && recipe.goldCost <= data.MyMoney)
            lines.Add(NeedText.Mark(StringTable.ImprovedIsKept, isEnough: false));
        return string.Join('\n', [.. lines, NeedText.Mark(recipe.goldCost.MoneyText().MoneyPrefixed(), recipe.goldCost <= data.MyMoney), Owned(data.MyMoney)]);
    }

    static string Bill(List<(ItemRefineRecipesElement recipe, List<Bag> materials)> steps, long money)
    {
        var lines = new List<string> { Text(ItemRefineUI5) };
        foreach (var (recipe, materials) in steps)
        {
            lines.AddRange(["", $"{Stars(recipe.lv)}{(recipe.successRate < 100 ? $" {Text(CreateUI30)} {recipe.successRate}%" : "")}"]);
            lines.AddRange(Costs(materials, recipe.goldCost));
        }
        lines.Add(Owned(money));
        if (steps.Exists(step => step.recipe.successRate < 100))
            lines.AddRange(["", Text(ItemRefineUI8)]);
        return string.Join('\n', lines);
    }

    /// <summary>Two levels of refining count as one star.</summary>
    static string Stars(int level) => $"★{level * 0.5f:#0.##}";
}
