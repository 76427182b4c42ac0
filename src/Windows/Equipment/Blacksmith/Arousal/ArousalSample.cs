using System.Runtime.CompilerServices;
using GELM;
using static Sample;

/// <summary>A blade that could be awakened, but for a few crystals.</summary>
static class ArousalSample
{
    const int RiftStone = 4030021;

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<EquipArousalDetailMaterialItemList>(block =>
        block.SetData([Owned(RiftStone) with { itemUniqueNo = 1, itemCount = 3 }, Owned(LeafBlade) with { itemUniqueNo = 2 }], 4, 5));
}
