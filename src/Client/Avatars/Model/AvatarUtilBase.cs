public class AvatarUtilBase
{
    /// <summary>Who holds nothing fights with bare hands.</summary>
    public const byte defaultWeaponCategory = (byte)ItemElement.NewItemSubKind.KNUCKLE;

    const int NoviceJobId = 1;

    protected AvatarUtilBase()
    {
    }

    /// <summary>The look that a sex has before anything else is chosen; none as long as the table lacks it.</summary>
    public static AvatarDisplay? GetDefaultAvatar(int sex) =>
        GlobalResources.instance.jobExampleAvatarData.Find(NoviceJobId, sex == 0 ? 0 : 1)?.avatarDisplay;
}
