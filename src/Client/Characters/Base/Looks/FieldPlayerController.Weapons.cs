// The visible weapons of a character.
public partial class FieldPlayerController
{
    public SceneObject? rightWeaponObj { get; protected set; }
    public SceneObject? leftWeaponObj { get; protected set; }

    /// <summary>Resets the positions of the weapons in the hands, because some animations turn them.</summary>
    public void InitWeaponTrans()
    {
        rightWeaponTrans?.Place(rightWeaponTrans.LocalPosition, Quaternion.Identity, Vector3.One);
        leftWeaponTrans?.Place(leftWeaponTrans.LocalPosition, Quaternion.Identity, Vector3.One);
    }

    public void FindWeaponObject()
    {
        if (!avatarObject.Exists())
            return;
        rightWeaponTrans ??= getBone(avatargen.boneName_RightWeapon);
        leftWeaponTrans ??= getBone(avatargen.boneName_LeftWeapon);
        if (!rightWeaponObj.Exists())
            rightWeaponObj = rightWeaponTrans?.Object.Children.FirstOrDefault();
        if (!leftWeaponObj.Exists())
            leftWeaponObj = leftWeaponTrans?.Object.Children.FirstOrDefault();
    }

    /// <summary>Shows or hides the weapons. Returns whether the character has any.</summary>
    public bool WeaponDispChange(bool show)
    {
        if (!rightWeaponObj.Exists() || dualAvatarWeaponType != 0 && !leftWeaponObj.Exists())
            FindWeaponObject();
        if (rightWeaponObj.Exists())
            rightWeaponObj.Active = show;
        if (leftWeaponObj.Exists())
            leftWeaponObj.Active = show;
        return rightWeaponObj.Exists();
    }

    /// <summary>Shows or hides the trails of light behind swinging weapons.</summary>
    public void WeaponTrailDispChange(bool show)
    {
        foreach (var weapon in (ReadOnlySpan<SceneObject?>)[rightWeaponObj, leftWeaponObj])
        {
            if (weapon.Exists() && weapon.GetBelow<Trail>() is { } trail)
                trail.Enabled = show;
        }
    }
}
