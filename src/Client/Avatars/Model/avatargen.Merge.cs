public static partial class avatargen
{
    public const string boneName_Hips = "Hips", boneName_RightWeapon = "RightWeapon", boneName_LeftWeapon = "LeftWeapon", boneName_LeftForeArm = "LeftForeArm";

    /// <summary>What shines or flies around a part hangs below it under this name.</summary>
    public const string m_effectBaseObjectName = "efc";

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
        SceneObject[] merged = [.. ((SceneObject?[])[parts.bottoms, parts.tops, parts.head, parts.hair, parts.face, .. worn[true]]).OfType<SceneObject>()];
        var sources = merged.SelectMany(part => part.GetAllBelow<MeshRenderer>())
            .Where(source => source.Mesh is { Skeleton: not null } && (parts.isHairWigDisp || source.Object.Name != UpperHair))
            .ToList();
        if (sources.Count > 0)
        {
            var body = rig.Find(boneName_Hips)!.Object.GetOrAdd<MeshRenderer>();
            body.Mesh = MergedMesh.Join([.. sources.Select(source => source.Mesh!)], rig.Skeleton, look);
            body.SharedMaterial = sources[0].SharedMaterial;
            model.Add(new MergedMesh { Mesh = body.Mesh });
        }
        foreach (var part in merged)
            TakeEffects(rig, part);
        AvatarUtil.SetWeapon(rig, Copy(rig, parts.rightWeapon), boneName_RightWeapon, isReversal: false);
        AvatarUtil.SetLeftWeapon(rig, Copy(rig, parts.leftWeapon), look.leftweapon_id_org);
        foreach (var accessory in worn[false])
        {
            var own = Copy(rig, accessory)!;
            AvatarUtil.SetAcce(rig, own);
            AvatarUtil.SetShape(own, model);
        }
        if (look.isPrevModel)
            AvatarUtil.SetPreviewShader(model);
        return model;
    }

    /// <summary>A part of its own, whose lights are on the bones already.</summary>
    static SceneObject? Copy(Rig body, SceneObject? part)
    {
        var own = part.Exists() ? part.Clone() : null;
        AvatarUtil.SetEffectToBone(body, own?.Find(m_effectBaseObjectName));
        return own;
    }

    // The part itself stays as it is: others will wear it, too.
    static void TakeEffects(Rig body, SceneObject part)
    {
        if (part.Find(m_effectBaseObjectName) is not { } effects)
            return;
        var own = effects.Clone();
        AvatarUtil.SetEffectToBone(body, own);
        own.Destroy();
    }
}
