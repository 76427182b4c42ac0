using static LeagueUtilBase;
using static ServerApiResult;

namespace LocalServer;

// Search for opponents in the league: at first only among players with similar points, later among all players.
public partial class Leagues
{
    readonly List<Entry> _waiting = [];

    void RegisterMatching()
    {
        OnPlayer<LeagueEntryRequest>((player, request) =>
        {
            var reply = new LeagueEntryResponse { result = Enter(player, request.entryRule) };
            if (Find(player) is { } entry)
                reply.waitDuration_sec = LikelyWait(entry);
            player.Session.Send(reply);
        });
        OnPlayer<LeagueMatchingInfoRequest>((player, _) => player.Session.Send(Find(player) is { } entry
            ? new LeagueMatchingInfoResponse { result = GAMEAPIRESULT_OK, waitDuration_sec = LikelyWait(entry) }
            : new LeagueMatchingInfoResponse { result = GAMEAPIRESULT_LEAGUE_ENTRY_INFO_NOT_FOUND }));
        // Cancelling the search always succeeds, even if it has already ended.
        OnPlayer<LeagueEntryCancelRequest>((player, _) =>
        {
            _waiting.RemoveAll(entry => entry.Player == player);
            Answer<LeagueEntryCancelResponse>(player, GAMEAPIRESULT_OK);
        });
        Server.World.Due += Match;
    }

    Entry? Find(Player player) => _waiting.Find(entry => entry.Player == player);

    ServerApiResult Enter(Player player, EntryRule rule)
    {
        if (Server.Tables.leagueSettingData.Find(rule) is not { } setting)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (!MayFight(player) || setting.stake > 0 && !LeagueLimits.Of(Server.Tables.constData).Allow(player.Character.Level, player.Status.inspection))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!CanPay(player, setting))
            return GAMEAPIRESULT_LEAGUE_ENTRY_TOO_LOW_STAMINA;
        _waiting.RemoveAll(entry => entry.Player == player);
        _waiting.Add(new(player, setting, Server.Time));
        return GAMEAPIRESULT_OK;
    }

    // The search ends if the player dies, leaves or enters another room. A running room that the player has only left for a while does not
    // matter, because the duel replaces it.
    bool MayFight(Player player) => player is { HasLeft: false, IsAlive: true } && player.Character.Copy is null
        && Server.Get<Rooms>().Of(player.Character) is null or { IsPlaying: true, Terms.Maker: not null };

    bool CanPay(Player player, LeagueSettingElement setting) =>
        AdventurePoints.Of(player.Character, Server).points >= Campaigns.DpOf(Server, setting.campaignId, setting.cost_dp);

    void Match()
    {
        foreach (var entry in _waiting.ToArray())
        {
            if (!MayFight(entry.Player) || !CanPay(entry.Player, entry.Setting))
                Drop(entry, "LeagueEntryCancel");
            else if (Server.Time - entry.Since > entry.Setting.patience)
                Drop(entry, "LeagueEntryCancelTimeup");
        }
        foreach (var entry in _waiting.ToArray())
        {
            // Skips a player who has already been matched with an earlier one in this loop.
            if (_waiting.Contains(entry) && OpponentsOf(entry).FirstOrDefault(other => TimeUntilMatch(entry, other) <= 0) is { } opponent)
                Begin(entry, opponent);
        }
    }

    void Drop(Entry entry, string news)
    {
        _waiting.Remove(entry);
        Server.Presence.Send(entry.Player.Character.No, new CommandPacket(news));
    }

    void Begin(Entry first, Entry second)
    {
        var isForPoints = first.Setting.stake > 0 && Counts(first, second);
        var room = new LeagueDuel(Server, first.Setting, isForPoints);
        foreach (var entry in (Entry[])[first, second])
        {
            _waiting.Remove(entry);
            // Tells the client before the duel that the search ended successfully, because it would report a failure otherwise.
            entry.Player.Session.Send(new CommandPacket("IgnoreLeagueMatchError"));
            room.Take(entry.Player.Character);
        }
        if (!Server.Get<Rooms>().Bring(first.Player, room) || !Server.Get<Rooms>().Bring(second.Player, room))
        {
            room.Stop();
            Drop(first, "LeagueEntryCancel");
            Drop(second, "LeagueEntryCancel");
        }
        // Tells both players that the duel brings no points. They see the message when they arrive at the duel.
        else if (first.Setting.stake > 0 && !isForPoints)
            Server.Presence.Notify([first.Player.Character.No, second.Player.Character.No], "notify_league_friendly");
    }

    IEnumerable<Entry> OpponentsOf(Entry entry) => _waiting.Where(other => other != entry && other.Setting == entry.Setting)
        .OrderBy(other => Counts(entry, other) ? 0 : 1).ThenBy(other => Distance(entry, other));

    // Duels with the same opponent count only a few times a day, so that nobody can gain points by beating a friend again and again.
    bool Counts(Entry entry, Entry other) => Opponents.Count(entry.Player.Character, [other.Player.Character], Server)
        && Opponents.Count(other.Player.Character, [entry.Player.Character], Server);

    int Distance(Entry entry, Entry other) => Math.Abs(RecordOf(entry.Player.Character).Points - RecordOf(other.Player.Character).Points);

    // The longer players wait, the larger the accepted difference between their points.
    double TimeUntilMatch(Entry entry, Entry other) =>
        (Distance(entry, other) - entry.Setting.reach) / (double)entry.Setting.reachGrowth - (Server.Time - Math.Min(entry.Since, other.Since));

    // Expected waiting time in seconds. If there is no possible opponent, it is the rest of the maximum waiting time.
    int LikelyWait(Entry entry) => (int)Math.Ceiling(Math.Max(Math.Min(entry.Setting.patience - (Server.Time - entry.Since),
        OpponentsOf(entry).Select(other => TimeUntilMatch(entry, other)).DefaultIfEmpty(double.PositiveInfinity).Min()), 0));

    /// <summary>A player who is looking for an opponent.</summary>
    sealed record Entry(Player Player, LeagueSettingElement Setting, double Since);
}
