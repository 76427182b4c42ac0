using System.Collections;

/// <summary>The player's mail. There is none yet.</summary>
public static class MailMenuWindow
{
    /// <summary>Marks the mail icon when there is unread mail.</summary>
    public static IEnumerator GetNotYetReadMail()
    {
        yield break;
    }
}
