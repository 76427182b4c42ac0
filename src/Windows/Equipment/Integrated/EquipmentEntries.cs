using System.Runtime.CompilerServices;
using static MainMenuExec;

namespace GELM.IntegrateEquip;

static class EquipmentEntries
{
    [ModuleInitializer]
    internal static void Register()
    {
        AddEntry(UIManagerKind.EQUIP, () => EquipContentViewController.Open(EquipGroup.Armor).Object);
        AddEntry(UIManagerKind.AVATAR, () => EquipContentViewController.Open(EquipGroup.AvatarArmor).Object);
    }
}
