namespace LocalServer;

// A client hears nothing before it has its whole field. What is said to it until then waits, and comes when it asks.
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

    // Whoever was on his way and has not arrived reads later what was whispered to him.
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
        /// <summary>The player who asked for lines last. In each field it is another one.</summary>
        public Player? Player { get; set; }

        public List<ChatResponsePacket> Missed { get; } = [];
        public bool Hears => Player is { Session.IsOver: false } player && player.Session.Player == player;

        /// <summary>When it has said all that it may say at once.</summary>
        public double Spent { get; set; }

        /// <summary>When it may shout again.</summary>
        public double NextShout { get; set; }
    }
}
