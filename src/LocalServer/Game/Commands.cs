namespace LocalServer;

/// <summary>Carries out text commands. A client waits for a reply to some; those say yes, or none, until they do more.</summary>
public sealed class Commands : Dictionary<string, Func<Session, string[], object?[]?>>
{
    const int Success = (int)ServerApiResult.GAMEAPIRESULT_OK, Failure = (int)ServerApiResult.GAMEAPIRESULT_FAIL;

    static readonly Dictionary<string, object?[]> Awaited = new()
    {
        ["HealAdventurePoint"] = [Success], ["GetPrelifeBonus"] = [Success], ["GuildLevelUp"] = [Success],
        ["GuildStyleCancel"] = [Success], ["LiberationJob_stone"] = [Success], ["RenameSelf"] = [Success],
        ["ReleaseItemLv"] = [Failure], ["ChangeUnevenType"] = [Failure], ["RepareFortObj"] = [Success], ["GetRecentChatLog"] = [Success],
        ["GetPvpScore"] = [0], ["GetGuildPvpScore"] = [0], ["GetJuelRestTime"] = [0],
        ["GetJuel2RestTime"] = [0], ["GetRecentAppendedSendMail"] = [0], ["GetCreationBonus"] = [0, 0], ["GetCreationBonusL"] = [0],
        ["GuildStyleUseCheck"] = [0, 0, 0, 0], ["BeginnerJobChange"] = [Success, 0], ["GetRoomTeamName"] = [0, "-"],
        ["GainFortReward"] = [Success, 0, 0], ["GainFortRewardList"] = [Success, ""], ["GuildRoomOpenCheck"] = [0],
    };

    readonly HashSet<string> named = [];

    public void Run(Session session, CommandRequestPacket request)
    {
        if (TryGetValue(request.command, out var run))
        {
            if (run(session, request.all_args.Split(' ', StringSplitOptions.RemoveEmptyEntries)) is { } answer)
                session.SendCommand(request.command, answer);
            return;
        }
        if (named.Count < 1000 && named.Add(request.command))
            Log.Warning("server", $"The command '{request.command}' does nothing yet.");
        if (Awaited.TryGetValue(request.command, out var args))
            session.SendCommand(request.command, args);
    }
}
