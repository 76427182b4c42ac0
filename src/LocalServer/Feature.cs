namespace LocalServer;

/// <summary>
/// Base class of the server's features, such as guilds or the market. There is one object of each class. Its constructor registers the
/// messages that it answers, so no central list of features is needed.
/// </summary>
public abstract class Feature(Server server)
{
    protected Server Server => server;

    /// <summary>Registers the handler of web requests for a page, form or file. The path has no slash at its ends.</summary>
    protected void OnWeb(string path, Func<WebRequest, WebAnswer> answer) => server.WebCalls.Add(path, answer);

    /// <summary>Registers the handler of web requests that only the owner of an account may make.</summary>
    protected void OnAccountWeb(string path, Func<Account, WebRequest, WebAnswer> answer) =>
        OnWeb(path, request => server.AccountOf(request["dravono_id"], request["dravono_token"]) is { } account
            ? answer(account, request)
            : WebAnswer.Unauthorized);

    /// <summary>Registers the handler of a message from a client that is signed in to an account.</summary>
    protected void On<T>(Action<Session, T> answer) where T : RequestPacket => server.Requests.Add(answer);

    /// <summary>Registers the handler of a message from a player who is in a map.</summary>
    protected void OnPlayer<T>(Action<Player, T> answer) where T : RequestPacket => On<T>((session, request) =>
    {
        if (session.Player is { } player)
            answer(player, request);
        // Messages that a client sent before it learned that it has to leave the map need no answer and are no error: the client is about
        // to close this connection.
        else if (!session.IsLeaving)
            server.Requests.General.Refuse(session, request);
    });

    /// <summary>Sends a response that contains only a result.</summary>
    protected static void Answer<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new() => player.Session.Send(new T { result = result });

    /// <summary>
    /// Sends the response to a message that may have changed a player's items or money. Then sends the new status and checks for completed
    /// achievements.
    /// </summary>
    protected static void AnswerAndUpdate(Player player, ResponsePacket reply)
    {
        player.Session.Send(reply);
        player.ShowStatus();
        Deeds.Look(player);
    }

    /// <summary>Sends a response that contains only a result. Then sends the new status and checks for completed achievements.</summary>
    protected static void AnswerAndUpdate<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new() =>
        AnswerAndUpdate(player, new T { result = result });

    /// <summary>Registers the handler of a text command. Its returned values are sent back as arguments; null sends no reply.</summary>
    protected void OnCommand(string word, Func<Session, string[], object[]?> run) => server.Commands.Add(word, run);

    /// <summary>Registers the handler of a text command from a player who is in a map. Its result is sent back.</summary>
    protected void OnPlayerCommand(string word, Func<Player, string[], ServerApiResult> run) => OnCommand(word, (session, args) =>
        [(int)(session.Player is { } player ? run(player, args) : ServerApiResult.GAMEAPIRESULT_FAIL)]);

    /// <summary>Registers the handler of a text command from a player who is in a map. Nothing is sent back.</summary>
    protected void OnPlayerNotice(string word, Action<Player, string[]> run) => OnCommand(word, (session, args) =>
    {
        if (session.Player is { } player)
            run(player, args);
        return null;
    });
}
