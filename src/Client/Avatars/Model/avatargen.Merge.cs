using static EquipSite;

public static partial class avatargen
{
    public const string boneName_Hips = "Hips", boneName_RightWeapon = "RightWeapon", boneName_LeftWeapon = "LeftWeapon";
    const string boneName_LeftForeArm = "LeftForeArm";

    /// <summary>The upper part of a hair style, which hats press flat.</summary>
    const string UpperHair = "hairdel";

    /// <summary>Accessories that are worn on the skin bend with it.</summary>
    const string SkinAccessory = "_skin";

    /// <summary>Joins the parts to one body on the skeleton that all share, in the colours of the look, and puts the rest on its bones.</summary>
    static SceneObject AvatarMerge(AvatarDisplay look, Parts parts)
    {
        var model = GetNullAvatarModel();
        if (model.Get<Rig>() is not { } rig)
            return model;
        var worn = parts.accessories.ToLookup(part => part.Name.Contains(SkinAccessory, StringComparison.Ordinal));
        var sources = ((SceneObject?[])[parts.bottoms, parts.tops, parts.head, parts.hair, parts.face, .. worn[true]])
            .OfType<SceneObject>()
            .SelectMany(part => part.GetAllBelow<MeshRenderer>())
            .Where(source => source.Mesh is { Skeleton: not null } && (parts.isHairWigDisp || source.Object.Name != UpperHair))
            .ToList();
        if (sources.Count > 0)
        {
            var body = rig.Find(boneName_Hips)!.Object.GetOrAdd<MeshRenderer>();
            body.Mesh = MergedMesh.Join([.. sources.Select(source => source.Mesh!)], rig.Skeleton, look);
            body.SharedMaterial = sources[0].SharedMaterial;
            model.Add(new MergedMesh { Mesh = body.Mesh });
        }
        Hold(rig, parts.rightWeapon, boneName_RightWeapon, RightHand);
        var isShield = GlobalResources.instance.itemData.Find(look.leftweapon_id_org) is { isShield: true };
        Hold(rig, parts.leftWeapon, isShield ? boneName_LeftForeArm : boneName_LeftWeapon, LeftHand);
        foreach (var accessory in worn[false])
            PutOn(rig, accessory);
        return model;
    }

    /// <summary>Weapons are made for the right hand; the left one holds their mirror image.</summary>
    static void Hold(Rig rig, SceneObject? weapon, string bone, EquipSite hand)
    {
        if (weapon.Exists() && rig.Find(bone) is { } place)
            weapon.Clone(place.Object).Transform.Place(Vector3.Zero, Quaternion.Identity, hand == LeftHand ? new(-1, 1, 1) : Vector3.One);
    }

    /// <summary>An accessory names the bone that carries it by its first child of such a name.</summary>
    static void PutOn(Rig rig, SceneObject accessory)
    {
        var bone = accessory.Children.Select(child => rig.Find(child.Name)).FirstOrDefault(found => found is not null) ?? rig.Find(boneName_Hips);
        accessory.Clone(bone!.Object).Transform.Place(Vector3.Zero, Quaternion.Identity, accessory.Transform.LocalScale);
    }
}
