using System.Collections;

public partial class CommonApi
{
    /// <summary>Sends a line to a chat channel. The target is only needed for whispers.</summary>
    public static void ChatSay(ChatType type, string text, int targetCharacterNo = 0) => StartCoroutine(Say(_ => { }, type, text, targetCharacterNo));

    /// <summary>Requests the text that the server adds to lines shared outside of the game.</summary>
    public static TaskHandle TweetBuffWordingGetStart(Action<string> dst) =>
        NetManager.inst.ExchangePacket<TweetBuffWordingResponsePacket>(reply => dst(reply.wording ?? ""), new TweetBuffWordingRequestPacket());

    public static TaskHandle TweetBuffUseStart(Action<ServerApiResult> dst) => Ask<TweetBuffUseResponsePacket>(dst, new TweetBuffUseRequestPacket());

    /// <summary>Calls back with whether the player may write in the world channel now. If not, a message shows how long to wait.</summary>
    public static IEnumerator CheckWorldHears(Action<bool> dst)
    {
        var wait = 0;
        yield return CheckCanSendWorldChat(left => wait = left);
        if (wait > 0)
            InformTextWindow.ShowText(StringTable.GetStringTable(StringTable.TableData.WorldChatUI2, wait));
        dst(wait <= 0);
    }

    /// <summary>Sends a chat line and calls back with whether this was possible. If not, a message shows the reason.</summary>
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
