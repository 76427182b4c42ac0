// Notifications by which the server reports events to the player. Each consists of a key and its arguments.
public partial class NetManager
{
    static readonly Dictionary<string, Action<string[]>> Notifications = [];

    /// <summary>Raised with the key of each notification, so that open windows can reload data that other players have changed.</summary>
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
        onNotified.Raise(key);
    }
}
