using System.Collections;

public partial class AvatarUtil : AvatarUtilBase
{
    /// <summary>The costume when it may be shown, else what is worn.</summary>
    public static int GetEquipId(int avatarId, int eqiopId) =>
        avatarId > 0 && GlobalResources.instance.itemData.Find(avatarId) != null ? avatarId : eqiopId;

    /// <summary>Gives a character the look of a record.</summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, PlayerInfo info, Config.GraphicConfig.QualityType gQuality)
    {
        targetPlayer.avatarDisplay.set(new(info, GetEquipId));
        yield break;
    }
}
