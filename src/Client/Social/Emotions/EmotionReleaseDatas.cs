/// <summary>The emotions that the account may use besides the free ones.</summary>
public sealed class EmotionReleaseDatas
{
    public List<int> releaseList { get; } = [];

    public void SetReleaseList(int[] releaseIds)
    {
        releaseList.Clear();
        releaseList.AddRange(releaseIds);
    }

    public void ClearReleaseList() => releaseList.Clear();

    public static bool IsReleased(int emotionId) => GameSystem.inst.emoReleaseDatas.releaseList.Contains(emotionId);
}
