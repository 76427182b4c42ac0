using System.Collections;
using static FieldPlayerController;

// Temporary appearances, given by the rules of a battle or by magic. The character's own appearance is saved before it is replaced.
public partial class AvatarUtil
{
    public static IEnumerator SetFixedPvpAvatarTask(FieldPlayerController targetPlayer, AvatarsElement element) =>
        SetFixedAvatarTask(targetPlayer, element, FixedAvatarType.Pvp_Player);

    /// <summary>
    /// Transforms a character by magic. This changes only the character's appearance; it keeps fighting with its own weapons.
    /// </summary>
    public static IEnumerator SetFixedTransformAvatarTask(FieldPlayerController targetPlayer, AvatarsElement element)
    {
        var own = targetPlayer.stashAvatar;
        if (!own.Has)
            own.Stash(targetPlayer);
        var look = element.avatarDisplay.Clone();
        if (look.rightweapon_id_org == 0)
            (look.rightweapon_id_org, look.leftweapon_id_org) = (own.prev_avatar!.rightweapon_id_org, own.prev_avatar.leftweapon_id_org);
        return SetAvatarTask(targetPlayer, look, own.prev_weaponR_type, own.prev_weaponL_type,
            SceneManager.inst.graphicConfig.GetAvatarQuality(targetPlayer), FixedAvatarType.Transform_Player);
    }

    public static IEnumerator SetFixedPvpMonsterTask(FieldPlayerController targetPlayer, MonsterElement monsterElement) =>
        SetMonsterAvatarTask(targetPlayer, monsterElement, FixedAvatarType.Pvp_Monster);

    public static IEnumerator SetFixedTransformMonsterTask(FieldPlayerController targetPlayer, MonsterElement monsterElement) =>
        SetMonsterAvatarTask(targetPlayer, monsterElement, FixedAvatarType.Transform_Monster);

    public static IEnumerator SetFixedAvatarTask(FieldPlayerController targetPlayer, AvatarsElement element, FixedAvatarType fixedType)
    {
        if (!targetPlayer.stashAvatar.Has)
            targetPlayer.stashAvatar.Stash(targetPlayer);
        return SetAvatarTask(targetPlayer, element.avatarDisplay.Clone(), targetPlayer.UsingGraphicsQuality, fixedType);
    }

    /// <summary>Gives a character the appearance of a monster. If the monster's model is missing, nothing changes.</summary>
    public static IEnumerator SetMonsterAvatarTask(FieldPlayerController targetPlayer, MonsterElement monsterElement, FixedAvatarType fixedType)
    {
        var index = ++targetPlayer.avatarGenerateIndex;
        if (!targetPlayer.stashAvatar.Has)
            targetPlayer.stashAvatar.Stash(targetPlayer);
        var registry = SceneManager.mobManager;
        if (registry.GetMonsterMesh(monsterElement.msh_name) is null)
            yield return registry.LoadMonsterResourceToCache(monsterElement.msh_name);
        if (registry.GetMonsterMesh(monsterElement.msh_name) is not { } mesh || !targetPlayer.Exists() || !targetPlayer.Object.ActiveInHierarchy
            || index != targetPlayer.avatarGenerateIndex)
            yield break;
        targetPlayer.rightEquipWeaponType = 1;
        targetPlayer.dualEquipWeaponType = 0;
        targetPlayer.SetAvatar(mesh.Clone(), targetPlayer.avatarDisplay, SceneManager.inst.graphicConfig.GetAvatarQuality(targetPlayer),
            addAnimation: false, fixedType);
        targetPlayer.BecomeMonster(monsterElement);
    }
}
