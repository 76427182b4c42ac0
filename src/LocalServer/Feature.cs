namespace LocalServer;

/// <summary>
/// A subject that the server deals with. There is one object of each class. It registers the messages that it answers in its constructor,
/// so that no list has to name all features.
/// </summary>
public abstract class Feature(Server server)
{
    protected Server Server => server;

    /// <summary>Answers a web request for a page, form or file. The path has no slash at its ends.</summary>
    protected void OnWeb(string path, Func<WebRequest, WebAnswer> answer) => server.WebCalls.Add(path, answer);

    /// <summary>Answers a web request that only the owner of an account may make.</summary>
    protected void OnAccountWeb(string path, Func<Account, WebRequest, WebAnswer> answer) =>
        OnWeb(path, request => server.AccountOf(request["dravono_id"], request["dravono_token"]) is { } account
            ? answer(account, request)
            : WebAnswer.Unauthorized);

    /// <summary>Answers a message of a player whose account is known.</summary>
    protected void On<T>(Action<Session, T> answer) where T : RequestPacket => server.Requests.Add(answer);

    /// <summary>Answers a message of a player who stands in a field.</summary>
    protected void OnPlayer<T>(Action<Player, T> answer) where T : RequestPacket => On<T>((session, request) =>
    {
        if (session.Player is { } player)
            answer(player, request);
        // Messages that a player still sent in the old field need no answer, and are no failure: the client ends this connection anyway.
        else if (!session.IsLeaving)
            server.Requests.General.Refuse(session, request);
    });

    /// <summary>Answers a message with nothing but a result.</summary>
    protected static void Answer<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new() => player.Session.Send(new T { result = result });

    /// <summary>
    /// Answers a message that may have changed a player's items or money, then sends the new status and looks for completed deeds.
    /// </summary>
    protected static void AnswerAndUpdate(Player player, ResponsePacket reply)
    {
        player.Session.Send(reply);
        player.ShowStatus();
        Deeds.Look(player);
    }

    /// <summary>Answers with nothing but a result, then sends the new status and looks for completed deeds.</summary>
    protected static void AnswerAndUpdate<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new() =>
        AnswerAndUpdate(player, new T { result = result });

    /// <summary>Runs a text command. The returned values are sent back as its arguments; null sends no reply.</summary>
    protected void OnCommand(string word, Func<Session, string[], object[]?> run) => server.Commands.Add(word, run);

    /// <summary>Runs a text command of a player who stands in a field, and answers with the result.</summary>
    protected void OnPlayerCommand(string word, Func<Player, string[], ServerApiResult> run) => OnCommand(word, (session, args) =>
        [(int)(session.Player is { } player ? run(player, args) : ServerApiResult.GAMEAPIRESULT_FAIL)]);

    /// <summary>Runs a text command of a player who stands in a field. There is no answer.</summary>
    protected void OnPlayerNotice(string word, Action<Player, string[]> run) => OnCommand(word, (session, args) =>
    {
        if (session.Player is { } player)
            run(player, args);
        return null;
    });
}
