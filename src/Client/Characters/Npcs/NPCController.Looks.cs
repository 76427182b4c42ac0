using System.Collections;
using static Config.GraphicConfig.QualityType;

// Models of NPCs: either a special model, or a body that is dressed like a player's.
public partial class NPCController
{
    const string DEFAULT_NPC_MODEL_PATH = "npc/f_mng_0001/f_mng_0001_low";

    /// <summary>Whether the NPC has the same simple model as all others, because the player's settings request it.</summary>
    public bool isLodModel { get; private set; }

    /// <summary>Loads the appearance that the NPC's record specifies. Without one, the NPC is present but invisible.</summary>
    public IEnumerator LoadModel()
    {
        var quality = SceneManager.inst.graphicConfig.quality_Npc;
        isLodModel = quality is None or Low && NpcElement.objType == NPCElement.Person;
        if (!isLodModel && NpcElement.is_custom_npc)
        {
            if (NpcElement.custom_element is { } look)
                yield return Dress(look, quality);
        }
        else if (isLodModel || NpcElement.modelPath.Length > 0)
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
            {
                if (asset is not SceneObject model || !this.Exists())
                    return;
                Wear(model.Clone());
                ComeAlive();
            }, isLodModel ? DEFAULT_NPC_MODEL_PATH : NpcElement.modelPath + SceneManager.inst.graphicConfig.LowNpcSuffix,
                AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Transient);
    }

    IEnumerator Dress(CustomNPCElement look, Config.GraphicConfig.QualityType quality)
    {
        SceneObject? model = null;
        var display = look.avatar_display;
        yield return avatargen.AvatarGenerateTask((made, _) => model = made, display, Object, useLowQuality: quality != High, isForceLoad: true, isLevelMaxBonus: false);
        if (model is null)
            yield break;
        // Sets the weapons first, because they decide which animations the NPC has.
        AvatarUtil.SetWeaponTypes(this, display, (byte)ItemUtil.GetWeaponCategory(look.right_weapon_item), (byte)ItemUtil.GetLeftWeaponCategory(look.left_weapon_item));
        SetAvatar(model, display, quality, addAnimation: false);
        InitCustomNPC(look);
        foreach (var motion in look.GetAllMotionElementList(rightEquipWeaponType, dualEquipWeaponType))
            yield return MotionManager.instance.GetAnimationClip(Learn, motion);
        ComeAlive();

        void Learn(MotionClip? clip)
        {
            if (clip is null || !charAnim.Exists())
                return;
            var isFirst = clip.Name == look.base_animation;
            charAnim.Add(clip);
            if (isFirst)
            {
                charAnim.DefaultName = clip.Name;
                charAnim.Play(clip.Name);
            }
        }
    }

    void InitCustomNPC(CustomNPCElement look)
    {
        if (look.is_sheathing_right_weapon)
            SheatheWeapon(isRight: true);
        if (look.is_sheathing_left_weapon)
            SheatheWeapon(isRight: false);
        m_is_enabled_weapon = look.right_weapon_item != 0;
        TakePetNo = look.pet_id;
        ScaleAdd = look.add_character_scale;
        ShowParts();
    }

    // Model files contain only shapes and animations, so the component that plays random animations is added here.
    void ComeAlive()
    {
        if (!isObjNPC && charAnim is { States.Count: > 1 })
            charAnim.Object.Add(new NpcRandomAction());
    }

    void AddResidentEffect()
    {
        if (NpcElement.resident_effect_id.Length == 0 || EffectManager.instance.GetEffectObject(NpcElement.resident_effect_id) is not { } effect)
            return;
        // Keeps the effect as long as the NPC exists, instead of removing it after some time.
        effect.autoDestroy = false;
        effect.Object.SetParent(Object, keepWorld: false);
        effect.Transform.LocalPosition = Vector3.Zero;
        effect.Transform.Rotation = Quaternion.Identity;
        effect.Show();
    }
}
