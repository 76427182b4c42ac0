/*
 * Fetches the contents of the player's bag and garage and picks out what a given pet can eat.
 * Initialize has to run to its end first, because until then both lists are empty and GetMaterial
 * finds nothing.
 */
using System.Collections;
using Equip;
using static InventoryListResponsePacket;

/// <summary>The player's food for pets.</summary>
public sealed class PetUpgradeDataController
{
    List<Bag> bagItems = [], garageItems = [];

    public InventoryType[] Inventories { get; } = [InventoryType.BAG, InventoryType.GARAGE];
    public ConsumableEquipChecker EquipChecker { get; } = new();

    public IEnumerator Initialize()
    {
        yield return EquipChecker.Initialize();
        yield return CommonApi.ListupBagStart((items, _) => bagItems = [.. items]);
        yield return CommonApi.ListupGarageStart((items, _) => garageItems = [.. items]);
    }

    /// <summary>Stacks in a storage that a pet can eat and that the player has not locked.</summary>
    public List<Bag> GetMaterial(InventoryType type, int petId)
    {
        // The food list depends on the pet. Bag stacks must also pass the check with EquipChecker,
        // garage stacks do not, and other storage types give an empty list.
        var food = GlobalResources.instance.petFoodItemData.GetUseFoodList(petId);
        return type switch
        {
            InventoryType.BAG => bagItems.FindAll(item => IsFood(item) && !EquipChecker.CheckConsumable(item.itemUniqueNo)),
            InventoryType.GARAGE => garageItems.FindAll(IsFood),
            _ => [],
        };

        bool IsFood(Bag item) => !item.locked && food.Contains(item.itemNo);
    }

    /// <summary>
    /// One stack in either place is enough.
    /// </summary>
    public bool CheckFoodHaveThanOne(int petNo) => Array.Exists(Inventories, place => GetMaterial(place, petNo).Count > 0);
}
