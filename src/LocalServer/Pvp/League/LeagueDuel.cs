using static GameConstants;

namespace LocalServer;

/// <summary>
/// League duel between two players. It ends when one player is defeated. If the time is up, the player who has dealt more damage wins.
/// </summary>
public sealed class LeagueDuel : Room
{
    /// <summary>Seconds within which both players have to arrive.</summary>
    const int TimeToCome = 60;

    /// <summary>
    /// Additional seconds that the server waits after the clients' countdown, so that the clients start the duel themselves.
    /// </summary>
    const int TimeToAsk = 3;

    /// <summary>Seconds that clients need to start the duel. They would not show a result that arrives earlier.</summary>
    const double TimeToBegin = 5;
    const double Patience = 60, TimeForResult = 60, TimeToRise = 3;

    /// <summary>
    /// Seconds of silence after which the opponent is told that the player's connection was lost. The opponent may then leave as the
    /// winner.
    /// </summary>
    const double TimeToMiss = 5;

    readonly LeagueSettingElement _setting;
    readonly bool _isForPoints;
    bool _isCounting, _hasLeft;
    double _begin;
    TeamType? _winner;
    Seat? _missed;

    /// <summary>Points that the first player has won. The second player has lost as many.</summary>
    int _change;

    /// <param name="server">Server on which the duel takes place.</param>
    /// <param name="setting">Rules of the duel.</param>
    /// <param name="isForPoints">Whether the duel is for points. If not, it costs no adventure points (DP).</param>
    public LeagueDuel(Server server, LeagueSettingElement setting, bool isForPoints) : base(server, PvpRoomMode.League, new()
    {
        Field = setting.fieldNo, Rule = server.Tables.fieldData.Find(setting.fieldNo)!.field_rule, Places = 2, LeastPlayers = 2, Sides = 2,
        Wait = TimeToCome, Duration = setting.duration, TimeToRise = TimeToRise,
        Price = new(Dp: isForPoints ? Campaigns.DpOf(server, setting.campaignId, setting.cost_dp) : 0), Wishes = new() { CanBeWatched = true },
    })
    {
        _setting = setting;
        _isForPoints = isForPoints;
        EachTick(Watch);
    }

    // Players cannot give up their seat in a duel by leaving it, not even for another room: they lose the duel instead.
    public override void Leave(Character character)
    {
    }

    public override bool IsListed(Character asker, PvpListRequest request) =>
        request.is_inspection && !IsOver && (_setting.rule == request.leagueEntryRule1 || _setting.rule == request.leagueEntryRule2);

    protected override void OnStart()
    {
        _begin = Server.Time;
        foreach (var player in Players.Where(player => Has(player.Character)))
            BringToEntrance(player);
    }

    protected override void OnFall(Player player, Actor by) => Conclude(Seats.First(seat => seat.Character != player.Character));

    // Nobody wins while a player is disconnected. The duel continues until both players are there, or until one has been missing for too
    // long.
    protected override void OnTimeUp()
    {
        if (_missed is null)
            Conclude(Seats[0].Damage == Seats[1].Damage ? null : Seats.MaxBy(seat => seat.Damage));
        // The room counts players as missing a few seconds later than the duel. Until then it would end the wait at once, and the opponent would
        // read of it again and again.
        else if (_missed.IsMissed)
            Await(_missed);
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        info.leagueEntryRule = (int)_setting.rule;
        info.league_leaving_game_set = _hasLeft;
        info.winTeamIndex = _winner is { } side ? Array.FindIndex(info.teamInfoS ?? [], team => team.team_type == side) : -1;
    }

    protected override void Describe(ref PvpRoomTeamInfo info)
    {
        var side = info.team_type;
        info.score = (int)Seats.Where(seat => seat.Side == side).Sum(seat => seat.Damage);
        info.subScore = info.score;
    }

    protected override void Describe(ref PvpRoomPalyerInfo info) =>
        info.leagueExtention.getTotalLP = info.character_no == Seats[0].Character.No ? _change : -_change;

    void Watch()
    {
        if (IsOver || Seats.Count < Capacity)
            return;
        if (IsWaiting && !_isCounting && Seats.All(seat => Players.Any(player => player.Character == seat.Character && player.IsReady)))
        {
            _isCounting = true;
            StartIn(Server.Tables.constData.leagueBattleStartReadySec + TimeToAsk);
            Tell(new PvpNotifyResponsePacket { type = PvpNotifyType.PvpNotifyType_CountDownStart });
        }
        // If neither player has arrived, the duel ends without a loser.
        if (IsWaiting && Seats.All(seat => Server.Time - seat.Seen > Patience))
        {
            Stop();
            return;
        }
        // Detects a player whose connection was lost. Players who have not arrived yet only count as missing once the duel has started.
        Miss(Seats.Where(seat => (seat.HasArrived || IsPlaying) && IsInside(seat.Character) && Server.Time - seat.Seen > TimeToMiss).MinBy(seat => seat.Seen));
        if (Seats.FirstOrDefault(seat => seat.HasArrived && !IsInside(seat.Character)) is { } left)
            GiveUp(_missed ?? left);
        else if (Seats.Where(seat => (seat.HasArrived || IsPlaying) && seat.Away > Patience).MaxBy(seat => seat.Away) is { } gone)
            GiveUp(gone);
    }

    void Miss(Seat? silent)
    {
        if (silent == _missed)
            return;
        // The opponent was told that they could leave as the winner, so they are now told that the missing player is back.
        if (_missed is { } back && IsInside(back.Character))
            Server.Presence.Notify(OpponentOf(back).Character.No, "notify_league_opponent_back", back.Character.Name);
        _missed = silent;
        if (silent is not null)
            Server.Presence.Notify(OpponentOf(silent).Character.No, "notify_league_opponent_lost", silent.Character.Name);
    }

    Seat OpponentOf(Seat seat) => Seats.First(other => other != seat);

    void GiveUp(Seat gone)
    {
        _hasLeft = true;
        if (IsWaiting)
            Start();
        else if (Server.Time - _begin > TimeToBegin)
            Conclude(OpponentOf(gone));
    }

    void Conclude(Seat? best)
    {
        _winner = best?.Side;
        if (_isForPoints)
        {
            _change = Server.Get<Leagues>().Settle(Seats[0].Character, Seats[1].Character, best is null ? 0.5f : best == Seats[0] ? 1 : 0, _setting.stake);
            if (best is not null)
                Reward(best.Character, victor => Deeds.Note(victor, AchieveType.LeagueWinCount));
            foreach (var seat in Seats.Where(seat => seat == best || IsInside(seat.Character)))
                Reward(seat.Character, Deeds.NoteContest);
        }
        // Players who are not there to see the result are told of it when they enter their next map.
        foreach (var seat in Seats.Where(seat => !Players.Any(player => player is { IsReady: true, IsSilent: false } && player.Character == seat.Character)))
        {
            var other = OpponentOf(seat);
            Server.Get<Leagues>().Tell(seat.Character,
                new(best == seat ? 1 : best == other ? -1 : 0, other.Character.Name, seat == Seats[0] ? _change : -_change, seat.Character.League.Points),
                isThere: !IsInside(seat.Character));
        }
        Finish(TimeForResult);
    }
}
