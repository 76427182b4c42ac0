using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace GELM;

/// <summary>Gives an element to what is worn, and tells when that makes or breaks a body of one element.</summary>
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

    /// <param name="data">What can get an element.</param>
    /// <param name="isEndClose">Whether the window is done after one attempt.</param>
    /// <param name="navigation">The windows on which it opens.</param>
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
        // A weapon for both hands is what the other hand holds as well.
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

    // Only the same element in the same strength takes effect. Without any element there is none to be lost.
    static bool IsUniform(ElementType[] elements) => elements[0] != ElementType.Unattributed1 && elements.Distinct().Count() == 1;
}
