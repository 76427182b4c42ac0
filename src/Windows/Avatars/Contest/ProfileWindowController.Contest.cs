using System.Collections;

namespace GELM;

// With what the player takes part in a contest.
public sealed partial class ProfileWindowController
{
    /// <summary>The contest and the entry that are shown. 0 is whatever runs now; none when the player does not take part.</summary>
    public int? contestNo { get; private set; }

    public int? entryNo { get; private set; }

    /// <summary>Shows an entry of a ranking.</summary>
    public static ProfileWindowController CreateForAvatarContest(int playerNo, int contestNo, int entryNo, FrameWindowNavigation? navi = null)
    {
        var window = Create(playerNo, CategoryType.AvatarContestEntry, null, navi);
        window.contestNo = contestNo;
        window.entryNo = entryNo;
        return window;
    }

    // It is the last page, so that nobody has to wait for it.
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
