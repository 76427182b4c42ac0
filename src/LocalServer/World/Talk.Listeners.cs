namespace LocalServer;

// Chat messages for players who are between two fields. Clients can only receive them once the field is loaded, so they wait until the
// client asks for them.
public sealed partial class Talk
{
    const int MostMissed = 50;

    readonly Dictionary<int, Listener> _listeners = [];

    void Tell(int characterNo, ChatResponsePacket line)
    {
        if (!_listeners.TryGetValue(characterNo, out var listener))
            return;
        if (listener.Hears)
        {
            listener.Player!.Session.Send(line);
            return;
        }
        if (listener.Missed.Count == MostMissed)
            listener.Missed.RemoveAt(0);
        listener.Missed.Add(line);
    }

    object[] Listen(Session session)
    {
        if (session.Player is not { } player || !_listeners.TryGetValue(player.Character.No, out var listener))
            return [(int)ServerApiResult.GAMEAPIRESULT_FAIL];
        listener.Player = player;
        foreach (var line in listener.Missed)
            session.Send(line);
        listener.Missed.Clear();
        return [(int)ServerApiResult.GAMEAPIRESULT_OK];
    }

    // Whispered messages to a player who did not arrive are delivered like messages from friends on the next visit.
    void Forget(Character character)
    {
        if (!_listeners.Remove(character.No, out var listener))
            return;
        foreach (var line in listener.Missed.Where(line => line.inChatType == ChatType.WHIS))
        {
            if (Server.Characters.Find(line.inCharacterNo) is { } speaker && speaker != character)
                Server.Get<Friends>().Write(speaker, character, line.inMessage!);
        }
    }

    sealed class Listener
    {
        /// <summary>The player whose client asked for messages last; a new one in each field.</summary>
        public Player? Player { get; set; }

        public List<ChatResponsePacket> Missed { get; } = [];
        public bool Hears => Player is { Session.IsOver: false } player && player.Session.Player == player;

        /// <summary>Moment until which the allowance of messages is used up.</summary>
        public double Spent { get; set; }

        /// <summary>Moment from which the player may shout again.</summary>
        public double NextShout { get; set; }
    }
}
