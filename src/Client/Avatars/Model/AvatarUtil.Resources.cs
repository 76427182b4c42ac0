using static ItemElement.NewItemSubKind;

public partial class AvatarUtil
{
    /// <summary>Returns the paths of all models that an appearance needs, without duplicates.</summary>
    public static List<string> GetResourceList(AvatarDisplay avatarDisplay, bool useLowQuality)
    {
        var paths = new List<string>();
        ItemElement? Item(int itemNo) => GlobalResources.instance.itemData.Find(itemNo);
        void Add(string? path)
        {
            path += useLowQuality && path?.Length > 0 ? "_low" : "";
            if (path.Length > 0 && !paths.Contains(path))
                paths.Add(path);
        }
        void AddItem(ItemElement? item) => Add(item?.GetModelPath(avatarDisplay.sex_no));

        var tops = Item(avatarDisplay.tops_id_org);
        var head = Item(avatarDisplay.head_id_org);
        AddItem(tops);
        var covers = paths.Count > 0 ? tops!.itemsubKind : default;
        var coversHead = covers is COMPOSITE_HEAD_TOP_UNDER or COMPOSITE_ALL or COMPOSITE_HEAD_TOP;
        if (covers is not (COMPOSITE_HEAD_TOP_UNDER or COMPOSITE_ALL or COMPOSITE_TOP_UNDER))
            AddItem(Item(avatarDisplay.bottoms_id_org));
        if (!coversHead)
            AddItem(head);
        foreach (var accessory in (int[])[avatarDisplay.acce1_id_org, avatarDisplay.acce2_id_org, avatarDisplay.acce3_id_org, avatarDisplay.acce4_id_org,
            avatarDisplay.acce5_id_org, avatarDisplay.acce6_id_org, avatarDisplay.acce7_id_org, avatarDisplay.acce8_id_org])
            AddItem(Item(accessory));

        if ((coversHead ? tops : head) is { isHairDisp: 1 } || !coversHead && avatarDisplay.head_id_org == 0)
            Add(GlobalResources.instance.charaHairTypeList.Find(avatarDisplay.hair_id_org)?.resourcePath);
        Add(GlobalResources.instance.charaFaceTypeList.Find(avatarDisplay.face_id_org)?.resourcePath);

        var right = Item(avatarDisplay.rightweapon_id_org);
        var left = Item(avatarDisplay.leftweapon_id_org);
        AddItem(right);
        if (right is { dualEquip: true } && left is { dualEquip: true } or { isShield: true })
            AddItem(left);
        return paths;
    }
}
