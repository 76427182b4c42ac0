using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>An evolution that the player is preparing, with its materials. The recipe's first material is the item that evolves.</summary>
public sealed class EvolutionSettingData(ClientRecipesElement recipe, Bag target, InventoryDataController inventory) : MaterialSettingData(
    [default, .. recipe.createMaterialInfos.Skip(1).Select(material => (material.item_no, material.need_count, material.item_level))], target, inventory)
{
    public ClientRecipesElement Recipe => recipe;

    /// <summary>Unique IDs of the items to use up, beginning with the item that evolves.</summary>
    public long[] ConsumeMaterials { get; private set; } = [];

    /// <summary>Item IDs of the selected materials.</summary>
    public int[] ConsumeItemNos { get; private set; } = [];

    public void SetMaterials(IEnumerable<long> materials, IEnumerable<int> ids)
    {
        ConsumeMaterials = [.. materials];
        ConsumeItemNos = [.. ids];
    }

    protected override void Set(List<(Bag item, int count)> chosen) =>
        SetMaterials(chosen.Select(material => material.item.itemUniqueNo).Prepend(targetItem.itemUniqueNo), chosen.Select(material => material.item.itemNo).Distinct());
}
