/// <summary>Stores a character's own appearance while another one is shown.</summary>
public sealed class StashAvatar
{
    byte prev_dual_type;

    public AvatarDisplay? prev_avatar { get; private set; }
    public byte prev_weaponR_type { get; private set; }
    public byte prev_weaponL_type { get; private set; }

    public bool Has => prev_avatar is not null;

    /// <summary>Stores the character's own appearance, even if its model is still being built.</summary>
    public void Stash(FieldPlayerController character)
    {
        if (character.comingAvatarInfo is { } coming)
            Put(coming.avatarDisplay, coming.rightEquipWeaponCategory, coming.leftEquipWeaponCategory);
        else
            Put(character.avatarDisplay, character.rightEquipWeaponType, character.leftEquipWeaponType);
    }

    public void Put(AvatarDisplay look, byte right, byte left)
    {
        prev_avatar = look.Clone();
        prev_weaponR_type = right;
        prev_weaponL_type = left;
        prev_dual_type = ItemUtil.GetDualTypeByCategory((ItemElement.NewItemSubKind)right, (ItemElement.NewItemSubKind)left);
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
