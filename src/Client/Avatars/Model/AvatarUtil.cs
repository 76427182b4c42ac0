using System.Collections;
using static Config.GraphicConfig.QualityType;
using static FieldPlayerController;

public partial class AvatarUtil : AvatarUtilBase
{
    /// <summary>
    /// At the best quality level, detailed meshes are shown up to a distance that is this many times larger. At lower levels the engine
    /// decides.
    /// </summary>
    const float FineDetail = 2;

    /// <summary>Returns the ID of the costume if it can be worn now, otherwise the ID of the gear below it.</summary>
    public static int GetEquipId(int avatarId, int eqiopId) =>
        avatarId > 0 && IsAvailableAvatar(GlobalResources.instance.itemData.Find(avatarId)) ? avatarId : eqiopId;

    /// <summary>Whether an item can be worn now. Only costumes can be limited to a period.</summary>
    public static bool IsAvailableAvatar(ItemElement? itemElement)
    {
        if (itemElement is not { isAvatar: true })
            return itemElement is not null;
        return !(itemElement.startTime > Now || itemElement.endTime < Now);
    }

    static DateTime Now => SceneManager.serverTimeManager.Exists() ? SceneManager.serverTimeManager.EmulationTime : Clock.LocalTime.LocalDateTime;

    /// <summary>Gives a character the appearance that the server's data describes.</summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, PlayerInfo info, GraphicConfig.QualityType gQuality)
    {
        targetPlayer.avatarDisplay.set(new(info, GetEquipId));
        return SetAvatarTask(targetPlayer, targetPlayer.avatarDisplay,
            (byte)ItemUtil.GetWeaponCategory(info.EquipWeapon1), (byte)ItemUtil.GetLeftWeaponCategory(info.EquipWeapon2), gQuality);
    }

    /// <summary>Gives a character an appearance. The character's fighting style matches the weapons that the appearance contains.</summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, AvatarDisplay look, GraphicConfig.QualityType gQuality,
        FixedAvatarType fixedType = FixedAvatarType.None) =>
        SetAvatarTask(targetPlayer, look, (byte)ItemUtil.GetWeaponCategory(look.rightweapon_id_org),
            (byte)ItemUtil.GetLeftWeaponCategory(look.leftweapon_id_org), gQuality, fixedType);

    /// <summary>
    /// Builds the model of an appearance and gives it to a character. The model is discarded if the character is gone or has got another
    /// appearance in the meantime.
    /// </summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, AvatarDisplay look, byte equip_weapon_category, byte equip_left_weapon_category,
        GraphicConfig.QualityType gQuality, FixedAvatarType fixedType = FixedAvatarType.None)
    {
        var index = ++targetPlayer.avatarGenerateIndex;
        SceneObject? model = null;
        if (targetPlayer.eventstaff_type != 0 || gQuality > Low)
        {
            var hasAura = targetPlayer is { IsPC: true, IsLevelMax: true } && SceneManager.inst.graphicConfig is { UseEffectLowQuality: false };
            yield return avatargen.AvatarGenerateTask((made, _) => model = made, look.Clone(), targetPlayer.Object,
                useLowQuality: gQuality != High, isForceLoad: targetPlayer is { eventstaff_type: not 0 } or { IsOwnPC: true } or { IsAvatarPrview: true }, hasAura);
        }
        if (!targetPlayer.Exists() || !targetPlayer.Object.ActiveInHierarchy || index != targetPlayer.avatarGenerateIndex)
        {
            model?.Destroy();
            yield break;
        }
        var mount = targetPlayer.fixedAvatarType == FixedAvatarType.Mount_Monster ? targetPlayer.mountParam?.element : null;
        if (mount is not null)
            yield return targetPlayer.EndMount(immediate: true);
        SetWeaponTypes(targetPlayer, look, equip_weapon_category, equip_left_weapon_category);
        targetPlayer.SetAvatar(model ?? avatargen.GetTempAvatarModel(look.sex_no), look, gQuality, fixedType: fixedType);
        targetPlayer.monster = null;
        targetPlayer.Transform.LocalScale = Vector3.One;
        if (mount is not null)
            targetPlayer.StartMount(mount, immediate: true);
    }

    public static void SetDetail(SceneObject? model, GraphicConfig.QualityType quality)
    {
        if (!model.Exists())
            return;
        foreach (var mesh in model.GetAllBelow<MeshRenderer>())
            mesh.Detail = quality == High ? FineDetail : 0;
    }

    /// <summary>Turns billboards (parts that always face the camera) of a previewed model towards the preview's camera.</summary>
    public static void SetBillBoardCamera(Camera? previewCamera, SceneObject target)
    {
        foreach (var part in target.GetAllBelow<BillBoardObject>())
            part.targetCamera = previewCamera;
    }

    public static void SetWeaponTypes(FieldPlayerController player, AvatarDisplay look, byte right, byte left)
    {
        player.rightEquipWeaponType = right;
        player.leftEquipWeaponType = left;
        player.dualEquipWeaponType = ItemUtil.GetDualTypeByCategory((ItemElement.NewItemSubKind)right, (ItemElement.NewItemSubKind)left);
        player.rightAvatarWeaponType = (byte)ItemUtil.GetWeaponCategory(look.rightweapon_id_org);
        player.leftAvatarWeaponType = (byte)ItemUtil.GetLeftWeaponCategory(look.leftweapon_id_org);
        player.dualAvatarWeaponType = ItemUtil.GetDualType(look.rightweapon_id_org, look.leftweapon_id_org);
        if (player is PlayerController own)
            own.SetDefaultSkill(right, player.dualEquipWeaponType, left);
    }
}
