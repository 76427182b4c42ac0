using static StringTable.TableData;

// Limits for the chat: a short pause after each line, and a least level for some channels. They do not apply to staff.
public partial class ChatDatas
{
    readonly Dictionary<ChatType, double> inputDelays = [];

    /// <summary>Raised with a channel and whether the player is blocked from speaking there.</summary>
    public GameEvent<ChatType, bool> onChangeBlackout { get; } = new();

    /// <summary>Whether the player may speak in a channel now. If not, a message gives the reason.</summary>
    public bool CheckSayConfirm(ChatType type)
    {
        if (!IsBlackout(type))
            return true;
        InformTextWindow.ShowText(GetSayFailedMessage(type));
        return false;
    }

    public bool IsBlackout(ChatType type) => Obstacles(type).Any();

    public string GetSayFailedMessage(ChatType type) => string.Join('\n', Obstacles(type));

    IEnumerable<string> Obstacles(ChatType type)
    {
        if (CommonApi.isLastAuthGm)
            yield break;
        if (inputDelays.GetValueOrDefault(type) > Clock.Now)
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
            // The pause of the world channel is not known here but requested from the server, since a megaphone may end it.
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
