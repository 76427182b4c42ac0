using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: a blade that lacks only a few crystals to be awakened.</summary>
static class ArousalSample
{
    const int RiftStone = 4030021, Crystal = 4030031, Tidecutter = 2010012;

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<EquipArousalDetailMaterialItemList>(block =>
            block.SetData([Owned(RiftStone) with { itemUniqueNo = 1, itemCount = 3 }, Owned(LeafBlade) with { itemUniqueNo = 2 }], 4, 5));
        WindowPreview.AddSample(EquipArousalContentView.path, Open);
        WindowPreview.AddSample(EquipArousalDetailContentView.path, Open);
    }

    static EquipArousalDetailController Open()
    {
        var data = new EquipArousalDetailData(Owned(Tidecutter) with { itemUniqueNo = 1, upgrade_count = 10, arousal_count = 2 });
        data.places.AddToList(
        [
            Owned(LeafBlade) with { itemUniqueNo = 2, upgrade_count = 10 },
            Owned(RiftStone) with { itemUniqueNo = 3, itemCount = 12 },
            Owned(Crystal) with { itemUniqueNo = 4, itemCount = 2 },
        ], InventoryType.BAG);
        data.TakeStock(1240);
        return EquipArousalDetailController.Create(_ => { }, data, null);
    }
}
