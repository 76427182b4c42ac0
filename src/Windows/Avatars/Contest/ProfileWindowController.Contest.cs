using System.Collections;

namespace GELM;

// Page of a profile with the player's entry in a costume contest.
public sealed partial class ProfileWindowController
{
    /// <summary>Contest whose entry is shown: 0 for the running contest, null if the player has no entry.</summary>
    public int? contestNo { get; private set; }

    public int? entryNo { get; private set; }

    /// <summary>Opens a profile with an entry from a ranking.</summary>
    public static ProfileWindowController CreateForAvatarContest(int playerNo, int contestNo, int entryNo, FrameWindowNavigation? navi = null)
    {
        var window = Create(playerNo, CategoryType.AvatarContestEntry, null, navi);
        window.contestNo = contestNo;
        window.entryNo = entryNo;
        return window;
    }

    // Fetches the entry in the background, because it is on the last page and nobody should have to wait for it.
    IEnumerator AskForEntry()
    {
        if (contestNo is not null || !categoryTypes.Contains(CategoryType.AvatarContestEntry))
            yield break;
        yield return CommonApi.AvatarNiceGetEntryStatusStart(reply =>
        {
            if (!reply.data.isEntry)
                return;
            contestNo = 0;
            entryNo = 0;
            AddPageOf(CategoryType.AvatarContestEntry);
        }, playerNo, 0, 0);
    }
}
