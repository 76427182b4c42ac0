using static StringTable.TableData;

// Limits for writing in the chat: a short pause after each line, and a minimum player level for some channels. They do not apply to staff.
public partial class ChatDatas
{
    readonly Dictionary<ChatType, double> inputDelays = [];

    /// <summary>Raised with a channel and whether the player is currently unable to write there.</summary>
    public GameEvent<ChatType, bool> onChangeBlackout { get; } = new();

    /// <summary>Returns whether the player may write in a channel now. If not, shows a message with the reason.</summary>
    /// <param name="type">Channel in which the player wants to write.</param>
    /// <param name="isBegun">
    /// Whether the line is only being begun. The time since the last line does not count then: if no field opened, the letters that
    /// follow would be keys of the game.
    /// </param>
    public bool CheckSayConfirm(ChatType type, bool isBegun = false)
    {
        if (!Obstacles(type, isBegun).Any())
            return true;
        InformTextWindow.ShowText(GetSayFailedMessage(type));
        return false;
    }

    public bool IsBlackout(ChatType type) => Obstacles(type).Any();

    public string GetSayFailedMessage(ChatType type) => string.Join('\n', Obstacles(type));

    IEnumerable<string> Obstacles(ChatType type, bool isBegun = false)
    {
        if (CommonApi.isLastAuthGm)
            yield break;
        if (!isBegun && inputDelays.GetValueOrDefault(type) > Clock.Now)
            yield return StringTable.GetStringTable(ChatWindowUI27);
        var needed = type switch
        {
            ChatType.WORLD => GlobalResources.instance.constData.worldNeedPlayerLevel,
            ChatType.SHOUT => GlobalResources.instance.constData.shoutNeedPlayerLevel,
            _ => 0,
        };
        if (PlayerController.inst is { } player && player.playerStatus.level < needed)
            yield return StringTable.GetStringTable(ChatWindowUI28, needed);
    }

    public void StartInputDelaySeconds(ChatType type)
    {
        var constants = GlobalResources.instance.constData;
        var seconds = type switch
        {
            // The waiting time of the world channel is requested from the server instead, because using a megaphone item may end it.
            ChatType.SHOUT => constants.shoutInputDelaySeconds,
            ChatType.SAY => constants.sayInputDelaySeconds,
            _ => 0,
        };
        if (seconds <= 0)
            return;
        inputDelays[type] = Clock.Now + seconds;
        onChangeBlackout.Raise(type, IsBlackout(type));
    }

    public void Update()
    {
        foreach (var (type, end) in inputDelays)
        {
            if (end > Clock.Now)
                continue;
            inputDelays.Remove(type);
            onChangeBlackout.Raise(type, IsBlackout(type));
        }
    }
}
