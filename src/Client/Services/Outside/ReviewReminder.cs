using System.Collections;

/// <summary>
/// Asks players to review the game in the shop of their phone. This is not available on desktops, so players are never asked there.
/// </summary>
public static class ReviewReminder
{
    public static IEnumerator CheckReviewTask(Action<bool> canShow, int fieldNo, DateTime serverTime)
    {
        canShow(false);
        yield break;
    }

    public static void ShowReviewPage(DateTime serverTime) => Log.Info("services", "There is no page for reviews on a desktop.");
}
