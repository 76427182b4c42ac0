/*
 * Registers two window previews when the module loads, one for the element page and one for the
 * race page. Both callbacks first run Fill for the equipment side that the pages share, and then
 * add their own stones, or races and materials.
 */
using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: a blade and a hat, with stones and materials that could be used on them.</summary>
static class AssignSample
{
    const int EmberStone = 1043011, DeepTideStone = 1043032, Wool = 4010021, KiteTail = 4010071;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<EquipAssignAttributeContentView>(page =>
        {
            Fill(page);
            page.attributeItemList.AddRangeItem([Owned(EmberStone) with { itemUniqueNo = 1, itemCount = 3 }, Owned(DeepTideStone) with { itemUniqueNo = 2 }]);
            page.attributeItemList.SelectItem(1, true);
        });
        WindowPreview.AddSample<EquipAssignRaceTypeContentView>(page =>
        {
            Fill(page);
            foreach (var race in GlobalResources.instance.monsterRaceData.GetDisplayMobBookElements())
            {
                var bar = page.AddRace(race.name, () => page.resultText.Value = StringTable.GetStringTable(StringTable.TableData.EquipTypeEnhanceUI5, race.name));
                bar.toggle.IsOn = race.id == 1;
            }
            // Wool is covered, with 40 owned for 12 needed, while KiteTail falls short with 1 of
            // 4, so the preview shows both the usual and the lacking colour.
            page.AddMaterialCell(Item(Wool), need: 12, owned: 40);
            page.AddMaterialCell(Item(KiteTail), need: 4, owned: 1);
        });
    }

    static void Fill(AssignContentView page)
    {
        page.chosen.Clear();
        page.costView.DefaultSetting();
        page.costView.SetHaveCostValue(1240);
        page.costView.SetCostValue(85);
        // Added before the list is filled and item 1 is selected, so that this first selection can
        // already reach the handler.
        page.equipItemList.onSelectItem.Add(item => page.chosen.Show(item!.Value, page.equipItemList, ItemDescription.CreateDescription(item.Value.itemElement!)));
        page.equipItemList.AddRangeItem([Owned(LeafBlade) with { itemUniqueNo = 1, upgrade_count = 5 }, Owned(StrawHat) with { itemUniqueNo = 2, upgrade_count = 1 }]);
        page.equipItemList.SelectItem(1, true);
    }
}
