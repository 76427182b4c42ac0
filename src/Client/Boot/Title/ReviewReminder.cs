using System.Collections;

/// <summary>Invites players to review the game in the store from which they have it. A desktop has no such store, so nobody is invited.</summary>
public static class ReviewReminder
{
    public static IEnumerator CheckReviewTask(Action<bool> canShow, int fieldNo, DateTime serverTime)
    {
        canShow(false);
        yield break;
    }
}
