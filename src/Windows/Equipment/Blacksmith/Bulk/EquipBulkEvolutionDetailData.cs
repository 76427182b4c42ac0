using Equip;
using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Plans how several pieces of equipment evolve with shared materials. Materials that the player picked for any piece are set aside first;
/// then each piece in turn takes the rest of its needs.
/// </summary>
public sealed class EquipBulkEvolutionDetailData
{
    readonly List<SelectItemInfo> equipSelectItemInfoList;
    readonly EquipEvolutionDataObject evolutionData;

    /// <param name="equipSelectItemInfoList">Pieces that shall evolve. The list still belongs to the caller.</param>
    /// <param name="evolutionData">The player's items.</param>
    public EquipBulkEvolutionDetailData(List<SelectItemInfo> equipSelectItemInfoList, EquipEvolutionDataObject evolutionData)
    {
        this.equipSelectItemInfoList = equipSelectItemInfoList;
        this.evolutionData = evolutionData;
        contentsList = equipSelectItemInfoList.ConvertAll(info => new EquipBulkEvolutionMaterialData(info.item, evolutionData.CheckActiveRecipeAll(info.item.itemNo)
            .FindAll(recipe => evolutionData.CheckEvolution(recipe, info.item) && RecipeUtil.CheckConditionClearRecipe(recipe))));
        UpdateInfo();
    }

    public List<EquipBulkEvolutionMaterialData> contentsList { get; }

    /// <summary>Price for all pieces whose materials are complete.</summary>
    public long totalCost { get; private set; }
    public long haveMoney => evolutionData.MyMoney;
    public bool isCanEvolution { get; private set; }

    /// <summary>Chance that the evolution succeeds today, in percent.</summary>
    public float ChanceOf(EquipBulkEvolutionMaterialData piece) => evolutionData.ChanceOf(piece.selectRecipe);

    /// <summary>Reason why some of the player's materials do not count for a piece; null if all of them do.</summary>
    public string? WhyNotCounted(EquipBulkEvolutionMaterialData piece, EquipBulkEvolutionMaterialData.MaterialInfo material) =>
        RecipeUtil.WhyNotCounted(material.materialItemElement, material.createMaterialInfo.item_level, [.. material.materialTargetItemList, .. material.useItemList],
            evolutionData.InventoryController, piece.keyMaterialItem.itemUniqueNo);

    /// <summary>Plans again which piece gets which materials.</summary>
    public void UpdateInfo()
    {
        var pieces = contentsList.Select(piece => piece.keyMaterialItem.itemUniqueNo).ToHashSet();
        List<Bag> heap = [.. new[] { InventoryType.BAG, InventoryType.GARAGE }.SelectMany(type => evolutionData.InventoryController.ItemList(type) ?? [])
            .Where(item => !pieces.Contains(item.itemUniqueNo))];
        foreach (var item in contentsList.SelectMany(piece => piece.picked))
            SubBagGarageItem(heap, item);
        foreach (var piece in contentsList)
            piece.UpdateMaterialInfo(heap, evolutionData.EquipChecker);
        var ready = contentsList.FindAll(piece => piece.IsHaveMaterialItems());
        totalCost = ready.Sum(piece => (long)piece.selectRecipe.create_cost);
        isCanEvolution = ready.Count > 0 && totalCost <= haveMoney;
    }

    public void ChangePriority(int targetIndex, int newPriority)
    {
        Move(equipSelectItemInfoList, targetIndex, newPriority);
        Move(contentsList, targetIndex, newPriority);
        UpdateInfo();
    }

    public void RecipeSelect(EquipBulkEvolutionMaterialData piece, int newRecipeIndex)
    {
        piece.SetupRecipe(newRecipeIndex);
        UpdateInfo();
    }

    /// <summary>Picks an item as material for a piece.</summary>
    public void MaterialSelect(EquipBulkEvolutionMaterialData.MaterialInfo material, Bag item)
    {
        material.useItemList.Add(item);
        UpdateInfo();
    }

    public void MaterialDeselect(EquipBulkEvolutionMaterialData.MaterialInfo material)
    {
        material.useItemList.Clear();
        UpdateInfo();
    }

    /// <summary>Sets the items that make success certain. An empty list leaves it to chance.</summary>
    public void EvoSuccessItemSelect(EquipBulkEvolutionMaterialData piece, List<Bag> items)
    {
        piece.selectedItems = items;
        UpdateInfo();
    }

    /// <summary>Data for the server's request to evolve a piece.</summary>
    public EvolutionSettingData GetEvolutionPacketData(EquipBulkEvolutionMaterialData piece)
    {
        var setting = new EvolutionSettingData(piece.selectRecipe, piece.keyMaterialItem, evolutionData.InventoryController);
        var used = piece.materialInfoList.SelectMany(material => material.useItemList).ToArray();
        setting.SetMaterials(used.Select(item => item.itemUniqueNo).Prepend(piece.keyMaterialItem.itemUniqueNo).Distinct(), used.Select(item => item.itemNo).Distinct());
        return setting;
    }

    /// <summary>Removes the used pieces of an item from the shared materials.</summary>
    internal static void SubBagGarageItem(List<Bag> heap, Bag item)
    {
        if (heap.FindIndex(other => other.itemUniqueNo == item.itemUniqueNo) is not (>= 0 and var at))
            return;
        if (heap[at].itemCount > item.itemCount)
            heap[at] = heap[at] with { itemCount = heap[at].itemCount - item.itemCount };
        else
            heap.RemoveAt(at);
    }

    static void Move<T>(List<T> list, int from, int to)
    {
        var moved = list[from];
        list.RemoveAt(from);
        list.Insert(to, moved);
    }
}
