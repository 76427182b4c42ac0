namespace LocalServer;

/// <summary>Delivers chat messages and gestures to all players who can hear or see them, including the sender.</summary>
public sealed partial class Talk : Feature
{
    /// <summary>Maximum length of a message. Clients allow 60 characters, but each of them may consist of several code units.</summary>
    const int MostLetters = 240;

    public Talk(Server server) : base(server)
    {
        OnPlayer<ChatRequestPacket>(Say);
        OnPlayer<WorldRegionChatCoolTimeRequestPacket>((player, _) =>
            player.Session.Send(new WorldRegionChatCoolTimeResponsePacket { remainigCoolTime = WaitForWorld(player.Character) }));
        OnPlayer<EmotionRequest>((player, request) =>
        {
            var emotion = server.Tables.emotionData.Find(request.emotion_no);
            if (emotion is not null && !Gestures.Knows(player.Character, emotion))
                return;
            var gesture = new EmotionResponsePacket
            {
                seatNo = player.Seat,
                emotion_no = request.emotion_no,
                is_loop = request.is_loop,
                random_value = request.random_value,
            };
            player.Session.Send(gesture);
            player.Field.Tell(player, gesture);
            // While a player keeps up a lasting gesture, the client sends it again and again for players who arrive later. It counts only
            // once for achievements.
            if (emotion is not null && player.LastingGesture != request.emotion_no)
                Deeds.Note(player, AchieveType.EmotionPlay, request.emotion_no);
            player.LastingGesture = emotion is { loopFlag: true } ? request.emotion_no : 0;
        });
        OnCommand("GetRecentChatLog", (session, _) => Listen(session));
        server.Presence.Came += character => _listeners[character.No] = new();
        server.Presence.Left += Forget;
        // Clients request missed messages only after they have received this command.
        server.Presence.Arrived += player => player.Session.SendCommand("SetRecentChatLog", 1);
    }

    void Say(Player player, ChatRequestPacket request)
    {
        var own = player.Character;
        var type = request.outChatType;
        var text = Server.Tables.wordNGChatData.ChangeString(CommonUtilBase.ReplaceInvalidChars(request.outMessage ?? ""));
        if (text.Length is 0 or > MostLetters || HearersOf(player, request) is not { } hearers)
            return;
        if (!MaySpeak(player, type))
        {
            Server.Presence.Notify(own.No, "notify_chat_wait");
            return;
        }
        if (type == ChatType.WHIS && !Server.Presence.IsThere(request.outTargetCharacterNo))
        {
            Server.Presence.Notify(own.No, "notify_whisper_absent", Server.Characters.Find(request.outTargetCharacterNo)?.Name ?? "?");
            return;
        }
        if (type == ChatType.GUILD)
            Server.Get<GuildTalk>().Keep(Server.Get<Guilds>().Of(own)!, own, text);
        if (type == ChatType.ALLIANCE)
            Server.Get<GuildTalk>().Keep(Server.Get<Alliances>().Of(own)!, own, text);
        var line = new ChatResponsePacket
        {
            inSeatNumber = player.Seat,
            inName = own.Name,
            inMessage = text,
            inChatType = type,
            inCharacterNo = own.No,
            inTargetCharacterNo = request.outTargetCharacterNo,
        };
        // Players who have blocked the sender do not receive the message. The sender is not told.
        foreach (var hearer in hearers.Append(own).Distinct().Where(hearer => !hearer.BlackList.Contains(own.No)).ToArray())
            Tell(hearer.No, line);
    }

    IEnumerable<Character>? HearersOf(Player player, ChatRequestPacket request) => request.outChatType switch
    {
        ChatType.SAY => player.Field.Players.Where(other => other.Sees(player)).Select(other => other.Character),
        ChatType.SHOUT => player.Field.Players.Select(other => other.Character),
        ChatType.WORLD => Server.Presence.Characters,
        ChatType.WHIS => Server.Characters.Find(request.outTargetCharacterNo) is { } friend ? [friend] : [],
        ChatType.PARTY => Server.Get<Parties>().Of(player.Character) is { } party ? Server.Get<Parties>().MembersOf(party) : [],
        ChatType.CHAT_ROOM => Server.Get<ChatGroups>().HearersOf(player.Character),
        ChatType.GUILD => Server.Get<Guilds>().Of(player.Character) is { } guild ? Server.Get<Guilds>().MembersOf(guild).Select(entry => entry.character) : null,
        ChatType.ALLIANCE => Server.Get<Alliances>().Of(player.Character) is { } alliance ? Server.Get<Alliances>().MembersOf(alliance) : null,
        _ => null,
    };
}

public partial class Player
{
    /// <summary>ID of the gesture that the player keeps up until the next action; 0 for none.</summary>
    public int LastingGesture { get; set; }
}
