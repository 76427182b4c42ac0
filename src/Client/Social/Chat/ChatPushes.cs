using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Receives chat lines of other players and of the server.</summary>
static class ChatPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddSystemPacket<ChatResponsePacket>(PACKET_TYPE_CHAT, Hear);
        NetManager.AddSystemPacket<SysMsgResponsePacket>(PACKET_TYPE_SYSMSG, line => Chat.AddSystemMessage(line.inMessage));
        NetManager.CharacterLeft.Add(() =>
        {
            GameSystem.inst.chatDatas.LogClear();
            GameSystem.inst.chatDatas.RemarkTypeClear();
            GameSystem.inst.remark_window.Reset();
        });
    }

    static void Hear(ChatResponsePacket line)
    {
        if (NetManager.inst.isLoginProgress || GameSystem.inst.blackListDatas.Contains(line.inCharacterNo))
            return;
        // Markup in players' lines is escaped, so that only the server's own lines can have colours.
        var isPlayers = line.inCharacterNo > 0 && !line.inCharacterIsGm;
        var monster = line.inCharacterNo == 0 ? SceneManager.mobManager?.FindSpownMonsterBySeatId(line.inSeatNumber) : null;
        // Shouts of bosses are hints for the fight. They are also shown as messages on the screen, because players do not read the chat log
        // while fighting.
        if (monster is not null)
            InformTextWindow.ShowText($"{monster.playerName}: {line.inMessage}", isDuplicationCheck: true);
        var isOwn = line.inCharacterNo == PlayerController.inst?.playerNo;
        if (line.inChatType == ChatType.WHIS && !isOwn)
        {
            GameSystem.inst.remark_window.lastSendCharaNo = line.inCharacterNo;
            UISoundManager.PlaySound(UISoundManager.SoundType.Notice);
        }
        var speaker = line.inChatType == ChatType.WHIS && isOwn && FriendOf(line.inTargetCharacterNo) is { } friend
            ? string.Format(StringTable.ToFriend, Markup.Escape(friend)) : Plain(line.inName);
        Chat.AddMessage(line.inUseLanguageType ?? StringTable.uiLanguageType, speaker, Plain(line.inMessage), line.inChatType,
            line.inCharacterNo, line.inCharacterIsGm, line.inTargetCharacterNo);

        static string? FriendOf(int no) => Array.Find(GameSystem.inst.friendDatas.friendInfos, friend => friend.inCharaNo == no).inCharaName;

        string Plain(string? text) => isPlayers ? Markup.Escape(text!) : text!;
    }
}
