namespace LocalServer;

/// <summary>
/// One subject that the server deals with. There is one object of each class; it registers in its constructor what it
/// answers, so that no list has to name the subjects.
/// </summary>
public abstract class Feature(Server server)
{
    protected Server Server => server;

    /// <summary>Answers a page, form or file. The path has no slash at its ends.</summary>
    protected void OnWeb(string path, Func<WebRequest, WebAnswer> answer) => server.WebCalls.Add(path, answer);

    /// <summary>The same for what only the owner of an account may ask.</summary>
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
        // What it still asked in the old field ends with the connection, and is no failure.
        else if (!session.IsLeaving)
            server.Requests.General.Refuse(session, request);
    });

    /// <summary>Answers with a result alone.</summary>
    protected static void Answer<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new() => player.Session.Send(new T { result = result });

    /// <summary>Answers what may have changed a player's things or money: his status is shown anew, and deeds follow.</summary>
    protected static void AnswerAndUpdate(Player player, ResponsePacket reply)
    {
        player.Session.Send(reply);
        player.ShowStatus();
        Deeds.Look(player);
    }

    /// <summary>The same with a result alone.</summary>
    protected static void AnswerAndUpdate<T>(Player player, ServerApiResult result) where T : ResultResponsePacket, new() =>
        AnswerAndUpdate(player, new T { result = result });

    /// <summary>Carries out a text command; what it returns goes back as its arguments, none sends no reply.</summary>
    protected void OnCommand(string word, Func<Session, string[], object[]?> run) => server.Commands.Add(word, run);

    /// <summary>Carries out the command of a player who stands in a field, and answers with how it went.</summary>
    protected void OnPlayerCommand(string word, Func<Player, string[], ServerApiResult> run) => OnCommand(word, (session, args) =>
        [(int)(session.Player is { } player ? run(player, args) : ServerApiResult.GAMEAPIRESULT_FAIL)]);

    /// <summary>Carries out the command of a player who stands in a field and waits for no answer.</summary>
    protected void OnPlayerNotice(string word, Action<Player, string[]> run) => OnCommand(word, (session, args) =>
    {
        if (session.Player is { } player)
            run(player, args);
        return null;
    });
}
