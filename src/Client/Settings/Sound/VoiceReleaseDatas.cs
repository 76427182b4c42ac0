/// <summary>The voice lines that the account may use.</summary>
public sealed partial class VoiceReleaseDatas
{
    public List<int> releaseList { get; } = [];

    public void SetReleaseList(int[] releaseIds)
    {
        // AddRange only appends, so without this the IDs of the previous list would stay released.
        releaseList.Clear();
        releaseList.AddRange(releaseIds);
    }

    public void ClearReleaseList() => releaseList.Clear();

    /// <summary>
    /// Searches the list linearly; while it is empty, no voice is released.
    /// </summary>
    public static bool IsReleased(int voiceId) => GameSystem.inst.voiceReleaseDatas.releaseList.Contains(voiceId);
}
