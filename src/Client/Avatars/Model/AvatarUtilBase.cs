/// <summary>The looks that everybody has who has nothing of his own on.</summary>
public class AvatarUtilBase
{
    const int NoviceJobId = 1;

    protected AvatarUtilBase()
    {
    }

    public static JobExampleAvatarElement? maleDefaultAvatar => Find(0);
    public static JobExampleAvatarElement? femaleDefaultAvatar => Find(1);

    /// <summary>The kind of the weapon that such a look holds; 0 as long as the table lacks it.</summary>
    public static byte defaultWeaponCategory => maleDefaultAvatar is { avatarDisplay.rightweapon_id_org: var weapon }
        ? (byte)(GlobalResources.instance.itemData.Find(weapon)?.itemsubKind ?? ItemElement.NewItemSubKind.SHORT_SWORD)
        : (byte)0;

    /// <summary>The look that a sex has before anything else is chosen; none as long as the table lacks it.</summary>
    public static AvatarDisplay? GetDefaultAvatar(int sex) => (sex == 0 ? maleDefaultAvatar : femaleDefaultAvatar)?.avatarDisplay;

    static JobExampleAvatarElement? Find(int sex) => GlobalResources.instance.jobExampleAvatarData.Find(NoviceJobId, sex);
}
