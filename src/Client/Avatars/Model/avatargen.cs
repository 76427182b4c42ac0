using System.Collections;
using static AssetBundleManager;
using static ItemElement.NewItemSubKind;

/// <summary>Builds character models from descriptions of their appearance.</summary>
public static class avatargen
{
    public const string boneName_Hips = "Hips", boneName_RightWeapon = "RightWeapon", boneName_LeftWeapon = "LeftWeapon", boneName_LeftForeArm = "LeftForeArm";

    /// <summary>Name of the child object that contains the visual effects of a body part.</summary>
    public const string m_effectBaseObjectName = "efc";

    /// <summary>Names of the two hair meshes in a model: one for characters without a hat, one for hair under a hat.</summary>
    const string BareHair = "hairdel", HairUnderHat = "hairhat";

    /// <summary>Text in the names of accessories that deform together with the skin.</summary>
    const string SkinAccessory = "_skin";

    /// <summary>Value for the sex of an empty appearance, which shows no character.</summary>
    public const int EmptyAvatarSexNo = -1;

    const string
        m_baseGOTemplate = "avatar/base/cm_0001_base",
        maleTempAvatarPath = "avatar/m/m_cm_0006/m_m1_0006_ctb",
        femaleTempAvatarPath = "avatar/f/f_cm_0006/f_m1_0006_ctb";

    static SceneObject? baseGOTemplate, maleTempAvatarMaster, femaleTempAvatarMaster;

    public static void Init()
    {
    }

    /// <summary>Loads the skeleton that all characters share, and the placeholder models.</summary>
    public static IEnumerator PrepareLODObjectTask()
    {
        yield return LoadResident(m_baseGOTemplate, found => baseGOTemplate = found);
        yield return LoadResident(maleTempAvatarPath, found => maleTempAvatarMaster = found);
        yield return LoadResident(femaleTempAvatarPath, found => femaleTempAvatarMaster = found);
    }

    /// <summary>Creates an empty body that consists only of the skeleton.</summary>
    public static SceneObject GetNullAvatarModel() => baseGOTemplate.Exists() ? baseGOTemplate.Clone() : new SceneObject("nobody");

    /// <summary>Creates a placeholder model, for characters whose own model is not ready or not needed.</summary>
    public static SceneObject GetTempAvatarModel(int sexNo)
    {
        var master = sexNo switch { 0 => maleTempAvatarMaster, 1 => femaleTempAvatarMaster, _ => null };
        return master.Exists() ? master.Clone() : GetNullAvatarModel();
    }

    static TaskHandle LoadResident(string path, Action<SceneObject?> found) =>
        AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => found(asset as SceneObject), path, LoadPriority.Interrupt, CacheLifeTime.Resident);

    /// <summary>
    /// Merges all parts into one body with the shared skeleton and the appearance's colours. Weapons and accessories are attached to the
    /// body's bones.
    /// </summary>
    static SceneObject AvatarMerge(AvatarDisplay look, Parts parts)
    {
        var model = GetNullAvatarModel();
        if (model.Get<Rig>() is not { } rig)
            return model;
        var worn = parts.accessories.ToLookup(part => part.Name.Contains(SkinAccessory, StringComparison.Ordinal));
        SceneObject[] merged = [.. ((SceneObject?[])[parts.bottoms, parts.tops, parts.head, parts.hair, parts.face, .. worn[true]]).OfType<SceneObject>()];
        var sources = merged.SelectMany(part => part.GetAllBelow<MeshRenderer>())
            .Where(source => source.Mesh is { Skeleton: not null } && source.Mesh.Name != (parts.isHairWigDisp ? HairUnderHat : BareHair))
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

    /// <summary>Copies a part, such as a weapon, and attaches its visual effects to the bones of the body.</summary>
    static SceneObject? Copy(Rig body, SceneObject? part)
    {
        var own = part.Exists() ? part.Clone() : null;
        AvatarUtil.SetEffectToBone(body, own?.Find(m_effectBaseObjectName));
        return own;
    }

    // Attaches copies of a part's effects to the body. The part itself is not changed, because other characters use it too.
    static void TakeEffects(Rig body, SceneObject part)
    {
        if (part.Find(m_effectBaseObjectName) is not { } effects)
            return;
        var own = effects.Clone();
        AvatarUtil.SetEffectToBone(body, own);
        own.Destroy();
    }

    /// <summary>The loaded models from which a character's model is built.</summary>
    sealed class Parts
    {
        public SceneObject? tops, bottoms, head, hair, face, rightWeapon, leftWeapon;
        public readonly List<SceneObject> accessories = [];

        /// <summary>Whether the hair has its full shape. False if the character wears a hat that presses it down.</summary>
        public bool isHairWigDisp = true;
    }

    /// <summary>Builds the model of an appearance. Calls back with null if a part cannot be loaded or the character is gone.</summary>
    public static TaskHandle? AvatarGenerateStart(Action<SceneObject?, AvatarDisplay> act, AvatarDisplay look, SceneObject? ownerPlayer,
        bool useLowQuality, bool isForceLoad, bool isLevelMaxBonus) =>
        CommonUtilBase.StartCoroutine(AvatarGenerateTask(act, look.Clone(), ownerPlayer, useLowQuality, isForceLoad, isLevelMaxBonus));

    public static IEnumerator AvatarGenerateTask(Action<SceneObject?, AvatarDisplay> act, AvatarDisplay look, SceneObject? ownerPlayer,
        bool useLowQuality, bool isForceLoad, bool isLevelMaxBonus)
    {
        if (!baseGOTemplate.Exists())
            yield return PrepareLODObjectTask();

        var parts = new Parts();
        var error = "";
        IEnumerator Load(string path, Action<SceneObject> found)
        {
            SceneObject? part = null;
            yield return AssetBundleManager.instance.LoadAssetBundleObject((problem, asset) =>
            {
                part = asset as SceneObject;
                error = part is null ? problem ?? "Error" : "";
            }, useLowQuality ? path + "_low" : path, isForceLoad ? LoadPriority.Interrupt : LoadPriority.Normal, CacheLifeTime.Scene);
            if (part is null)
                yield break;
            yield return LoadEffects(part, path);
            found(part);
        }

        foreach (var (path, found) in PartsOf(look, parts, isLevelMaxBonus))
        {
            if (path.Length > 0)
                yield return Load(path, found);
            if (error.Length > 0 || !ownerPlayer.Exists())
            {
                act(null, look);
                yield break;
            }
        }
        act(AvatarMerge(look, parts), look);
    }

    // Loads the visual effects of a part. They are in a separate file, which is named after the part.
    static IEnumerator LoadEffects(SceneObject part, string path)
    {
        var effects = $"{GameConstants.RESOURCE_PATH_EFFECT}worn/{path[(path.LastIndexOf('/') + 1)..]}";
        if (part.Find(m_effectBaseObjectName) is not null || !AssetBundleManager.instance.Exists(effects))
            yield break;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
        {
            // Stops if another request has added the effects in the meantime.
            if (asset is not SceneObject lights || part.Find(m_effectBaseObjectName) is not null)
                return;
            var own = lights.Clone(part);
            own.Name = m_effectBaseObjectName;
            own.Active = true;
        }, effects, LoadPriority.Normal, CacheLifeTime.Scene);
    }

    /// <summary>Returns the parts to load. Their order matters, because some parts decide whether others are visible.</summary>
    static IEnumerable<(string Path, Action<SceneObject> Found)> PartsOf(AvatarDisplay look, Parts parts, bool isLevelMaxBonus)
    {
        var usual = AvatarUtilBase.GetDefaultAvatar(look.sex_no);
        string PathOf(ItemElement? item) => item?.GetModelPath(look.sex_no) ?? "";
        void Wear(ItemElement? item) => parts.isHairWigDisp &= item?.isHairWigDisp ?? true;

        var tops = Available(look.tops_id_org, usual?.tops_id_org);
        var covers = PathOf(tops).Length > 0 ? tops!.itemsubKind : default;
        var coversHead = covers is COMPOSITE_HEAD_TOP_UNDER or COMPOSITE_ALL or COMPOSITE_HEAD_TOP;
        var coversLegs = covers is COMPOSITE_HEAD_TOP_UNDER or COMPOSITE_ALL or COMPOSITE_TOP_UNDER;
        if (PathOf(tops).Length > 0)
            Wear(tops);
        yield return (PathOf(tops), part => parts.tops = part);

        var bottoms = Available(look.bottoms_id_org, usual?.bottoms_id_org);
        Wear(bottoms);
        if (!coversLegs)
            yield return (PathOf(bottoms), part => parts.bottoms = part);

        var head = Available(look.head_id_org, usual?.head_id_org);
        if (look.head_id_org != 0)
        {
            Wear(head);
            if (!coversHead)
                yield return (PathOf(head), part => parts.head = part);
        }

        var aroundHead = coversHead ? tops : head;
        if (aroundHead is null or { isFaceDisp: true })
            yield return (PartPath(GlobalResources.instance.charaFaceTypeList, look.face_id_org, usual?.face_id_org), part => parts.face = part);

        var hidesHair = false;
        foreach (var id in (int[])[look.acce1_id_org, look.acce2_id_org, look.acce3_id_org, look.acce4_id_org, look.acce5_id_org, look.acce6_id_org,
            look.acce7_id_org, look.acce8_id_org, isLevelMaxBonus ? look.aura_id_org : 0])
        {
            if (Available(id) is { } accessory)
                yield return (PathOf(accessory), part =>
                {
                    parts.accessories.Add(part);
                    hidesHair |= accessory.isHairDisp == 0;
                    Wear(accessory);
                });
        }

        if (!hidesHair)
        {
            Wear(aroundHead);
            var isShown = parts.head.Exists() ? head is { isHairDisp: 1 } : !coversHead || tops is { isHairDisp: 1 };
            if (isShown)
                yield return (PartPath(GlobalResources.instance.charaHairTypeList, look.hair_id_org, usual?.hair_id_org), part => parts.hair = part);
        }

        var right = Available(look.rightweapon_id_org);
        if (look.rightweapon_id_org != 0)
            yield return (PathOf(right ?? Available(usual?.rightweapon_id_org)), part => parts.rightWeapon = part);
        var left = Available(look.leftweapon_id_org, usual?.leftweapon_id_org);
        if (look.leftweapon_id_org != 0 && right is { dualEquip: true } && left is { dualEquip: true } or { isShield: true })
            yield return (PathOf(left), part => parts.leftWeapon = part);
    }

    /// <summary>Returns the first of these items that exists and can be worn now.</summary>
    static ItemElement? Available(params ReadOnlySpan<int?> ids)
    {
        foreach (var id in ids)
        {
            if (id is > 0 && GlobalResources.instance.itemData.Find(id.Value) is { } item && AvatarUtil.IsAvailableAvatar(item))
                return item;
        }
        return null;
    }

    static string PartPath(CharacterPartData kinds, int id, int? usual) =>
        (kinds.Find(id) ?? (usual is { } other ? kinds.Find(other) : null))?.resourcePath ?? "";
}
