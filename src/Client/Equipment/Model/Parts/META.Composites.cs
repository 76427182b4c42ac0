using static GELM.IntegrateEquip.EquipPart;
using static ItemElement;
using static ItemElement.NewItemSubKind;

namespace GELM.IntegrateEquip;

// Costumes of one piece cover several parts.
public static partial class META
{
    public static IReadOnlyDictionary<NewItemSubKind, NewItemSubKind[]> compositeEquipToItemSubKindsDic { get; } = new Dictionary<NewItemSubKind, NewItemSubKind[]>
    {
        [COMPOSITE_HEAD_TOP] = [HEAD, TOP_BODY],
        [COMPOSITE_TOP_UNDER] = [TOP_BODY, UNDER_BODY],
        [COMPOSITE_HEAD_TOP_UNDER] = [HEAD, TOP_BODY, UNDER_BODY],
        [COMPOSITE_ALL] = [HEAD, TOP_BODY, UNDER_BODY, ACCESSORY],
    };

    /// <summary>The top, under which the server knows such a piece, comes first.</summary>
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
