using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static Sample;

/// <summary>Sample data for the window preview: several blades and coats that are upgraded with the same materials.</summary>
static class BulkSamples
{
    const int Thread = 4030011, Skein = 4030012, Thimble = 4010061, LampDust = 4010031;

    static readonly int[] Gear = [LeafBlade, 2010031, 3010011, StrawHat, 2010041, 3010031, 3010041];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<EquipBulkUpgradeSelectContentView>(FillSelection);
        WindowPreview.AddSample<EquipBulkUpgradeDetailContentView>(FillUpgrade);
        WindowPreview.AddSample<EquipBulkEvolutionDetailContentView>(FillEvolution);
    }

    static void FillSelection(EquipBulkUpgradeSelectContentView page)
    {
        AddBlock(StringTable.TableData.EquipBulkUpgradeUI3).SetData(Gear.Select(Own), Gear.Length, 10, new());
        AddBlock(StringTable.TableData.EquipBulkUpgradeUI4).SetData([], 0, 300, new());

        EquipArousalDetailMaterialItemList AddBlock(StringTable.TableData title)
        {
            var block = EquipArousalDetailMaterialItemList.Create(page.itemListsRoot, StringTable.GetStringTable(title),
                StringTable.GetStringTable(StringTable.TableData.EquipBulkUpgradeUI5), StringTable.GetStringTable(StringTable.TableData.EquipBulkUpgradeUI6), () => { });
            block.tipsButton.Object.Active = false;
            return block;
        }
    }

    static void FillUpgrade(EquipBulkUpgradeDetailContentView page)
    {
        Fill(page.itemList, page.descriptionText);
        ShowCell(page.targetItemCellRoot, new(Own(LeafBlade, 0) with { upgrade_count = 7 }, null, 0, false));
        page.materialScrollController.onLoadCellEvent.Add((cell, index) => cell.Get<ItemCell>()!.SetInfo(
            new(Own(index == 0 ? Thread : Skein, 0) with { itemCount = 12 }, null, 0, false) { upgradeAmount = 20 }, ItemCell.InfoType.upgrade));
        page.materialScrollController.contentCount = 2;
        page.materialScrollController.cellViewCount = 2;
    }

    static void FillEvolution(EquipBulkEvolutionDetailContentView page)
    {
        Fill(page.equipList, page.descriptionText);
        ShowCell(page.recipeItemCellRoot, new(Item(2010013), 0));
        page.evoSuccessItemTitleText.Value = StringTable.GetStringTable(StringTable.TableData.EquipBulkEvolutionUI5, 5);
        page.AddMaterial(Item(Thimble), "Thimble x6", "12", isEnough: true);
        page.AddMaterial(Item(2010012), "Tidecutter +3", "1", isEnough: true).SetChoice(
            NeedText.Mark(StringTable.GetStringTable(StringTable.TableData.EquipBulkEvolutionUI4), false),
            StringTable.GetStringTable(StringTable.TableData.Common_Selection), () => { });
        page.AddMaterial(Item(LampDust), "Lamp dust x3", "1", isEnough: false);
    }

    static void Fill(PriorityList list, Text description)
    {
        list.load = index => (new(Own(Gear[index], index), null, 0, false), index == 2);
        list.Show(Gear.Length);
        description.Value = ItemDescription.GetLocalDescription(Own(LeafBlade, 0)).desc;
    }

    static void ShowCell(SceneObject root, ItemCellDispData data)
    {
        var cell = UIUtil.CreateUI<ItemCell>(ItemCell.path, root);
        cell.Object.Rect.Fill();
        cell.SetInfo(data);
    }

    static Bag Own(int no, int index) => new() { itemNo = no, itemUniqueNo = index + 1, itemCount = 1, upgrade_count = 1 + index };
}
