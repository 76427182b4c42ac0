using System.Collections;

// What other parts of the game do for the connection. A test may put something else in.
public partial class NetManager
{
    /// <summary>Shows a message and waits until the player closes it.</summary>
    public static Func<string, IWait> ShowMessage = CommonApiBase.MessageBoxTask;

    public static Func<LoginArguments, IEnumerator> Login = arguments => inst.StartLoginInternal(arguments);

    public static Func<IEnumerator> Logout = () => inst.LogoutInternal();

    /// <summary>Adds a line of the system to the chat.</summary>
    public static Action<string> ShowChatLine = Chat.AddSystemMessage;

    public static Func<ILoadingWindow?> OpenLoadingWindow = () => null;

    /// <summary>Whether players fight each other in a field; a relogin there does not enter anew.</summary>
    public static Predicate<int> IsPvpField = field => GlobalResources.instance.fieldData.Find(field) is { field_rule: FieldVsRule.PvP };

    /// <summary>Raised when play stops for a lost connection: windows close, auto-play ends, the field is released.</summary>
    public static event Action? Interrupted;

    /// <summary>Raised when hits on the own player count again.</summary>
    public static event Action? DamageAnnulEnded;

    /// <summary>
    /// Raised when the player leaves a character. Forget here all that is known about it, so that the next character does not inherit it.
    /// </summary>
    public static GameEvent CharacterLeft { get; } = new();

    /// <summary>Says what concerns the player in the chat and in sight: the log hides the system's lines until one asks for them.</summary>
    public static void ShowNews(string text)
    {
        ShowChatLine(text);
        InformTextWindow.ShowText(text);
    }
}
