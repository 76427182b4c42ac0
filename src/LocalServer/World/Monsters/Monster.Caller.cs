namespace LocalServer;

// Monsters summoned by a player. They follow the player, attack the same opponents, and disappear after a while.
public sealed partial class Monster
{
    /// <summary>Distance in metres at which the monster follows its player; maximum distance from the player at which it fights.</summary>
    const float Beside = 3, Care = 14;

    double _leaves;

    /// <summary>The player who summoned the monster; null for all other monsters.</summary>
    public Player? Caller { get; private set; }

    bool HasToGo => Caller is not null && (Field.Server.Time > _leaves || !Caller.IsAlive || Caller.HasLeft || !Field.Players.Contains(Caller));

    public void Follow(Player caller, double until)
    {
        Caller = caller;
        _leaves = until;
        Side = caller.Side;
    }

    public void Leave()
    {
        _hp = 0;
        Field.Dismiss(this);
    }

    void Accompany(double now)
    {
        if (_prey is not { IsAlive: true, HasLeft: false } || !MayHurt(_prey) || Vector3.Distance(_prey.Position, Caller!.Position) > Care)
            _prey = FindFoe();
        if (_prey is not null)
            Hunt(_prey, now);
        else if (Vector3.Distance(Position, Caller!.Position) > Beside)
            Walk(Caller.Position, now);
    }

    Monster? FindFoe() => Field.Monsters
        .Where(other => MayHurt(other) && (other._prey == Caller || other._prey == this || other._wounds.ContainsKey(Caller!)) && Vector3.Distance(other.Position, Caller!.Position) < Care)
        .MinBy(other => Vector3.DistanceSquared(other.Position, Position));
}

public sealed partial class Player
{
    Monster? _helper;
    (int monster, double until) _called;

    /// <summary>
    /// Summons a monster that fights for the player for some seconds. It replaces an earlier one. No monsters can be summoned in fights
    /// between players.
    /// </summary>
    public bool Call(int monster, float seconds)
    {
        if (Field.IsBattle || Field.IsAmongFoes || Field.Server.Tables.monsterData.Find(monster) is not { } kind
            || Field.Summon(kind, Position + Vector3.UnitX, Rotation.Y) is not { } called)
            return false;
        if (_helper is { IsAlive: true } before)
            before.Leave();
        _helper = called;
        _called = (monster, Field.Server.Time + seconds);
        called.Follow(this, _called.until);
        return true;
    }
}
