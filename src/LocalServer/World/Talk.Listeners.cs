namespace LocalServer;

// Chat messages for players who are changing maps. Clients can only receive them once the map is loaded, so the messages are kept until the
// client requests them.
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

    // If a player does not arrive, whispered messages are delivered at the next login, as messages from friends are.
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
        /// <summary>Player object whose client last requested messages. It is a new object in each map.</summary>
        public Player? Player { get; set; }

        public List<ChatResponsePacket> Missed { get; } = [];
        public bool Hears => Player is { Session.IsOver: false } player && player.Session.Player == player;

        /// <summary>Time at which all sent messages are forgotten, so that the player may send the full number at once again.</summary>
        public double Spent { get; set; }

        /// <summary>Time from which the player may shout again.</summary>
        public double NextShout { get; set; }
    }
}
