/*
 * Sets up the window for feeding several pets at once and connects its pickers and its detail
 * window. Create hands over the pet data, StartWindow sets the limits, and Load fetches pets and
 * then inventories. Both pickers write into the lists targets and materials, and CreateDetail
 * passes these lists on to the window that works out the result. The same pet data object goes to
 * the pet picker and the detail window, so they look pets up in one place.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using Morvik.Pet;
using static StringTable.TableData;

/// <summary>Lets the player pick several pets, and the food that they share.</summary>
public sealed class PetBulkUpgradeSelectController : BulkUpgradeSelectController
{
    readonly PetUpgradeDataController upgradeData = new();
    PetContentDataObject contentDataObj = null!;

    public override string frameTitle => StringTable.GetStringTable(PetBulkUpgradeUI1);

    protected override (StringTable.TableData, StringTable.TableData, StringTable.TableData) wordings => (PetBulkUpgradeUI10, PetBulkUpgradeUI11, PetBulkUpgradeUI12);

    // Pets are not checked for being worn, because a pet may have the same ID as a worn item and would be marked as worn.
    protected override (ConsumableEquipChecker?, ConsumableEquipChecker?) checkers => (null, upgradeData.EquipChecker);

    /// <summary>
    /// A bag item has no pet details of its own, so the pet is found by its unique ID and drawn
    /// into the cell.
    /// </summary>
    protected override Action<ItemCellDispData, InventoryListResponsePacket.Bag> onLoadTarget => (cell, item) =>
        PetTradeListController.ShowPet(cell, contentDataObj.GetPetDataWithUniqueID(item.itemUniqueNo));

    public static PetBulkUpgradeSelectController Create(PetContentDataObject petContentData, FrameWindowNavigation navigation)
    {
        var window = Create<PetBulkUpgradeSelectController>(navigation);
        window.contentDataObj = petContentData;
        return window;
    }

    /// <summary>
    /// Runs when the module is loaded, so the menu gets its entry without any call from other code.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() =>
        PetMenuWindowController.AddWindow(PetMenuWindowController.CategoryType.BulkUpgrade, PetBulkUpgradeUI6, "item-wind-biscuit",
            (pets, navigation) => Create(pets, navigation));

    protected override IEnumerator StartWindow()
    {
        var consts = GlobalResources.instance.constData;
        // Both limits are set before the base method starts the window, so that it never runs with
        // limits left unset here.
        targets.maxBorderNum = consts.bulkPetUpgradePetMax;
        materials.maxBorderNum = consts.bulkPetUpgradeMaterialMax;
        return base.StartWindow();
    }

    protected override IEnumerator Load()
    {
        // Fetches into the shared object, so a window that holds the same object also sees the new
        // list.
        yield return contentDataObj.Update_PetInfo();
        yield return upgradeData.Initialize();
    }

    protected override void Offer() => materials.Offer(upgradeData.Inventories, place => upgradeData.GetMaterial(place, 0), materials.selectItemInfoList);

    protected override FrameWindowController CreateTargetPicker() => PetBulkUpgradeSelectTradeListController_Pet.Create(targets, contentDataObj, frameWindowNavigation);

    protected override FrameWindowController CreateMaterialPicker() =>
        PetBulkUpgradeSelectTradeListController_Material.Create(materials, upgradeData.EquipChecker, frameWindowNavigation);

    protected override BulkDetailController CreateDetail() =>
        PetBulkUpgradeDetailController.Create(contentDataObj, targets.selectItemInfoList, materials.selectItemInfoList, frameWindowNavigation);
}
