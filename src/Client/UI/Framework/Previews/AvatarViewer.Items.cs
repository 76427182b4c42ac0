namespace GELM.Preview;

public partial class AvatarViewer
{
    // Height and visible range of the camera for items on the head, in metres. Small items such as glasses need a view as close as that for
    // haircuts.
    const float HeightOfHead = 1.31f, ReachAroundHead = 0.77f;

    /// <summary>Shows the effect of an item: its gesture, its mount, or the item worn by the character.</summary>
    public void ShowItem(ItemElement item)
    {
        if (item.isEmotion)
            StartEmotion(GlobalResources.instance.emotionData.FindByItemNo(item.itemNo)?.emotion_no ?? 0);
        else if (item.isMountKeyItem)
            StartMount(item.generalValue2);
        else if (item is { isAvatar: true } and ({ isHead: true } or { isAccessory: true }))
            Start(AroundHead(), CreateEquipChangeAvatar(item.itemNo, GetEquipSite(item)));
        else
            PreviewStart(item);
    }

    PreviewSpace.PreviewSetting AroundHead()
    {
        var setting = previewSetting.Clone();
        setting.defaultCameraPos = setting.defaultCameraPos with { Y = HeightOfHead };
        setting.defaultZoomValue = ReachAroundHead;
        return setting;
    }
}
