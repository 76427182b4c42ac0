/*
 * Shows the pets that can still gain levels in two lists, with free ones on the left and picked
 * ones on the right. StartWindow fetches the pets before it shows the page, and StartContent then
 * divides them by what selectData already holds. Each move updates selectData first and the lists
 * second, so the picks survive when this window closes.
 */
using System.Collections;
using Morvik.Pet;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>Lets the player pick the pets to feed. Those on their last level are left out.</summary>
public sealed class PetBulkUpgradeSelectTradeListController_Pet : PetTradeListController
{
    ItemSelectInventoryListData selectData = null!;

    public override string frameTitle => StringTable.GetStringTable(PetBulkUpgradeUI13);

    public static PetBulkUpgradeSelectTradeListController_Pet Create(
        ItemSelectInventoryListData data, PetContentDataObject petContentData, FrameWindowNavigation navigation)
    {
        var window = Create<PetBulkUpgradeSelectTradeListController_Pet>(navigation);
        window.selectData = data;
        window.petContentData = petContentData;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return LoadPets();
        ShowPage(contentViewPath);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        // Without a limit, the frame count shown is 0.
        contentView.right.maxFrameCount = selectData.maxBorderNum ?? 0;
        // A pet of an unknown kind has no last level, so the comparison is false and it is left
        // out too.
        foreach (var pet in pets.PossessionPets.Where(pet => pet.st_lv < pet.petsElement?.max_lv))
            (selectData.GetInventoryType_SelectItemInfoList(pet.pet_uid) is null ? leftList : rightList).AddItem(PetUtil.CreateFakePetItem(pet)!.Value);
        // Each side is sorted right after it is selected. The left side comes last, so it is the
        // one selected when the page opens.
        SelectionRight();
        SortAndFiltering(sortKinds[0], true);
        SelectionLeft();
        SortAndFiltering(sortKinds[0], true);
        UpdateBagInfo();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        // The last argument is false only while the left side is selected and the limit is
        // reached, so a picked pet can still be moved back.
        AddButton(pickText, item, chosen => MoveItem(chosen, 1), !(isSelectingLeft && selectData.IsMaxBorderNum()));
    }

    protected override void OnMoveToRight(Bag item, int count)
    {
        // Checked again at the move itself, before selectData or the lists change.
        if (selectData.IsMaxBorderNum())
            return;
        selectData.AddItem_SelectItemInfoList(item, count, InventoryType.BAG);
        base.OnMoveToRight(item, count);
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        selectData.SubItem_SelectItemInfoList(item, count, InventoryType.BAG);
        base.OnMoveToLeft(item, count);
    }
}
