using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace GELM;

/// <summary>
/// Gives an element to worn equipment. Players are told if all their weapons and clothes share one element afterwards, or no longer do.
/// </summary>
public sealed class AssignAttributeController : AttributeWindowController
{
    static readonly EquipParts[] body = [EquipParts.Right, EquipParts.Left, EquipParts.Head, EquipParts.Top, EquipParts.Under];

    protected override StringTable.TableData? notice => ElementGranrUI18;

    [ModuleInitializer]
    internal static void Register()
    {
        UpgradeUISelectMenu.Add(EquipUpgradeCommand.ElementAssign, ElementGranrUI2, () => Create(new(), isEndClose: false, null));
        GrowthCommands.Add(EquipUpgradeCommand.ElementAssign, ElementGranrUI2, EquipUpgradeUtil.EquipElementAssign);
    }

    /// <param name="data">Equipment that can get an element.</param>
    /// <param name="isEndClose">Whether the window closes after one attempt.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static AssignAttributeController Create(AssignAttributeDataController data, bool isEndClose, FrameWindowNavigation? navigation)
    {
        var window = Create<AssignAttributeController>(navigation);
        window.dataController = data;
        window.isEndClose = isEndClose;
        return window;
    }

    protected override IEnumerable<string> GetWarnings(ElementType old, ElementType given)
    {
        var worn = dataController.GetWorn();
        // A weapon for both hands counts for the left hand as well.
        if (worn.TryGetValue(EquipParts.Right, out var weapon) && weapon.itemElement is { isTwoHandWeapon: true })
            worn[EquipParts.Left] = weapon;
        if (!body.All(worn.ContainsKey))
            return [];
        var elements = Array.ConvertAll(body, part => CommonUtilBase.GetElementTypeByBuffItem(worn[part].element));
        var changed = Array.ConvertAll(body, part => worn[part].itemUniqueNo == target.itemUniqueNo ? given : CommonUtilBase.GetElementTypeByBuffItem(worn[part].element));
        return (IsUniform(elements), IsUniform(changed)) switch
        {
            (false, true) => [Text(ElementGranrUI20)],
            (true, false) => [Text(ElementGranrUI19)],
            _ => [],
        };
    }

    // The bonus for sharing one element needs the same strength on every piece. Without any element there is no bonus to lose.
    static bool IsUniform(ElementType[] elements) => elements[0] != ElementType.Unattributed1 && elements.Distinct().Count() == 1;
}
