using System.Collections;

public partial class CommonApi
{
    /// <summary>Says a line. Only a whisper needs to know to whom.</summary>
    public static void ChatSay(ChatType type, string text, int targetCharacterNo = 0) => StartCoroutine(ChatSayInternal(type, text, targetCharacterNo));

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

    static IEnumerator ChatSayInternal(ChatType type, string text, int targetCharacterNo)
    {
        var chat = GameSystem.inst.chatDatas;
        if (!chat.CheckSayConfirm(type))
            yield break;
        if (type == ChatType.WORLD)
        {
            var isHeard = false;
            yield return CheckWorldHears(hears => isHeard = hears);
            if (!isHeard)
                yield break;
        }
        var line = UIUtil.ColorTag.Replace(text, "*");
        if (NetManager.inst.isLogin && line.Length > 0)
            NetManager.inst.SendPacket(new ChatRequestPacket(targetCharacterNo, " ", line, type));
        chat.StartInputDelaySeconds(type);
        UISoundManager.PlaySound(UISoundManager.SoundType.SendChat);
    }
}
