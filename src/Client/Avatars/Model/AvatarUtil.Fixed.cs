using System.Collections;
using static FieldPlayerController;

// Looks that somebody is given for a while. The own one is put aside first.
public partial class AvatarUtil
{
    public static IEnumerator SetFixedTransformAvatarTask(FieldPlayerController targetPlayer, AvatarsElement element)
    {
        if (!targetPlayer.stashAvatar.Has)
            targetPlayer.stashAvatar.Stash(targetPlayer);
        return SetAvatarTask(targetPlayer, element.avatarDisplay.Clone(), targetPlayer.UsingGraphicsQuality, FixedAvatarType.Transform_Player);
    }

    public static IEnumerator SetFixedTransformMonsterTask(FieldPlayerController targetPlayer, MonsterElement monsterElement)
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
        (targetPlayer.rightEquipWeaponType, targetPlayer.dualEquipWeaponType) = (1, 0);
        targetPlayer.SetAvatar(mesh.Clone(), targetPlayer.avatarDisplay, SceneManager.inst.graphicConfig.GetAvatarQuality(targetPlayer),
            addAnimation: false, FixedAvatarType.Transform_Monster);
        targetPlayer.monster = monsterElement;
        if (monsterElement.model_scale != 0)
            targetPlayer.Transform.LocalScale = new(monsterElement.model_scale);
    }
}
