// The server tells the player what happened by a key and its arguments.
public partial class NetManager
{
    static readonly Dictionary<string, Action<string[]>> Notifications = [];

    /// <summary>Raised with the key of each notification, so that open pages can read anew what others have changed.</summary>
    public static GameEvent<string> onNotified { get; } = new();

    /// <summary>Adds a notification key. Features call it in a module initializer, beside what the key does.</summary>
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
        onNotified.Raise(key);
    }
}
