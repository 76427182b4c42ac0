namespace LocalServer;

/// <summary>
/// Passes each message to the feature that handles it. Messages that no feature handles get a general answer, so that no client waits
/// forever.
/// </summary>
public sealed class Requests
{
    readonly Dictionary<Type, (bool forStrangers, Action<Session, RequestPacket> run)> _answers = [];

    public GeneralAnswers General { get; } = new();

    /// <summary>Number of messages handled so far, including the current one.</summary>
    public long Count { get; private set; }

    /// <summary>Function that decides whether a message is ignored. Tests use it to simulate missing responses.</summary>
    public Func<Session, RequestPacket, bool> Swallows { get; set; } = (_, _) => false;

    public void Add<T>(Action<Session, T> answer, bool forStrangers = false) where T : RequestPacket =>
        _answers.Add(typeof(T), (forStrangers, (session, request) => answer(session, (T)request)));

    public void Answer(Session session, RequestPacket request)
    {
        if (Swallows(session, request))
            return;
        var (forStrangers, run) = _answers.GetValueOrDefault(request.GetType());
        if (session.Account is null && !forStrangers)
        {
            Log.Warning("server", $"A client sent {request.packetType} ({request.packetId}) before it said who it is.");
            session.End();
            return;
        }
        Count++;
        var player = session.Player;
        var hp = player?.Character.Hp;
        try
        {
            session.Server.Database.TransactLazily(() =>
            {
                if (run is not null)
                    run(session, request);
                else
                    General.Answer(session, request);
            });
        }
        catch (Exception e)
        {
            Log.Error("server", $"{request.packetType} ({request.packetId}) of account {session.Account?.Id} failed", e);
            session.Server.DiscardReplies();
            TakeBack(session);
            // The client has not been told of this request's wounds or healing. If it did not know of its death, it could never revive. A defeat
            // that a room has counted stays, because the same player could be defeated again with the next blow.
            if (player is { HasLeft: false } && player.Field.Room?.WillRaise(player) is not true)
                player.Character.Hp = hp;
            session.Send(new ErrorResponsePacket { requestPacketType = request.packetType });
        }
    }

    // Resets the account and character of a failed request to their stored state, because the request may have changed them already.
    static void TakeBack(Session session)
    {
        if (session.Account is { } account)
            session.Server.Accounts.TakeBack(account);
        if (session.Player is { } player)
            session.Server.Characters.TakeBack(player.Character);
    }
}
