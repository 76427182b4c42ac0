/// <summary>Gestures that the account has unlocked, in addition to those that everybody can use.</summary>
public sealed class EmotionReleaseDatas
{
    public List<int> releaseList { get; } = [];

    public void SetReleaseList(int[] releaseIds)
    {
        releaseList.Clear();
        releaseList.AddRange(releaseIds);
    }

    public void ClearReleaseList() => releaseList.Clear();

    /// <summary>Returns the gestures that the player can select. Gestures without an icon are only used by the game itself.</summary>
    public static EmotionElement[] Usable()
    {
        var table = GlobalResources.instance.emotionData;
        return [.. table.values.Where(emotion => emotion.iconPath.Length > 0 && (table.IsDebugEmotionMode || IsReleased(emotion)))];
    }

    public static bool IsReleased(EmotionElement element) => element.releaseType switch
    {
        EmotionElement.ReleaseType.Free => true,
        EmotionElement.ReleaseType.Quest when GameSystem.inst.questData.FindQuestInfo(element.clear_quest) is { isClear: true } => true,
        _ => IsReleased(element.emotion_no),
    };

    /// <summary>Whether the gesture that an item unlocks is already unlocked.</summary>
    public static bool Knows(ItemElement? thing) =>
        thing is { isEmotion: true } && GlobalResources.instance.emotionData.FindByItemNo(thing.itemNo) is { } emotion && IsReleased(emotion);

    public static bool IsReleased(int emotionId) => GameSystem.inst.emoReleaseDatas.releaseList.Contains(emotionId);
}
