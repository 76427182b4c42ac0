/*
 * Sets up the base extraction window with requests that yield case items for the improvements
 * taken off. The base class does the asking, sending and reporting; this class only provides the
 * texts, the data controller and the steps it works through.
 */
using static StringTable.TableData;

namespace GELM.EquipExtractAttribute;

/// <summary>Moves the improvements of equipment into items that can be put into cases.</summary>
public sealed class ExtractUpgradeOrbWindowController : ExtractUpgradeWindowController
{
    public override string frameTitle => StringTable.GetStringTable(ExtraceUpgradeUI3);

    /// <summary>
    /// The initializer creates one instance per window. The base class loads, lists, refreshes and
    /// disposes through this property, so an expression body, which would build a new controller at
    /// each access, would break it.
    /// </summary>
    protected override ExtractUpgradeDataController dataController { get; } = new ExtractUpgradeOrbDataController();

    protected override StringTable.TableData question => ExtraceUpgradeUI5;

    /// <summary>
    /// The texts must belong to the request beside them, because the base class takes both from the
    /// same Step.
    /// </summary>
    protected override Step[] steps { get; } =
    [
        new(ExtractUpgradeDataController.HasArousal,
            (answer, uid) => CommonApi.GrowthRemoveStart<ArosalRemoveGainCaseItemResponsePacket>(answer, new ArosalRemoveGainCaseItemRequestPacket(uid)),
            ExtractUpgradeArousalOrbSuccess, ExtractUpgradeArousalOrbFail),
        new(ExtractUpgradeDataController.HasLimitOver,
            (answer, uid) => CommonApi.GrowthRemoveStart<LimitOverRemoveGainCaseItemResponsePacket>(answer, new LimitOverRemoveGainCaseItemRequestPacket(uid)),
            ExtractUpgradeLimitOverOrbSuccess, ExtractUpgradeLimitOverOrbFail),
        new(ExtractUpgradeDataController.HasRefine,
            (answer, uid) => CommonApi.GrowthRemoveStart<RefineRemoveGainCaseItemResponsePacket>(answer, new RefineRemoveGainCaseItemRequestPacket(uid)),
            ExtractUpgradeRefineOrbSuccess, ExtractUpgradeRefineOrbFail),
    ];

    public static ExtractUpgradeOrbWindowController Create(bool isEndClose) => Create<ExtractUpgradeOrbWindowController>(isEndClose);
}
