namespace LocalServer;

/// <summary>
/// Runs the text commands that clients send. Unknown commands are refused, except for a few queries whose correct answer is "none".
/// </summary>
public sealed class Commands : Dictionary<string, Func<Session, string[], object?[]?>>
{
    const int Failure = (int)ServerApiResult.GAMEAPIRESULT_FAIL;

    static readonly Dictionary<string, object?[]> None = new()
    {
        ["GetRoomTeamName"] = [0, "-"],
        ["GetCreationBonus"] = [0, 0],
        ["GetRecentAppendedSendMail"] = [0],
    };

    readonly HashSet<string> _named = [];

    public void Run(Session session, CommandRequestPacket request)
    {
        if (TryGetValue(request.command, out var run))
        {
            if (run(session, request.all_args.Split(' ')) is { } answer)
                session.SendCommand(request.command, answer);
            return;
        }
        if (None.TryGetValue(request.command, out var none))
        {
            session.SendCommand(request.command, none);
            return;
        }
        if (_named.Count < 1000 && _named.Add(request.command))
            Log.Warning("server", $"The command '{request.command}' is refused: nobody carries it out yet.");
        session.SendCommand(request.command, Failure);
    }
}
