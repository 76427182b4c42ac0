/// <summary>The own look of somebody who wears another one for a while.</summary>
public sealed class StashAvatar
{
    byte prev_weaponR_type, prev_weaponL_type, prev_dual_type;
    AvatarDisplay? prev_avatar;

    public bool Has => prev_avatar is not null;

    public void Stash(FieldPlayerController character)
    {
        prev_avatar = character.avatarDisplay.Clone();
        (prev_weaponR_type, prev_weaponL_type, prev_dual_type) =
            (character.rightEquipWeaponType, character.leftEquipWeaponType, character.dualEquipWeaponType);
    }

    public void Pop(FieldPlayerController character)
    {
        if (prev_avatar is null)
            return;
        character.avatarDisplay.set(prev_avatar);
        (character.rightEquipWeaponType, character.leftEquipWeaponType, character.dualEquipWeaponType) =
            (prev_weaponR_type, prev_weaponL_type, prev_dual_type);
        Clear();
    }

    public void Clear() => (prev_avatar, prev_weaponR_type, prev_weaponL_type, prev_dual_type) = (null, 0, 0, 0);
}
