/*
 * Sets up the costume screen on top of PartsSetController: its slots, titles and sorting. Register
 * gives Create to EquipSetManager for the AVATAR screen. OnStartContent fills the owner list, and
 * a choice there selects the current slot again, so that GetCandidates switches between own and
 * borrowed costumes.
 */
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using static GELM.IntegrateEquip.EquipPart;
using static StringTable.TableData;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The classic costume screen. It lists the costumes in the bag.</summary>
public sealed partial class AvatarSetController : PartsSetController
{
    public override string frameTitle => StringTable.GetStringTable(AvatarSelectUI1);

    protected override EquipPart[] partsSort { get; } =
    [
        AvatarRightWeapon, AvatarLeftWeapon, AvatarHead, AvatarTop, AvatarBottom, AvatarAccessory1, AvatarAccessory2, AvatarAccessory3, AvatarAccessory4,
        AvatarAccessory6, AvatarAccessory7, AvatarAccessory8, AvatarAccessory5,
    ];

    protected override SortKind[] sorts { get; } = [SortKind.CATEGORY];

    protected override StringTable.TableData setName => AvatarChangeUI28;

    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.AvatarChangeSelectWindow;

    [ModuleInitializer]
    internal static void Register() => EquipSetManager.AddScreen(EquipSetManager.UI_TYPE.AVATAR, Create<AvatarSetController>);

    /// <summary>
    /// Limits only the accessory slots 1 to 4. With an expansion of 2, the offsets 0 and 1 pass, so
    /// slots 1 and 2 are shown and 3 and 4 are not.
    /// </summary>
    protected override bool IsShown(EquipPart part) => base.IsShown(part)
        && (part is not (>= AvatarAccessory1 and <= AvatarAccessory4) || part - AvatarAccessory1 < Constants.avatarAccessoriesExpansion);

    public override void OnStartContent(CategoryInfo info)
    {
        base.OnStartContent(info);
        view.ownerDropDown.AddOptions([StringTable.GetStringTable(AvatarChangeUI26), StringTable.GetStringTable(AvatarChangeUI27)]);
        // Ignores the new value, as GetCandidates reads it from the list itself.
        view.ownerDropDown.OnValueChanged.Add(_ => SelectParts(selectingParts));
    }
}
