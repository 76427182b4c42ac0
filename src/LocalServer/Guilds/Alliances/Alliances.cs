using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// All alliances of guilds. Each alliance is founded by one guild, which leads it. During a siege, no guild can join or leave an alliance.
/// </summary>
public sealed class Alliances : Feature
{
    const int MostListed = byte.MaxValue, MostApplicants = 50;

    readonly NumberedRecords<Alliance> _alliances;

    public Alliances(Server server) : base(server)
    {
        _alliances = new(server.Database, "alliances");
        OnPlayer<SiegeMakeAllianceRequest>((player, _) => Answer<SiegeMakeAllianceResponse>(player, Found(player.Character)));
        OnPlayer<SiegeRecuitFlgOnOffRequest>((player, _) => Answer<SiegeRecuitFlgOnOffResponse>(player, SwitchRecruiting(player.Character)));
        OnPlayer<SiegeSendAppRequest>((player, request) => Answer<SiegeSendAppResponse>(player, Apply(player.Character, request.alliance_no)));
        OnPlayer<SiegeAnsAppResRequest>((player, request) =>
            Answer<SiegeAnsAppResResponse>(player, Decide(player.Character, request.res_guild_no, request.ans == SiegeAnsAppResRequest.Accept)));
        OnPlayer<SiegeAllianceReleaseRequest>((player, _) => Answer<SiegeAllianceReleaseResponse>(player, Leave(player.Character)));
        OnPlayer<SiegeAllianceForceReleaseRequest>((player, request) => Answer<SiegeAllianceForceReleaseResponse>(player, Expel(player.Character, request.guild_no)));
        RegisterShowing();
        Guilds.Merging += GoOn;
        Guilds.Ending += Forget;
        server.World.Due += DeclineWhereFull;
    }

    /// <summary>
    /// Raised inside the transaction that disbands an alliance because its last guild has gone. Everything that the alliance owns has to be
    /// removed.
    /// </summary>
    public event Action<Alliance>? Ending;

    /// <summary>
    /// Raised inside the transaction in which the only guild of one alliance joins another alliance. Everything that the first alliance
    /// owns has to be passed to the second one, before the first one is disbanded.
    /// </summary>
    public event Action<Alliance, Alliance>? Merging;

    Guilds Guilds => Server.Get<Guilds>();

    int MostGuilds => Server.Tables.constData.siegeAllianceMaxCount;

    public IReadOnlyCollection<Alliance> All => _alliances.All;

    public Alliance? Find(int no) => _alliances.Find(no);

    public void Save(Alliance alliance) => _alliances.Save(alliance);

    public Alliance? Of(Guild? guild) => guild is null ? null : All.FirstOrDefault(alliance => alliance.Find(guild) is not null);

    public Alliance? Of(Character character) => Of(Guilds.Of(character));

    public bool AreAllied(Character one, Character other) => Of(one) is { } alliance && Of(other) == alliance;

    public IEnumerable<Guild> GuildsOf(Alliance alliance) => alliance.Guilds.Select(member => Guilds.Find(member.No)).OfType<Guild>();

    public IEnumerable<Character> MembersOf(Alliance alliance) => GuildsOf(alliance).SelectMany(Guilds.MembersOf).Select(entry => entry.character);

    bool IsFull(Alliance alliance) => alliance.Guilds.Count >= MostGuilds;

    ServerApiResult Found(Character founder)
    {
        if (Guilds.LedBy(founder) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Of(guild) is not null)
            return GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD;
        _alliances.Add(new() { Guilds = [new() { No = guild.Id, Joined = Server.Now }] });
        Guilds.Renew(guild);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult SwitchRecruiting(Character own)
    {
        if (LedBy(own) is not { } alliance)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Get<Sieges>().IsRunning)
            return GAMEAPIRESULT_BAD_TIMING;
        if (IsFull(alliance))
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        alliance.IsRecruiting = !alliance.IsRecruiting;
        _alliances.Save(alliance);
        return GAMEAPIRESULT_OK;
    }

    // Only a guild that is alone in its alliance can apply to another alliance.
    ServerApiResult Apply(Character own, int allianceNo)
    {
        if (LedBy(own) is not { Guilds: [var guild] } before)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Get<Sieges>().IsRunning)
            return GAMEAPIRESULT_BAD_TIMING;
        if (Find(allianceNo) is not { IsRecruiting: true } alliance || alliance == before || IsFull(alliance))
            return GAMEAPIRESULT_INVAILD_STATE;
        // If a leader has blocked the applicant, the answer is the same as from an alliance that is not looking for guilds.
        if (Guilds.MembersOf(Guilds.Find(alliance.Guilds[0].No)!).Any(entry => entry.member.IsLeading && entry.character.BlackList.Contains(own.No)))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (alliance.Applicants.Contains(guild.No))
            return GAMEAPIRESULT_OK;
        if (alliance.Applicants.Count >= MostApplicants)
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        alliance.Applicants.Add(guild.No);
        _alliances.Save(alliance);
        Tell(Guilds.Find(alliance.Guilds[0].No), Texts.AllianceTitle, Texts.AllianceRequest(Guilds.Of(own)!.Name));
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Decide(Character own, int guildNo, bool isWelcome)
    {
        if (LedBy(own) is not { } alliance)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Get<Sieges>().IsRunning)
            return GAMEAPIRESULT_BAD_TIMING;
        if (!alliance.Applicants.Contains(guildNo) || Guilds.Find(guildNo) is not { } guild)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (isWelcome && IsFull(alliance))
            return GAMEAPIRESULT_TOO_MANY_AMOUNT;
        Server.Database.Transact(() =>
        {
            alliance.Applicants.Remove(guildNo);
            if (isWelcome)
                Join(guild, alliance);
            _alliances.Save(alliance);
            TellAnswer(guild, alliance, isWelcome);
            DeclineWhereFull();
        });
        if (isWelcome)
            Guilds.Renew(guild);
        return GAMEAPIRESULT_OK;
    }

    // Declines all requests to full alliances, because those guilds would wait in vain for an answer.
    void DeclineWhereFull()
    {
        foreach (var alliance in All.Where(alliance => alliance.Applicants.Count > 0 && IsFull(alliance)).ToArray())
            Server.Database.Transact(() => DeclineAll(alliance));
    }

    void DeclineAll(Alliance alliance)
    {
        foreach (var guild in alliance.Applicants.Select(Guilds.Find).OfType<Guild>())
            TellAnswer(guild, alliance, isWelcome: false);
        alliance.Applicants.Clear();
        _alliances.Save(alliance);
    }

    // Adds a guild to an alliance. If the guild had an alliance of its own, without other guilds, everything that it owned passes to the
    // new one. Open applications of both leading guilds are withdrawn, because only guilds without partners can apply.
    void Join(Guild guild, Alliance alliance)
    {
        if (Of(guild) is { Guilds: [_] } own)
            Merging?.Invoke(own, alliance);
        Withdraw(alliance.Guilds[0].No);
        Forget(guild);
        alliance.Guilds.Add(new() { No = guild.Id, Joined = Server.Now });
        alliance.IsRecruiting &= !IsFull(alliance);
    }

    ServerApiResult Leave(Character own)
    {
        if (Guilds.LedBy(own) is not { } guild)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Of(guild) is not { } alliance)
            return GAMEAPIRESULT_NOT_IN_ALLIANCE;
        if (alliance.IsLedBy(guild))
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Get<Sieges>().IsRunning)
            return GAMEAPIRESULT_BAD_TIMING;
        Remove(guild, alliance);
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Expel(Character own, int guildNo)
    {
        if (LedBy(own) is not { } alliance || Guilds.Of(own)!.Master.No != own.No)
            return GAMEAPIRESULT_PARTY_PERMISSION_ERROR;
        if (Server.Get<Sieges>().IsRunning)
            return GAMEAPIRESULT_BAD_TIMING;
        if (Guilds.Find(guildNo) is not { } guild || alliance.Find(guild) is null || alliance.IsLedBy(guild))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        Remove(guild, alliance);
        Tell(guild, Texts.AllianceTitle, Texts.AllianceRemoved(Guilds.Of(own)!.Name));
        return GAMEAPIRESULT_OK;
    }

    void Remove(Guild guild, Alliance alliance)
    {
        Part(guild, alliance, Texts.AllianceGuildLeft(guild.Name));
        Guilds.Renew(guild);
    }

    // When a guild that is alone in its alliance merges into another guild, everything that the alliance owned passes to the other guild's
    // alliance. An alliance of several guilds keeps what it owns, even if one of them merges into another guild.
    void GoOn(Guild guest, Guild host)
    {
        if (Of(guest) is not { } own)
            return;
        var next = Of(host);
        if (own == next || own.Guilds.Count == 1)
            Merging?.Invoke(own, next ?? own);
        // The host may have applied to its guest's alliance, and needs no answer any more.
        if (own.Guilds.Count == 1)
            own.Applicants.Remove(host.Id);
        if (own.Guilds.Count > 1)
        {
            var news = Texts.AllianceGuildMerged(guest.Name, host.Name);
            Part(guest, own, own == next ? news : news + "\n" + Texts.AllianceGuildLeft(guest.Name));
        }
        else if (next is null)
        {
            own.Guilds[0] = new() { No = host.Id, Joined = Server.Now };
            _alliances.Save(own);
        }
    }

    void Forget(Guild guild)
    {
        Withdraw(guild.Id);
        if (Of(guild) is not { } own)
            return;
        if (own.Guilds.Count > 1)
        {
            Part(guild, own, Texts.AllianceGuildEnded(guild.Name));
            return;
        }
        DeclineAll(own);
        Ending?.Invoke(own);
        _alliances.Remove(own);
    }

    // If the leading guild leaves, the guild that has been in the alliance the longest becomes its leader.
    void Part(Guild guild, Alliance alliance, Words news)
    {
        var isNewLeader = alliance.IsLedBy(guild);
        alliance.Guilds.RemoveAll(member => member.No == guild.Id);
        _alliances.Save(alliance);
        foreach (var member in alliance.Guilds)
            Tell(Guilds.Find(member.No), Texts.AllianceTitle, isNewLeader && member.No == alliance.Guilds[0].No ? news + "\n" + Texts.AllianceLeads : news);
    }

    void Withdraw(int guildNo)
    {
        foreach (var alliance in All.Where(alliance => alliance.Applicants.Remove(guildNo)).ToArray())
            _alliances.Save(alliance);
    }

    /// <summary>Alliance for which a character may act, as master or deputy of its leading guild.</summary>
    Alliance? LedBy(Character character) => Guilds.LedBy(character) is { } guild && Of(guild) is { } alliance && alliance.IsLedBy(guild) ? alliance : null;

    void TellAnswer(Guild guild, Alliance alliance, bool isWelcome)
    {
        var host = Guilds.Find(alliance.Guilds[0].No)?.Name ?? "";
        guild.AllianceAnswer = new(host, isWelcome);
        Guilds.Save(guild);
        Tell(guild, Texts.AllianceAnswerTitle, isWelcome ? Texts.AllianceWelcome(host) : Texts.AllianceDeclined(host));
    }

    void Tell(Guild? guild, Words title, Words text)
    {
        foreach (var (_, character) in guild is null ? [] : Guilds.MembersOf(guild).Where(entry => entry.member.IsLeading))
            Server.Get<Letters>().Send(character, title, text);
    }

    // Information about alliances that every player may see.

    void RegisterShowing()
    {
        OnPlayer<SiegeGetAllianceInfoRequest>((player, request) => player.Session.Send(new SiegeGetAllianceInfoResponse
        {
            info = Asked(player, request.alli_no) is { } alliance ? Show(alliance) : default,
        }));
        OnPlayer<SiegeGetAllianceGuildRequest>((player, request) => player.Session.Send(new SiegeGetAllianceGuildResponse
        {
            infoS = Asked(player, request.alli_no) is not { } alliance ? [] : [.. alliance.Guilds.Select(member => new AllianceData
            {
                guild_no = member.No, guild_name = Guilds.Find(member.No)?.Name, joined = member.Joined.UtcDateTime,
            })],
        }));
        OnPlayer<SiegeGetCallForJobListRequest>((player, _) => player.Session.Send(new SiegeGetCallForJobListResponse { infoS = Recruiting(player, "") }));
        OnPlayer<SiegeGetCallForJobListFromNameRequest>((player, request) =>
            player.Session.Send(new SiegeGetCallForJobListFromNameResponse { infoS = Recruiting(player, request.guildName ?? "") }));
        OnPlayer<SiegeGetAppListRequest>((player, _) => player.Session.Send(new SiegeGetAppListResponse
        {
            infoS = Guilds.Of(player.Character) is not { } own || Of(own) is not { } alliance || !alliance.IsLedBy(own) ? []
                : [.. alliance.Applicants.Select(Guilds.Find).OfType<Guild>().Select(guild => new AllianceData { guild_no = guild.Id, guild_name = guild.Name })],
        }));
        OnPlayer<SiegeRecAppAnsRequest>((player, _) => player.Session.Send(new SiegeRecAppAnsResponse
        {
            app = Guilds.Of(player.Character)?.AllianceAnswer is { } answer
                ? new() { guild_name = answer.Alliance, res = answer.IsWelcome ? SiegeAnsAppResRequest.Accept : SiegeAnsAppResRequest.Refuse } : default,
        }));
    }

    Alliance? Asked(Player player, int no) => no == 0 ? Of(player.Character) : Find(no);

    // The list omits the player's own alliance.
    AllianceData[] Recruiting(Player player, string name)
    {
        var own = Of(player.Character);
        return [.. All.Where(alliance => alliance.IsRecruiting && !IsFull(alliance) && alliance != own
            && GuildsOf(alliance).Any(guild => name.IsFoundIn(guild.Name))).Take(MostListed).Select(Show)];
    }

    AllianceData Show(Alliance alliance) => new()
    {
        alli_no = alliance.Id, guild_no = alliance.Guilds[0].No, guild_name = Guilds.Find(alliance.Guilds[0].No)?.Name,
        recruting_flg = alliance.IsRecruiting ? 1 : 0, alliance_cnt = alliance.Guilds.Count,
    };
}
