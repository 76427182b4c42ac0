using System.Collections;

// How somebody takes part in a contest.
public partial class ProfileIcon
{
    /// <summary>Whoever has shown nothing of himself before has a place for pictures only since he takes part.</summary>
    public IEnumerator LoadAvatarContestPreviewImage(int playerNo, int rankingId, int entryId)
    {
        string? folder = null;
        SetAvatarPreviewDefault();
        yield return playerFolders.Get(found => folder = found, playerNo);
        if (string.IsNullOrEmpty(folder))
            yield return playerFolders.Get(found => folder = found, playerNo, isForce: true);
        yield return LoadAvatarContestPreviewImage(folder, rankingId, entryId);
    }

    public IEnumerator LoadAvatarContestPreviewImage(string? cdnDir, int rankingId, int entryId)
    {
        SetAvatarPreviewDefault();
        if (!string.IsNullOrEmpty(cdnDir))
            yield return contestPictures.Get(Show, $"{cdnDir}/{AvatarNiceEntryData.PictureName(rankingId, entryId)}");
    }

    public void SetAvatarPreviewDefault() => Show(null);
}
