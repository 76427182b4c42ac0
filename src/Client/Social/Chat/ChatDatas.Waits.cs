using static StringTable.TableData;

// After each line there is a short wait before the next one; some channels need a level. Staff may always speak.
public partial class ChatDatas
{
    readonly Dictionary<ChatType, double> inputDelays = [];

    /// <summary>Raised with a channel, and whether the player has to be silent there now.</summary>
    public GameEvent<ChatType, bool> onChangeBlackout { get; } = new();

    /// <summary>Whether the player may speak now. If not, it is told why.</summary>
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
            // How long the world has to wait, the server says: a megaphone may be at hand.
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
