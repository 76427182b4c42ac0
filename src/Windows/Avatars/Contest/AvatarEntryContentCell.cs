/*
 * Turns an appearance into text rows, each with the name of a part and of what is worn there. The
 * Create method for a whole appearance goes through the parts in display order and calls one of
 * two overloads: one looks up hair, face and colours in their own tables, the other looks up
 * items. Both add no row when they find no name, and both leave the building of the row to
 * CreateCell.
 */
using static EquipListResponsePacket;
using static ItemElement;

/// <summary>Row for one part of a character's appearance, such as the hair or a hat, with its name.</summary>
public sealed class AvatarEntryContentCell : Component
{
    [Bound] Text _partNameLabel = null!, _itemNameLabel = null!;

    public Text partNameLabel => _partNameLabel;
    public Text itemNameLabel => _itemNameLabel;
}

/// <summary>Creates the rows that name all parts of an appearance.</summary>
public sealed class AvatarEntryContentCellController : Component
{
    /// <summary>
    /// Set by CreateCell right after the controller is added, and null before that.
    /// </summary>
    public AvatarEntryContentCell contentView { get; private set; } = null!;

    /// <summary>Adds the rows for a whole appearance. A single costume can cover several parts.</summary>
    public static void Create(AvatarDisplay look, SceneObject parent)
    {
        var items = GlobalResources.instance.itemData;
        Create(OtherParts.Hair, look.hair_id_org, parent);
        Create(OtherParts.HairColor, look.hair_color_id_org, parent);
        Create(OtherParts.Faice, look.face_id_org, parent);
        Create(OtherParts.SkinColor, look.body_color_id_org, parent);
        Create(AvatarParts.Right, look.rightweapon_id_org, parent);
        // The left hand gets a row only if the right-hand item is known and is not two-handed.
        if (items.Find(look.rightweapon_id_org) is { isTwoHandWeapon: false })
            Create(AvatarParts.Left, look.leftweapon_id_org, parent);
        // The kind of the top tells which other parts it covers, and covered parts show the name
        // of the top. With COMPOSITE_TOP_UNDER, top and under both name the costume, while the
        // head keeps its own item. Without a known top, covers is null and the parts name their
        // own items.
        var covers = items.Find(look.tops_id_org)?.itemsubKind;
        Create(AvatarParts.Head, covers is NewItemSubKind.COMPOSITE_HEAD_TOP or NewItemSubKind.COMPOSITE_HEAD_TOP_UNDER or NewItemSubKind.COMPOSITE_ALL
            ? look.tops_id_org : look.head_id_org, parent);
        Create(AvatarParts.Top, look.tops_id_org, parent);
        Create(AvatarParts.Under, covers is NewItemSubKind.COMPOSITE_TOP_UNDER or NewItemSubKind.COMPOSITE_HEAD_TOP_UNDER or NewItemSubKind.COMPOSITE_ALL
            ? look.tops_id_org : look.bottoms_id_org, parent);
        // This kind also covers the accessories: one accessory row names the costume, and the
        // separate accessories are not listed.
        if (covers == NewItemSubKind.COMPOSITE_ALL)
        {
            Create(AvatarParts.Accessory1, look.tops_id_org, parent);
            return;
        }
        // Counts up even when an accessory gives no row, so the third ID keeps the third part name
        // if the second is empty. This needs the accessory values of AvatarParts to follow each
        // other in the order of the IDs.
        var accessory = AvatarParts.Accessory1;
        foreach (var item in (int[])[look.acce1_id_org, look.acce2_id_org, look.acce3_id_org, look.acce4_id_org, look.acce5_id_org, look.acce6_id_org,
            look.acce7_id_org, look.acce8_id_org])
            Create(accessory++, item, parent);
    }

    /// <summary>Returns null if no hairstyle, face or colour has this ID.</summary>
    public static AvatarEntryContentCellController? Create(OtherParts part, int id, SceneObject parent)
    {
        var tables = GlobalResources.instance;
        // An unknown ID or a part other than these four leaves the name null, and then no row is
        // made.
        var name = part switch
        {
            OtherParts.Hair => tables.charaHairTypeList.Find(id)?.name,
            OtherParts.Faice => tables.charaFaceTypeList.Find(id)?.name,
            OtherParts.HairColor => tables.charaHairColorList.Find(id)?.name,
            OtherParts.SkinColor => tables.charaSkinColorList.Find(id)?.name,
            _ => null,
        };
        return name is null ? null : CreateCell(AvatarUtil.NameOfPart(part), name, parent);
    }

    /// <inheritdoc cref="Create(OtherParts, int, SceneObject)"/>
    public static AvatarEntryContentCellController? Create(AvatarParts part, int itemNo, SceneObject parent) =>
        GlobalResources.instance.itemData.Find(itemNo) is { isAvatar: true } item ? CreateCell(AvatarUtil.NameOfPart(part), item.jpName, parent) : null;

    public static AvatarEntryContentCellController CreateCell(string partName, string itemName, SceneObject parent)
    {
        var row = UIUtil.CreateUI<AvatarEntryContentCell>("GELM/AvatarContest/AvatarEntryContentCell", parent);
        row.partNameLabel.Value = partName;
        row.itemNameLabel.Value = itemName;
        var controller = row.Object.GetOrAdd<AvatarEntryContentCellController>();
        controller.contentView = row;
        return controller;
    }
}
