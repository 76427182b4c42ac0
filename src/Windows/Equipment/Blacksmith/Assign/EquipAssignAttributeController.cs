/*
 * Offers the element window in two modes, each registered as a menu command of its own. Create
 * sets the mode together with the matching data controller, and the mode then decides the opening
 * notice and the condition for entry.
 */
using System.Runtime.CompilerServices;
using Equip;
using static CommonUtilBase;
using static StringTable.TableData;

namespace GELM;

/// <summary>Gives an element to equipment in the bag, worn or not. The strongest stones have a mode of their own.</summary>
public sealed class EquipAssignAttributeController : AttributeWindowController
{
    bool isExtraMode;

    protected override StringTable.TableData? notice => isExtraMode ? ElementGranrUI15 : null;

    [ModuleInitializer]
    internal static void Register()
    {
        UpgradeUISelectMenu.Add(EquipUpgradeCommand.LegacyElementAssign, ElementGranrUI2, () => Create(isExtraMode: false));
        UpgradeUISelectMenu.Add(EquipUpgradeCommand.ExtraElementAssign, ElementGranrUI14, () => Create(isExtraMode: true));
    }

    public static EquipAssignAttributeController Create(bool isExtraMode)
    {
        var window = Create<EquipAssignAttributeController>(null);
        window.isExtraMode = isExtraMode;
        window.dataController = isExtraMode ? new EqExtraAssignAttributeDataController() : new EqAssignAttributeDataController();
        return window;
    }

    /// <summary>
    /// Without a jobElement the comparison is false, so the extra mode is refused then as well.
    /// </summary>
    protected override string? GetRefusal() => !isExtraMode ? base.GetRefusal()
        : PlayerController.inst.jobElement?.jobRank >= EquipUpgradeUtil.RankOfStrongElements ? null : Text(BlacksmithFunctionLimitUI9);

    /// <summary>
    /// Warns only if an existing element gives way to a different one. A piece whose
    /// GetElementLevel1 is 0, or a mere change of level, yields no warning.
    /// </summary>
    protected override IEnumerable<string> GetWarnings(ElementType old, ElementType given) =>
        GetElementLevel1(old) != 0 && GetElementLevel1(old) != GetElementLevel1(given)
            ? [$"<color=#ff0000>{Text(ElementGranrUI6, GetElementTypeName(old))}</color>"]
            : [];
}
