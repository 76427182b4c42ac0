/*
 * Adapts a window for trading items between two lists to pets: rows stay item cells, and the
 * unique number of a row's item leads to the pet that it stands for. The pets must be loaded, by
 * LoadPets or by the caller, before a cell is filled or a description is requested, because both
 * look the pet up in them. StartContent prepares the lists, and SetDescription hands over Describe
 * as the source of the text for the chosen pet.
 */
using System.Collections;
using Morvik.Pet;
using static InventoryListResponsePacket;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Base class of windows with two lists of pets, between which the player moves them.</summary>
public abstract class PetTradeListController : ItemTradeListController
{
    /// <summary>
    /// Gains by pet_uid, filled by Describe, so that choosing a pet again needs no second request.
    /// </summary>
    readonly Dictionary<long, PetGetStatusEffectResponse.Info> petStatusInfoDic = [];

    /// <summary>The player's pets; null until they are fetched, unless the caller already had them.</summary>
    protected PetContentDataObject? petContentData { get; set; }
    /// <summary>
    /// Only valid once petContentData is set; the operator merely quiets the compiler and checks
    /// nothing.
    /// </summary>
    protected PetContentDataObject pets => petContentData!;

    protected override SortKind[] sortKinds =>
    [
        SortKind.ALPHABET_ASC, SortKind.Level_Asc, SortKind.Level_Desc, SortKind.Rank_Asc, SortKind.Rank_Desc,
        SortKind.HP, SortKind.SP, SortKind.Str, SortKind.Int, SortKind.Vit, SortKind.Men, SortKind.Dex,
    ];

    /// <summary>Shows a pet in a cell that is made for items.</summary>
    public static void ShowPet(ItemCellDispData cell, PetData pet)
    {
        if (pet.petsElement is not { } kind)
            return;
        cell.iconPath = kind.icon_path;
        cell.name = $"{kind.pet_name} Lv{pet.st_lv}";
        cell.isDispEquipInfo = true;
        cell.rarityIconPath = ItemData.GetRankIconPath(kind.rank);
        cell.rarity = $"{kind.rank}";
    }

    protected IEnumerator LoadPets()
    {
        if (petContentData is null)
            yield return CommonUtilBase.WhileConnecting(PetContentDataObject.Load(loaded => petContentData = loaded));
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        foreach (var side in sides)
        {
            side.filterDropDown.Object.Active = false;
            side.displayOptionButton.Object.Active = false;
            side.itemList.onLoadCell = (cell, item) => ShowPet(cell, pets.GetPetDataWithUniqueID(item.itemUniqueNo));
        }
    }

    protected override void SetDescription(Bag item)
    {
        if (!IsDispDesc)
            return;
        CreateCommand(item);
        currentContent!.chosen.Show(item, selectingItemList, Describe);
    }

    IEnumerator Describe(Action<ItemDescription.ItemDescInfo> tell, Bag item)
    {
        var pet = pets.GetPetDataWithUniqueID(item.itemUniqueNo);
        if (!petStatusInfoDic.ContainsKey(pet.pet_uid))
            yield return PetUtil.GetPetStatusEffectTask(info => petStatusInfoDic[pet.pet_uid] = info, pet);
        // Looked up again because the request may have ended without calling back; in that case no
        // description is told and the next choice asks anew.
        if (petStatusInfoDic.TryGetValue(pet.pet_uid, out var gain))
            tell(new() { desc = PetUtil.GetPetStatusFullWording(pet, gain) });
    }
}
