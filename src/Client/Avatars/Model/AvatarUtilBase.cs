/// <summary>Default appearances for characters who wear no clothes of their own.</summary>
public class AvatarUtilBase
{
    const int NoviceJobId = 1;

    protected AvatarUtilBase()
    {
    }

    public static JobExampleAvatarElement? maleDefaultAvatar => Find(0);
    public static JobExampleAvatarElement? femaleDefaultAvatar => Find(1);

    /// <summary>Category of the weapon in the default appearance; 0 until the table is loaded.</summary>
    public static byte defaultWeaponCategory => maleDefaultAvatar is { avatarDisplay.rightweapon_id_org: var weapon }
        ? (byte)(GlobalResources.instance.itemData.Find(weapon)?.itemsubKind ?? ItemElement.NewItemSubKind.SHORT_SWORD)
        : (byte)0;

    /// <summary>Returns the default appearance for a sex; null until the table is loaded.</summary>
    public static AvatarDisplay? GetDefaultAvatar(int sex) => (sex == 0 ? maleDefaultAvatar : femaleDefaultAvatar)?.avatarDisplay;

    static JobExampleAvatarElement? Find(int sex) => GlobalResources.instance.jobExampleAvatarData.Find(NoviceJobId, sex);
}
