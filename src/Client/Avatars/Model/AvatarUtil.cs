using System.Collections;
using Config;

public partial class AvatarUtil : AvatarUtilBase
{
    /// <summary>The costume when it may be shown, else what is worn.</summary>
    public static int GetEquipId(int avatarId, int eqiopId) =>
        avatarId > 0 && IsAvailableAvatar(GlobalResources.instance.itemData.Find(avatarId)) ? avatarId : eqiopId;

    /// <summary>Costumes are lent for a time; everything else is always there.</summary>
    public static bool IsAvailableAvatar(ItemElement? itemElement)
    {
        if (itemElement is not { isAvatar: true })
            return itemElement is not null;
        var now = SceneManager.serverTimeManager.Exists() ? SceneManager.serverTimeManager.EmulationTime : Clock.LocalTime.LocalDateTime;
        return !(itemElement.startTime > now || itemElement.endTime < now);
    }

    /// <summary>Gives a character the look of a record.</summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, PlayerInfo info, GraphicConfig.QualityType gQuality)
    {
        targetPlayer.avatarDisplay.set(new(info, GetEquipId));
        return SetAvatarTask(targetPlayer, targetPlayer.avatarDisplay, gQuality);
    }

    /// <summary>Builds the model of a look and puts it on a character, unless the character is gone or wants another look by then.</summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, AvatarDisplay look, GraphicConfig.QualityType gQuality)
    {
        var index = ++targetPlayer.avatarGenerateIndex;
        SceneObject? model = null;
        if (targetPlayer.eventstaff_type != 0 || gQuality > GraphicConfig.QualityType.Low)
        {
            var hasAura = targetPlayer is { IsPC: true, IsLevelMax: true } && SceneManager.inst.graphicConfig is { UseEffectLowQuality: false };
            yield return avatargen.AvatarGenerateTask((made, _) => model = made, look.Clone(), targetPlayer.Object,
                useLowQuality: gQuality != GraphicConfig.QualityType.High, isForceLoad: targetPlayer.IsOwnPC || targetPlayer.IsAvatarPrview, hasAura);
        }
        if (targetPlayer.Exists() && targetPlayer.Object.ActiveInHierarchy && index == targetPlayer.avatarGenerateIndex)
            targetPlayer.SetAvatar(model ?? avatargen.GetTempAvatarModel(look.sex_no));
        else
            model?.Destroy();
    }

    /// <summary>Everything on a previewed model that turns to the viewer turns to this camera.</summary>
    public static void SetBillBoardCamera(Camera? previewCamera, SceneObject target)
    {
        foreach (var part in target.GetAllBelow<BillBoardObject>())
            part.targetCamera = previewCamera;
    }
}
