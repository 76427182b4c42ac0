using static GameConstants;

namespace LocalServer;

// Fights in rooms. Damage and victories are counted in each player's seat, so that they are not lost with the connection.
public partial class Room
{
    readonly List<(Player player, double time)> _fallen = [];

    /// <summary>Whether there has been any blow since the start.</summary>
    protected bool IsFought { get; private set; }

    /// <summary>Side of a character; spectators have none.</summary>
    public TeamType SideOf(Character character) => Find(character)?.Side ?? TeamType.Empty;

    /// <summary>Counts a blow in the room.</summary>
    public void NoteBlow(Actor by, Actor target, long damage)
    {
        if (!IsPlaying)
            return;
        IsFought = true;
        // Blows of a called monster count for the player who called it.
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

    /// <summary>Brings a player to the entrance of their side, with all HP and SP.</summary>
    protected void BringToEntrance(Player player)
    {
        if (!player.IsAlive)
            Travel.Raise(player, 100);
        var entrance = Places.At(Server, player.Field.No, EntranceOf(player.Character, FloorOf(player.Character)));
        player.Warp(player.Field.Beside(entrance.Position, entrance.Yaw));
        player.Refresh();
    }

    // All players recover completely at the end, so that winners do not leave in a worse state than the fallen, who get up with full life.
    void Refresh()
    {
        foreach (var player in Players.Where(player => player.IsAlive && Has(player.Character)))
            player.Refresh();
    }

    /// <summary>Adjusts the life of all monsters to the number of players, also when somebody joins later.</summary>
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
