using static GameConstants;

namespace LocalServer;

// Fights in rooms. Damage and victories are stored in each player's <see cref="Seat"/>, so that they are not lost with the connection.
public partial class Room
{
    readonly List<(Player player, double time)> _fallen = [];

    /// <summary>Whether any player or monster has been hit since the start.</summary>
    protected bool IsFought { get; private set; }

    /// <summary>Team of a character; spectators have no team.</summary>
    public TeamType SideOf(Character character) => Find(character)?.Side ?? TeamType.Empty;

    /// <summary>Records the damage of a hit in the room.</summary>
    public void NoteBlow(Actor by, Actor target, long damage)
    {
        // Poison from the last map can also defeat players while they wait for the start.
        if (target is Player { IsAlive: false } fallen && !IsOver && SecondsToRise is { } time)
            _fallen.Add((fallen, Server.Time + time));
        if (!IsPlaying)
            return;
        IsFought = true;
        // Damage dealt by a summoned monster counts for the player who summoned it.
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
            OnFall(victim, by);
        }
    }

    public void NoteHealing(Actor by, long hp)
    {
        if (IsPlaying && by is Player player)
            Find(player.Character)?.Healing += hp;
    }

    /// <summary>Whether the room has counted a player's defeat, and will soon revive the player.</summary>
    public virtual bool WillRaise(Player player) => !player.IsAlive && _fallen.Exists(entry => entry.player == player);

    /// <summary>Moves a player to the entrance of their team, and restores all HP and SP.</summary>
    protected void BringToEntrance(Player player)
    {
        if (!player.IsAlive)
            Travel.Raise(player, 100);
        _fallen.RemoveAll(entry => entry.player == player);
        var entrance = Places.At(Server, player.Field.No, EntranceOf(player.Character, FloorOf(player.Character)));
        player.Warp(player.Field.Beside(entrance.Position, entrance.Yaw));
        player.Refresh();
    }

    // Restores all HP and SP of living players, including those who have lost the connection and may still return.
    void Refresh()
    {
        foreach (var seat in _seats.Where(seat => IsInside(seat.Character)))
        {
            if (seat.Character.Last is { IsAlive: true } player)
                player.Refresh();
        }
    }

    /// <summary>
    /// Adjusts the health of all monsters to the number of players, even if players join later. Those who are still loading, which may take
    /// minutes, do not count yet.
    /// </summary>
    protected static void FitToGuests(Field field)
    {
        const double more = 0.8;
        var times = 1 + more * (Math.Max(field.Players.Count(player => player.IsReady), 1) - 1);
        foreach (var monster in field.Monsters.Where(monster => monster.Leader is null && monster.Side == TeamType.Mob))
            monster.Grow(times);
    }

    void RaiseFallen()
    {
        // Players who have lost the connection are revived when they return, so the others need not wait for them here.
        var risen = _fallen.FindAll(entry => Server.Time >= entry.time || entry.player is not { HasLeft: false, IsAlive: false });
        _fallen.RemoveAll(risen.Contains);
        foreach (var (player, _) in risen.Where(entry => entry.player is { HasLeft: false, IsAlive: false }))
            BringToEntrance(player);
        // In a duel, the opponent recovers as well. Otherwise whoever has lost a round would win the next one.
        if (risen.Count > 0 && _seats.Count == 2 && Terms.Rule.IsBetweenPlayers())
            Refresh();
    }
}
