using System.Collections;

// Callbacks and events that connect this class to other parts of the game. Tests can replace them.
public partial class NetManager
{
    /// <summary>Shows a message and waits until the player closes it.</summary>
    public static Func<string, IWait> ShowMessage = CommonApiBase.MessageBoxTask;

    public static Func<LoginArguments, IEnumerator> Login = arguments => inst.StartLoginInternal(arguments);

    public static Func<IEnumerator> Logout = () => inst.LogoutInternal();

    /// <summary>Adds a system message to the chat.</summary>
    public static Action<string> ShowChatLine = Chat.AddSystemMessage;

    public static Func<ILoadingWindow?> OpenLoadingWindow = () => null;

    /// <summary>Whether players fight each other on a map. After a lost connection, they do not return to such a map.</summary>
    public static Predicate<int> IsPvpField = field => GlobalResources.instance.fieldData.Find(field) is { field_rule: FieldVsRule.PvP };

    /// <summary>Raised when the game is interrupted by a lost connection: windows close, auto-play ends, and the map is unloaded.</summary>
    public static event Action? Interrupted;

    /// <summary>Raised when the player's character is no longer invincible.</summary>
    public static event Action? DamageAnnulEnded;

    /// <summary>
    /// Raised when the player logs out of a character. Features must then forget everything about the character, so that the next one does
    /// not inherit it.
    /// </summary>
    public static GameEvent CharacterLeft { get; } = new();

    /// <summary>
    /// Shows a message both in the chat and on the screen, because the chat hides system messages by default. A message that is still on the
    /// screen does not appear there again, because other players could fill it by joining and leaving a chat room all the time.
    /// </summary>
    public static void ShowNews(string text)
    {
        ShowChatLine(text);
        InformTextWindow.ShowText(text, isDuplicationCheck: true);
    }
}
