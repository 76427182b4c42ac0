/// <summary>Sends the player's preset phrases, at most one every five seconds.</summary>
public sealed class FixedChatManager
{
    const double remarkInterval = 5;

    double remarkEnableTime;

    public GameEvent<bool> onRemarkChanged { get; } = new();

    public bool remarkEnable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onRemarkChanged.Raise(value);
        }
    } = true;

    public void Remark(string text)
    {
        var type = GameSystem.inst.chatDatas.remarkType;
        if (!remarkEnable || !GameSystem.inst.chatDatas.CheckSayConfirm(type))
            return;
        // Some channels, such as whispers, cannot receive preset phrases. The phrase is then sent to the open chat instead.
        if (type is ChatType.SYSTEM or ChatType.WHIS or ChatType.GAME_MASTER or ChatType.TWITTER)
            type = ChatType.SAY;
        CommonApi.ChatSay(type, text);
        ResetRemarkEnabledStartTime();
    }

    public void ResetRemarkEnabledStartTime()
    {
        remarkEnableTime = Clock.Now + remarkInterval;
        remarkEnable = false;
    }

    public void Update()
    {
        if (!remarkEnable && remarkEnableTime < Clock.Now)
            remarkEnable = true;
    }
}
