using System.Collections;

// Notifications by which the server reports events to the player. Each consists of a key and its arguments.
public partial class NetManager
{
    static readonly Dictionary<string, Action<string[]>> Notifications = [];

    // Notifications of the last second, and whether each has arrived again since it was raised.
    static readonly Dictionary<string, bool> LatestNotifications = [];

    /// <summary>
    /// Raised with the key of each notification, so that open windows can reload data that other players have changed. A key is raised at most
    /// once a second. Otherwise, somebody who joins and leaves a chat room all the time could make its members send hundreds of requests.
    /// </summary>
    public static GameEvent<string> onNotified { get; } = new();

    /// <summary>Registers a notification key. Features call this in a module initializer, next to the code that handles the key.</summary>
    public static void AddNotification(string key, Action<string[]> run)
    {
        if (!Notifications.TryAdd(key, run))
            throw new ArgumentException($"The notification '{key}' is there already.");
    }

    public static void DoSystemNotifyChatLog(string key, string[] args)
    {
        if (Notifications.TryGetValue(key, out var run))
            run(args);
        else
            ShowChatLine($"UnknownSystemNotifyChat:{key}");
        if (LatestNotifications.TryAdd(key, false))
            inst.StartTask(RaiseNotified(key));
        else
            LatestNotifications[key] = true;
    }

    static IEnumerator RaiseNotified(string key)
    {
        try
        {
            do
            {
                LatestNotifications[key] = false;
                onNotified.Raise(key);
                yield return new RealSeconds(1);
            }
            while (LatestNotifications[key]);
        }
        finally
        {
            LatestNotifications.Remove(key);
        }
    }
}
