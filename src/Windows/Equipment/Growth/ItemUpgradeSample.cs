/*
 * Registers, when the module loads, a filler that puts a made-up blade and its level text on the
 * upgrade page for the window preview.
 */
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static Sample;

/// <summary>Sample data for the window preview: a blade that is being upgraded.</summary>
static class ItemUpgradeSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<ItemUpgradeContentView>(Fill);

    static void Fill(ItemUpgradeContentView feeding)
    {
        var cell = UIUtil.CreateUI<ItemCell>(ItemCell.path, feeding.targetCellContainer);
        cell.Object.Rect.Fill();
        cell.SetInfo(new(new Bag { itemNo = LeafBlade, upgrade_count = 4, atkToPlayer = 9, atkToMob = 9 }, null, 0, false));
        // Level 4 is above the earlier 3, so the 4 turns green in "Lv4/10 (40%)".
        feeding.currentLevelText.Value = LevelText.Of(4, 10, 40, before: 3);
    }
}
