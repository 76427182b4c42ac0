using static GELM.IntegrateEquip.EquipPart;
using static ItemElement;
using static ItemElement.NewItemSubKind;

namespace GELM.IntegrateEquip;

// One-piece costumes that cover several equipment slots, such as a dress with a hood.
public static partial class META
{
    public static IReadOnlyDictionary<NewItemSubKind, NewItemSubKind[]> compositeEquipToItemSubKindsDic { get; } = new Dictionary<NewItemSubKind, NewItemSubKind[]>
    {
        [COMPOSITE_HEAD_TOP] = [HEAD, TOP_BODY],
        [COMPOSITE_TOP_UNDER] = [TOP_BODY, UNDER_BODY],
        [COMPOSITE_HEAD_TOP_UNDER] = [HEAD, TOP_BODY, UNDER_BODY],
        [COMPOSITE_ALL] = [HEAD, TOP_BODY, UNDER_BODY, ACCESSORY],
    };

    /// <summary>
    /// Equipment slots that each type of one-piece costume covers. The upper body comes first, because the server stores such a costume
    /// there.
    /// </summary>
    public static IReadOnlyDictionary<NewItemSubKind, EquipPart[]> compositeEquipToEquipPartsDic { get; } = new Dictionary<NewItemSubKind, EquipPart[]>
    {
        [COMPOSITE_HEAD_TOP] = [AvatarTop, AvatarHead],
        [COMPOSITE_TOP_UNDER] = [AvatarTop, AvatarBottom],
        [COMPOSITE_HEAD_TOP_UNDER] = [AvatarTop, AvatarHead, AvatarBottom],
        [COMPOSITE_ALL] = [AvatarTop, AvatarHead, AvatarBottom, AvatarAccessory1, AvatarAccessory2, AvatarAccessory3, AvatarAccessory4,
            AvatarAccessory5, AvatarAccessory6, AvatarAccessory7, AvatarAccessory8],
    };

    public static NewItemSubKind[] CompositeEquipToItemSubKinds(NewItemSubKind subKind) => compositeEquipToItemSubKindsDic.GetValueOrDefault(subKind) ?? [subKind];
    public static EquipPart[] CompositeEquipToEquipParts(NewItemSubKind subKind) => compositeEquipToEquipPartsDic.GetValueOrDefault(subKind) ?? [];
    public static EquipPart[] CompositeEquipToEquipParts(ItemElement? item) => item is null ? [] : CompositeEquipToEquipParts(item.itemsubKind);

    public static bool CheckCompositeAvatar(NewItemKind kind, NewItemSubKind subKind) => compositeEquipToEquipPartsDic.ContainsKey(subKind);
}
