using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the soul orbs that can still grow, and the equipment with such in its slots.</summary>
public sealed class GrowSoulOrbTargetSelectWindowController : GrowthTargetSelectController
{
    readonly GrowSoulOrbDataController dataController = new();

    public override string frameTitle => StringTable.GetStringTable(GrowSoulOrbUI2);

    protected override StringTable.TableData commandText => GrowSoulOrbUI5;

    protected override InventoryType[] inventories => dataController.InventoryTypes;

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.GrowSoulOrb, UpgradeUISelectUI6, () => Create(null));

    public static GrowSoulOrbTargetSelectWindowController Create(FrameWindowNavigation? navi) => Create<GrowSoulOrbTargetSelectWindowController>(navi);

    protected override string? GetRefusal() => GrowSoulOrbFlow.GetRefusal();

    protected override IEnumerator Load(Action<ConsumableEquipChecker> checker)
    {
        checker(dataController.EquipChecker);
        yield return dataController.Initialize();
    }

    protected override List<Bag> GetTargets(InventoryType type) => dataController.GetTargetItemList(type);

    protected override IEnumerator Improve(Action<bool> result, Bag item) => GrowSoulOrbFlow.Feed(result, item, dataController, frameWindowNavigation);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        dataController.Dispose();
    }
}
