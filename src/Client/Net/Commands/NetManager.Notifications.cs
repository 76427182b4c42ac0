using System.Collections;

// Notifications by which the server reports events to the player. Each consists of a key and its arguments.
public partial class NetManager
{
    static readonly Dictionary<string, Action<string[]>> Notifications = [];

    // What has run in the last second, and what has to run after it; null if nothing.
    static readonly Dictionary<object, Action?> Latest = [];

    /// <summary>
    /// Raised with the key of each notification, so that open windows can reload data that other players have changed. A key is raised at most
    /// once a second.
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
        OnceASecond(key, () => onNotified.Raise(key));
    }

    /// <summary>
    /// Runs an action at once, but each further one with the same key a second after the one before. Actions that have to wait replace each
    /// other. All requests that other players can cause need this. Otherwise, somebody who joins and leaves a party all the time could make its
    /// members send hundreds of requests a second, until the server lets them wait.
    /// </summary>
    public static void OnceASecond(object key, Action run)
    {
        if (Latest.ContainsKey(key))
            Latest[key] = run;
        else
            inst.StartTask(RunOnceASecond(key, run));
    }

    static IEnumerator RunOnceASecond(object key, Action? run)
    {
        try
        {
            for (; run is not null; run = Latest[key])
            {
                Latest[key] = null;
                run();
                yield return new RealSeconds(1);
            }
        }
        finally
        {
            Latest.Remove(key);
        }
    }
}
