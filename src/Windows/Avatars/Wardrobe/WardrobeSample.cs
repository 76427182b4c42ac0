/*
 * Fills two pages with made-up costumes for the window preview. Register hands WindowPreview one
 * Fill overload per page type, and the type argument picks the overload. The fills go through the
 * pages' own controls, so a change to those shows up here as well.
 */
using System.Runtime.CompilerServices;
using static EquipSite;
using static Sample;

/// <summary>Sample data for the window preview: a wardrobe from which a coat is picked.</summary>
static class WardrobeSample
{
    const int Ears = 5110011, Coat = 5120011, Trousers = 5130011, Tail = 5140021, Owl = 5150021;

    /// <summary>
    /// The runtime calls this when the module is loaded, so no other code has to; it must stay
    /// static, without parameters and not private.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<AvatarPartEditContentView>(Fill);
        WindowPreview.AddSample<AvatarRecycle2BaseSelectContentView>(Fill);
    }

    static void Fill(AvatarPartEditContentView page)
    {
        var places = page.equipCategoryController;
        // A 0 stands for an empty slot and becomes null, for which AddOrSet shows its text for no
        // costume. Only the coat is emphasized as picked.
        foreach (var (place, no) in ((EquipSite, int)[])[(RightHand, LeafBlade), (LeftHand, 0), (Head, Ears), (Tops, Coat), (Bottoms, Trousers), (Accessory1, Tail),
            (Accessory2, 0), (Accessory3, 0), (Accessory4, 0)])
            places.AddOrSet(place, no == 0 ? null : Item(no), emphasize: no == Coat);
        // Comes after the loop, because SetCurrentEquip ignores a slot that has no cell yet.
        places.SetCurrentEquip(Tops);
    }

    static void Fill(AvatarRecycle2BaseSelectContentView page)
    {
        page.itemList.equipChecker = new();
        // The position gives each item its own unique number: 1 for the coat, 2 for the owl.
        page.itemList.AddRangeItem([.. ((int[])[Coat, Owl]).Select((no, at) =>
            new InventoryListResponsePacket.Bag { itemNo = no, itemUniqueNo = at + 1, itemCount = 1 })]);
        page.inventoryDropDown.AddOptions([StringTable.GetStringTable(StringTable.TableData.AvatarRecycle2UI2)]);
        page.sortDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings([SortFilterUtil.SortKind.CATEGORY])!);
        foreach (var recipe in GlobalResources.instance.avatarRecycle2Data.FindAll(Coat))
            page.AddRecipeCell(_ => { }, Item(recipe.create_item));
    }
}
