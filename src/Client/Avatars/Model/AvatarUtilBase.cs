/// <summary>Default looks for characters without clothes of their own.</summary>
public class AvatarUtilBase
{
    const int NoviceJobId = 1;

    protected AvatarUtilBase()
    {
    }

    public static JobExampleAvatarElement? maleDefaultAvatar => Find(0);
    public static JobExampleAvatarElement? femaleDefaultAvatar => Find(1);

    /// <summary>Weapon category of the default look; 0 until the table is loaded.</summary>
    public static byte defaultWeaponCategory => maleDefaultAvatar is { avatarDisplay.rightweapon_id_org: var weapon }
        ? (byte)(GlobalResources.instance.itemData.Find(weapon)?.itemsubKind ?? ItemElement.NewItemSubKind.SHORT_SWORD)
        : (byte)0;

    /// <summary>Default look for a sex; null until the table is loaded.</summary>
    public static AvatarDisplay? GetDefaultAvatar(int sex) => (sex == 0 ? maleDefaultAvatar : femaleDefaultAvatar)?.avatarDisplay;

    static JobExampleAvatarElement? Find(int sex) => GlobalResources.instance.jobExampleAvatarData.Find(NoviceJobId, sex);
}
