using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>A refinement that the player is preparing, with its materials.</summary>
public sealed class EquipRefineSettingData(ItemRefineRecipesElement recipe, Bag target, InventoryDataController inventory) : MaterialSettingData(
    Array.ConvertAll(recipe.materialInfos, material => (material.itemNo, material.count, material.upgrade)), target, inventory)
{
    public ItemRefineRecipesElement Recipe => recipe;

    /// <summary>Materials to use up, with their amounts.</summary>
    public AmountStackInfo[] ConsumeMaterials { get; private set; } = [];

    protected override void Set(List<(Bag item, int count)> chosen) =>
        ConsumeMaterials = [.. chosen.Select(material => new AmountStackInfo(material.item.itemUniqueNo, material.count))];
}
