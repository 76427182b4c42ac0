namespace LocalServer;

/// <summary>
/// A raid: a fight against a large monster that a player has summoned. Others help by entering its portal, even after the fight has begun.
/// </summary>
public sealed class RaidRoom(Server server, RaidCall call, UserRaidElement raid, int index, RoomTerms terms) : Room(server, PvpRoomMode.UserRaid, terms)
{
    readonly Dictionary<Character, long> _helpers = [];
    bool _hasBegun, _isDecided;
    Monster? _boss;

    public int Uid => call.Uid;
    public UserRaidElement Raid => raid;

    /// <summary>Index of the position at which the raid's portal stands.</summary>
    public int Index => index;

    /// <summary>Remaining health of the boss, from 0 to 1.</summary>
    public float Life => _boss is null ? 1 : _boss.IsAlive ? (float)_boss.Hp / _boss.MaxHp : 0;

    public int SecondsLeft => Info.duration_sec;

    protected override void OnStart()
    {
        _hasBegun = true;
        Copy.Field.Populate();
        _boss = Copy.Field.Monsters.FirstOrDefault(monster => monster.Kind.monster_no == raid.mob_no);
    }

    // The more players fight the boss, the more health it has, so that a large group needs as long as a small one.
    protected override void OnTick() => _boss?.Grow(Math.Max(Seats.Count(seat => seat.Damage > 0 && IsInside(seat.Character)), 1));

    protected override void OnDeath(Monster monster, Player? by)
    {
        if (monster != _boss)
            return;
        _isDecided = true;
        foreach (var seat in Seats)
            CountHelp(seat);
        var helpers = _helpers.OrderByDescending(helper => helper.Value).Select(helper => helper.Key).ToArray();
        Server.Database.Transact(() =>
        {
            for (var i = 0; i < helpers.Length; i++)
            {
                helpers[i].RaidRewards.Add(new(Uid, raid.raid_id, i + 1, helpers[i] == Terms.Maker));
                Server.Characters.Save(helpers[i]);
            }
            ForgetCall();
        });
        Finish(raid.reward_time);
        Server.Get<Raids>().TellOfEnd(this, isWon: true);
        // Gives the reward at once. Players who are changing maps receive it on arrival.
        foreach (var player in Server.World.Players.Where(player => player.IsReady))
            Server.Get<Raids>().SendOn(player);
    }

    // Players who leave the raid for another room still count as helpers.
    protected override void OnLeave(Seat seat)
    {
        if (IsPlaying)
            CountHelp(seat);
    }

    void CountHelp(Seat seat)
    {
        if (seat.Damage > 0)
            _helpers[seat.Character] = _helpers.GetValueOrDefault(seat.Character) + seat.Damage;
    }

    protected override void OnTimeUp()
    {
        Stop(raid.reward_time);
        Lose();
    }

    protected override void OnClose()
    {
        // The raid is lost if all players have left and nobody has come back for minutes.
        if (_hasBegun && !_isDecided)
            Lose();
        else
            Server.Get<Raids>().ClosePortal(this);
    }

    void Lose()
    {
        _isDecided = true;
        ForgetCall();
        Server.Get<Raids>().TellOfEnd(this, isWon: false);
    }

    // A summoned raid is only used up when it was fought to its end. A raid that never started, or was cut short by the server stopping,
    // can be started again.
    void ForgetCall()
    {
        if (Terms.Maker is not { } caller || caller.RaidCall != call)
            return;
        caller.RaidCall = null;
        Server.Characters.Save(caller);
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        info.raid_id = raid.raid_id;
        if (IsOver)
            info.duration_sec = SecondsToClose;
    }
}
