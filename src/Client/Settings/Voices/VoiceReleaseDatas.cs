/// <summary>Voice lines that the account may use.</summary>
public sealed class VoiceReleaseDatas
{
    readonly List<int> _releaseList = [];

    /// <summary>
    /// Hands out the live list itself, so a caller that keeps it sees later refills and clearing.
    /// </summary>
    public List<int> releaseList => _releaseList;

    public void SetReleaseList(int[] releaseIds)
    {
        _releaseList.Clear();
        _releaseList.AddRange(releaseIds);
    }

    public void ClearReleaseList() => _releaseList.Clear();

    public static bool IsReleased(VoiceElement voice) => IsReleased(voice.voiceId);
    /// <summary>
    /// Searches the list of the instance in GameSystem; while that list is empty, no line counts as
    /// released.
    /// </summary>
    public static bool IsReleased(int voiceId) => GameSystem.inst.voiceReleaseDatas._releaseList.Contains(voiceId);
}
