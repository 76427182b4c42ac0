using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>An evolution that is being prepared. The first row of its recipe is the item itself.</summary>
public sealed class EvolutionSettingData(ClientRecipesElement recipe, Bag target, InventoryDataController inventory) : MaterialSettingData(
    [default, .. recipe.createMaterialInfos.Skip(1).Select(material => (material.item_no, material.need_count, material.item_level))], target, inventory)
{
    public ClientRecipesElement Recipe => recipe;

    /// <summary>The single numbers of what goes into it: the item first.</summary>
    public long[] ConsumeMaterials { get; private set; } = [];

    /// <summary>What kinds were chosen.</summary>
    public int[] ConsumeItemNos { get; private set; } = [];

    public void SetMaterials(IEnumerable<long> materials, IEnumerable<int> ids)
    {
        ConsumeMaterials = [.. materials];
        ConsumeItemNos = [.. ids];
    }

    protected override void Set(List<(Bag item, int count)> chosen) =>
        SetMaterials(chosen.Select(material => material.item.itemUniqueNo).Prepend(targetItem.itemUniqueNo), chosen.Select(material => material.item.itemNo).Distinct());
}
