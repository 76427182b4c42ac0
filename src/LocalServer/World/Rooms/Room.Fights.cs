using static GameConstants;

namespace LocalServer;

// The deeds of each player are added up by place, so that they outlive a lost line.
public partial class Room
{
    readonly List<(Player player, double time)> _fallen = [];

    /// <summary>Whether anybody has struck a blow since it began.</summary>
    protected bool IsFought { get; private set; }

    /// <summary>On whose side somebody is; spectators have none.</summary>
    public TeamType SideOf(Character character) => Find(character)?.Side ?? TeamType.Empty;

    /// <summary>Hears of each blow that was struck here.</summary>
    public void NoteBlow(Actor by, Actor target, long damage)
    {
        if (!IsPlaying)
            return;
        IsFought = true;
        // What a called helper does is its caller's deed.
        var player = by as Player ?? (by as Monster)?.Caller;
        var striker = player is null ? null : Find(player.Character);
        if (CountsBlowsAt(target))
            striker?.Damage += damage;
        if (target.IsAlive)
            return;
        if (target is Monster monster)
        {
            striker?.MonsterKills += monster.IsCalled ? 0 : 1;
            OnDeath(monster, player);
        }
        else if (target is Player victim)
        {
            if (Counts(victim))
            {
                if (by != target)
                    striker?.Kills += 1;
                Find(victim.Character)?.Deaths += 1;
            }
            if (Terms.TimeToRise is { } time)
                _fallen.Add((victim, Server.Time + time));
            OnFall(victim, by);
        }
    }

    public void NoteHealing(Actor by, long hp)
    {
        if (IsPlaying && by is Player player)
            Find(player.Character)?.Healing += hp;
    }

    /// <summary>Brings somebody to the entrance of his side, as well as he ever was.</summary>
    protected void BringToEntrance(Player player)
    {
        if (!player.IsAlive)
            Travel.Raise(player, 100);
        var entrance = Places.At(Server, player.Field.No, EntranceOf(player.Character, FloorOf(player.Character)));
        player.Warp(player.Field.Beside(entrance.Position, entrance.Yaw));
        player.Refresh();
    }

    // The fallen get up as well as they ever were. Winners should not go home worse than they do.
    void Refresh()
    {
        foreach (var player in Players.Where(player => player.IsAlive && Has(player.Character)))
            player.Refresh();
    }

    /// <summary>Gives several players more to do than one, also when somebody comes later.</summary>
    protected static void FitToGuests(Field field)
    {
        const double more = 0.8;
        var times = 1 + more * (Math.Max(field.Players.Count, 1) - 1);
        foreach (var monster in field.Monsters.Where(monster => monster.Leader is null && monster.Side == TeamType.Mob))
            monster.Grow(times);
    }

    void RaiseFallen()
    {
        foreach (var (player, _) in _fallen.FindAll(entry => Server.Time >= entry.time && entry.player is { HasLeft: false, IsAlive: false }))
            BringToEntrance(player);
        _fallen.RemoveAll(entry => Server.Time >= entry.time);
    }
}
