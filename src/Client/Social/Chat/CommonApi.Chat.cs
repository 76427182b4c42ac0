using System.Collections;

public partial class CommonApi
{
    /// <summary>Says a line. Only a whisper needs to know to whom.</summary>
    public static void ChatSay(ChatType type, string text, int targetCharacterNo = 0) => StartCoroutine(Say(_ => { }, type, text, targetCharacterNo));

    /// <summary>Answers how a line ends that is shared outside of the game.</summary>
    public static TaskHandle TweetBuffWordingGetStart(Action<string> dst) =>
        NetManager.inst.ExchangePacket<TweetBuffWordingResponsePacket>(reply => dst(reply.wording ?? ""), new TweetBuffWordingRequestPacket());

    public static TaskHandle TweetBuffUseStart(Action<ServerApiResult> dst) => Ask<TweetBuffUseResponsePacket>(dst, new TweetBuffUseRequestPacket());

    /// <summary>Calls back with whether the player may speak to the world by now. If not, it is told how long that takes.</summary>
    public static IEnumerator CheckWorldHears(Action<bool> dst)
    {
        var wait = 0;
        yield return CheckCanSendWorldChat(left => wait = left);
        if (wait > 0)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.WorldChatUI2, wait));
        dst(wait <= 0);
    }

    /// <summary>The same, and calls back with whether it could be said. If the player has to be silent there, it is told why.</summary>
    public static IEnumerator Say(Action<bool> dst, ChatType type, string text, int targetCharacterNo = 0)
    {
        var chat = GameSystem.inst.chatDatas;
        var isHeard = chat.CheckSayConfirm(type);
        if (isHeard && type == ChatType.WORLD)
            yield return CheckWorldHears(hears => isHeard = hears);
        isHeard &= NetManager.inst.isLogin;
        if (isHeard)
        {
            var line = UIUtil.ColorTag.Replace(text, "*");
            if (line.Length > 0)
                NetManager.inst.SendPacket(new ChatRequestPacket(targetCharacterNo, " ", line, type));
            chat.StartInputDelaySeconds(type);
            UISoundManager.PlaySound(UISoundManager.SoundType.SendChat);
        }
        dst(isHeard);
    }
}
