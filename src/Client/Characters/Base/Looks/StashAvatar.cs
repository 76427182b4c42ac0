/// <summary>The own look of somebody who wears another one for a while.</summary>
public sealed class StashAvatar
{
    byte prev_weaponR_type, prev_weaponL_type, prev_dual_type;
    AvatarDisplay? prev_avatar;

    public bool Has => prev_avatar is not null;

    public void Stash(FieldPlayerController character)
    {
        prev_avatar = character.avatarDisplay.Clone();
        prev_weaponR_type = character.rightEquipWeaponType;
        prev_weaponL_type = character.leftEquipWeaponType;
        prev_dual_type = character.dualEquipWeaponType;
    }

    public void Pop(FieldPlayerController character)
    {
        if (prev_avatar is null)
            return;
        character.avatarDisplay.set(prev_avatar);
        character.rightEquipWeaponType = prev_weaponR_type;
        character.leftEquipWeaponType = prev_weaponL_type;
        character.dualEquipWeaponType = prev_dual_type;
        Clear();
    }

    public void Clear()
    {
        prev_avatar = null;
        prev_weaponR_type = 0;
        prev_weaponL_type = 0;
        prev_dual_type = 0;
    }
}
