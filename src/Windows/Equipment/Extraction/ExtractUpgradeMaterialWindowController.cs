/*
 * Supplies the texts, the data controller and the requests with which the base window turns
 * improvements into materials. The base class goes through the steps for the chosen item and sends
 * those whose check applies. Register ties the window to an NPC service when the module loads.
 */
using System.Runtime.CompilerServices;
using static StringTable.TableData;

namespace GELM.EquipExtractAttribute;

/// <summary>Turns items that hold extracted improvements back into materials.</summary>
public sealed class ExtractUpgradeMaterialWindowController : ExtractUpgradeWindowController
{
    public override string frameTitle => StringTable.GetStringTable(ExtraceUpgradeUI4);

    protected override ExtractUpgradeDataController dataController { get; } = new ExtractUpgradeMaterialDataController();

    protected override StringTable.TableData question => ExtraceUpgradeUI2;

    /// <summary>
    /// The array order is the order of the requests and of the lines in the result text. An item
    /// that only has a refine skips the first two steps.
    /// </summary>
    protected override Step[] steps { get; } =
    [
        new(ExtractUpgradeDataController.HasArousal,
            (answer, uid) => CommonApi.GrowthRemoveStart<ArosalRemoveResponsePacket>(answer, new ArosalRemoveRequestPacket(uid)),
            ExtractUpgradeArousalSuccess, ExtractUpgradeArousalFail),
        new(ExtractUpgradeDataController.HasLimitOver,
            (answer, uid) => CommonApi.GrowthRemoveStart<LimitOverRemoveResponsePacket>(answer, new LimitOverRemoveRequestPacket(uid)),
            ExtractUpgradeLimitOverSuccess, ExtractUpgradeLimitOverFail),
        new(ExtractUpgradeDataController.HasRefine,
            (answer, uid) => CommonApi.GrowthRemoveStart<RefineRemoveResponsePacket>(answer, new RefineRemoveRequestPacket(uid)),
            ExtractUpgradeRefineSuccess, ExtractUpgradeRefineFail),
    ];

    public static ExtractUpgradeMaterialWindowController Create(bool isEndClose) => Create<ExtractUpgradeMaterialWindowController>(isEndClose);

    /// <summary>
    /// A module initializer is run by the runtime, so no code has to call it. With isEndClose
    /// false, the window stays open for further items.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.ExtraUpgradeExtractMaterial, _ => Create(isEndClose: false).Object, isRestricted: true);
}
