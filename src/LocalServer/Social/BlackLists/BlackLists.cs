using static ServerApiResult;

namespace LocalServer;

/// <summary>Lists of blocked characters, and players' reports about other players.</summary>
public sealed class BlackLists : Feature
{
    const int MostLetters = 1000;
    const int MostReportsADay = 20;

    public BlackLists(Server server) : base(server)
    {
        server.Database.Run("""
            CREATE TABLE IF NOT EXISTS reports
                (time INTEGER NOT NULL, reporter INTEGER NOT NULL, reported INTEGER NOT NULL, kind INTEGER NOT NULL, comment TEXT NOT NULL, line TEXT NOT NULL)
            """);
        OnPlayer<BlackListGetRequest>((player, _) => player.Session.Send(new BlackListGetResponsePacket
        {
            infoS = [.. player.Character.BlackList.Select(server.Characters.Find).OfType<Character>().Select(other => new BlackListElement
            {
                charactor_no = other.No, name = other.Name, level = other.Level, job_no = other.Job,
            })],
        }));
        OnPlayer<BlackListChangeRequest>((player, request) => player.Session.Send(new BlackListChangeResponsePacket
        {
            result = request.enable ? Add(player.Character, request.target_character_no) : Remove(player.Character, request.target_character_no),
        }));
        OnPlayer<BlackReportRequest>((player, request) => Answer<BlackReportResponsePacket>(player, Keep(player.Character, request)));
    }

    /// <summary>
    /// Raised when a character blocks another one. Friendships, invitations and everything else between them have to end.
    /// </summary>
    public event Action<Character, Character>? Blocked;

    ServerApiResult Add(Character character, int no)
    {
        var list = character.BlackList;
        if (no == character.No || Server.Characters.Find(no) is not { } other)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (list.Contains(no))
            return GAMEAPIRESULT_OK;
        // Removes deleted characters from the list, so that they do not use up its limited entries.
        list.RemoveAll(old => Server.Characters.Find(old) is null);
        if (list.Count >= Server.Tables.constData.blackListMaxMember)
            return GAMEAPIRESULT_FAIL;
        list.Add(no);
        Server.Database.Transact(() =>
        {
            Server.Characters.Save(character);
            Blocked?.Invoke(character, other);
        });
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Remove(Character character, int no)
    {
        if (!character.BlackList.Remove(no))
            return GAMEAPIRESULT_FAIL;
        Server.Characters.Save(character);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Keep(Character reporter, BlackReportRequest report)
    {
        // Hosts read the reports in a terminal, which would obey control characters.
        var comment = ConsoleExtension.WithoutControls(report.comment ?? "");
        var line = ConsoleExtension.WithoutControls(report.chat_text ?? "");
        var now = Server.Now.ToUnixTimeSeconds();
        if (report.target_character_no == reporter.No || Server.Characters.Find(report.target_character_no) is null
            || comment.Length > MostLetters || line.Length > MostLetters)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Server.Database.Find<long>("SELECT COUNT(*) FROM reports WHERE reporter = $1 AND time > $2 AND time <= $3", reporter.No, now - 86400, now) >= MostReportsADay)
            return GAMEAPIRESULT_FAIL;
        Server.Database.Run("INSERT INTO reports (time, reporter, reported, kind, comment, line) VALUES ($1, $2, $3, $4, $5, $6)",
            now, reporter.No, report.target_character_no, report.type, comment, line);
        return GAMEAPIRESULT_OK;
    }
}
