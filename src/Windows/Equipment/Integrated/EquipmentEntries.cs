/*
 * Registers the menu entries for equipment and costumes, which differ in the group or classic
 * screen that they open.
 */
using System.Runtime.CompilerServices;
using static MainMenuExec;

namespace GELM.IntegrateEquip;

static class EquipmentEntries
{
    [ModuleInitializer]
    internal static void Register()
    {
        // The constant is read when the entry is used, not here, because this runs as soon as the
        // module loads.
        AddEntry(UIManagerKind.EQUIP, () => Open(EquipGroup.Armor, EquipSetManager.UI_TYPE.EQUIP));
        AddEntry(UIManagerKind.AVATAR, () => Open(EquipGroup.AvatarArmor, EquipSetManager.UI_TYPE.AVATAR));
    }

    // Opens the integrated equipment screen or a classic one, depending on a constant.
    static SceneObject Open(EquipGroup group, EquipSetManager.UI_TYPE classic) =>
        GlobalResources.instance.constData.enableIntegrateEquip ? EquipContentViewController.Open(group).Object : EquipSetManager.Create(classic);
}
