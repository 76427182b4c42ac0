namespace LocalServer;

/// <summary>Carries lines and gestures to those who can hear or see them. The speaker gets them back as well.</summary>
public sealed class Talk : Feature
{
    const int MostLetters = 1000;

    public Talk(Server server) : base(server)
    {
        OnPlayer<ChatRequestPacket>(Say);
        OnPlayer<EmotionRequest>((player, request) =>
        {
            var gesture = new EmotionResponsePacket
            {
                seatNo = player.Seat,
                emotion_no = request.emotion_no,
                is_loop = request.is_loop,
                random_value = request.random_value,
            };
            player.Session.Send(gesture);
            player.Field.Tell(player, gesture);
            Deeds.Note(player, AchieveType.EmotionPlay, request.emotion_no);
        });
    }

    void Say(Player player, ChatRequestPacket request)
    {
        var text = request.outMessage ?? "";
        if (text.Length is 0 or > MostLetters || Listeners(player, request) is not { } listeners)
            return;
        var line = new ChatResponsePacket
        {
            inSeatNumber = player.Seat,
            inName = player.Character.Name,
            inMessage = text,
            inChatType = request.outChatType,
            inCharacterNo = player.Character.No,
            inTargetCharacterNo = request.outTargetCharacterNo,
        };
        player.Session.Send(line);
        foreach (var listener in listeners)
        {
            if (listener != player)
                listener.Session.Send(line);
        }
    }

    // Guilds do not exist yet, so only the speaker hears what it says to them.
    IEnumerable<Player>? Listeners(Player player, ChatRequestPacket request) => request.outChatType switch
    {
        ChatType.SAY => player.Field.Players.Where(other => other.Sees(player)),
        ChatType.SHOUT => player.Field.Players,
        ChatType.WORLD => Server.World.Players,
        ChatType.WHIS => Server.World.Find(request.outTargetCharacterNo) is { } friend ? [friend] : [],
        ChatType.PARTY => Server.Get<Parties>().PlayersWith(player.Character),
        ChatType.GUILD or ChatType.ALLIANCE or ChatType.CHAT_ROOM => [],
        _ => null,
    };
}
