namespace GELM.Preview;

public partial class AvatarViewer
{
    /// <summary>Shows what an item is for: its gesture, its mount, or itself on the character.</summary>
    public void ShowItem(ItemElement item)
    {
        if (item.isEmotion)
            StartEmotion(GlobalResources.instance.emotionData.FindByItemNo(item.itemNo)?.emotion_no ?? 0);
        else if (item.isMountKeyItem)
            StartMount(item.generalValue2);
        else
            PreviewStart(item);
    }
}
