/*
 * Supplies the pet-specific answers for a plan that divides food: the experience a pet still
 * lacks, the worth of a piece of food to it, and the state it reaches. A bag item carries only the
 * unique ID, so the pet itself is looked up through PetOf in the shared pet data. Food values are
 * fetched once for each target item ID and kept for later lookups.
 */
using Morvik.Pet;
using static ItemSelectInventoryListData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Shares food out among pets. How much experience it gives depends on the kind of pet.</summary>
public sealed class PetBulkUpgradeDetailData : BulkUpgradePlan
{
    readonly PetContentDataObject petContentData;

    /// <summary>Experience that each food gives, by kind of pet and item ID.</summary>
    readonly Dictionary<int, Dictionary<int, PetFoodItemElement>> foodItemDic = [];

    public PetBulkUpgradeDetailData(List<SelectItemInfo> petSelectItemInfoList, List<SelectItemInfo> materialSelectItemInfoList, PetContentDataObject petContentData)
        : base(petSelectItemInfoList, materialSelectItemInfoList)
    {
        this.petContentData = petContentData;
        // The pet data must be stored before this call, because PetOf reads it for the
        // calculation.
        UpdateUpgradeInfo();
    }

    public PetData PetOf(Bag target) => petContentData.GetPetDataWithUniqueID(target.itemUniqueNo);

    protected override long GetExpForMax(Bag target) => PetOf(target) is { petsElement: { } kind } pet ? kind.ExpToMax(pet.st_lv, pet.st_exp) : 0;

    protected override long WorthOf(Bag material, Bag target)
    {
        if (!foodItemDic.TryGetValue(target.itemNo, out var food))
        {
            food = GlobalResources.instance.petFoodItemData.GetUseFoodElementDic(target.itemNo);
            foodItemDic[target.itemNo] = food;
        }
        // An item that is not food for this kind of pet is worth 0.
        return food.GetValueOrDefault(material.itemNo)?.exp ?? 0;
    }

    protected override void Grow(UpgradeSet set)
    {
        var pet = PetOf(set.upgradeItem);
        // A pet of an unknown kind keeps its level, with 0 for the rest and the span.
        var (level, rest, span) = pet.petsElement?.LevelAfter(pet.st_lv, pet.st_exp, set.expAmount) ?? (pet.st_lv, 0, 0);
        set.upgradeExpectedItem = set.upgradeItem with { upgrade_count = level };
        set.upgradeExpectedExpInfo = new(level, rest, span);
    }
}
