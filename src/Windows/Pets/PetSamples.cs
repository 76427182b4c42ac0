/*
 * Registers example pages with the window preview when the module loads, and fills them from the
 * game's static data instead of a player's pets.
 */
using System.Runtime.CompilerServices;

/// <summary>Sample data for the window preview: pets of many kinds.</summary>
static class PetSamples
{
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<PetListContentView>(page => Fill(page.ContentArea));
        WindowPreview.AddSample<SortListContentView>(page => Fill(page.ContentArea));
        WindowPreview.AddSample<PetMenuContentView>(page =>
        {
            // Relies on petCollectsData having at least one element whose number is found in
            // petsData.
            var kind = GlobalResources.instance.petsData.Find(GlobalResources.instance.petCollectsData.elements[0].pet_no)!;
            page.PreviewStart(kind);
            page.SetDetailInfo($"{kind.pet_name}\n{PetUtil.GetPetStatusEffect(kind, 1)}");
            page.previewEnable = false;
        });
        WindowPreview.AddSample<PetFirstSelectContentView>(gifts =>
            gifts.SetList([.. GlobalResources.instance.constData.firstGiftPets.Select(no => GlobalResources.instance.petsData.Find(no)!)]));
    }

    static void Fill(LayoutRect pets)
    {
        // Shows at most nine pets. Those with a number divisible by 3 are locked, such as 6 but
        // not 7, so that both looks of a cell can appear. Clicks do nothing.
        foreach (var kind in GlobalResources.instance.petCollectsData.elements.Take(9))
            PetContentCellViewController.Create(new() { pet_no = kind.pet_no, st_lv = 4, lock_flg = kind.pet_no % 3 == 0 },
                _ => { }).Object.SetParent(pets.Object, keepWorld: false);
    }
}
