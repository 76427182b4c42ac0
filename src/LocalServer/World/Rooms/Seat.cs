namespace LocalServer;

/// <summary>
/// A character's seat in a room that it has joined, with the results so far. It is kept while the player is away for a moment.
/// </summary>
public sealed class Seat(Character character, GameConstants.TeamType side)
{
    public Character Character => character;
    public GameConstants.TeamType Side { get; set; } = side;

    /// <summary>Floor on which the player is, or was last.</summary>
    public Copy? Floor { get; set; }

    /// <summary>Price that the player has paid; null if nothing was paid yet.</summary>
    public RoomPrice? Paid { get; set; }

    /// <summary>
    /// Player object at the time of joining. Its HasLeft flag is set once the character changes maps or loses its connection.
    /// </summary>
    public Player? Taker { get; init; }

    /// <summary>Last time at which the player was inside the room.</summary>
    public double Seen { get; set; }

    public bool HasArrived { get; set; }

    /// <summary>
    /// Seconds for which the player has been away. During the game, absences add up, and each second inside makes up for two, unless the player
    /// has returned too often. Nobody can hit players who are away, so somebody in the lead could otherwise log out and in again until the time
    /// is up.
    /// </summary>
    public double Away { get; set; }

    /// <summary>Whether the player counts as disconnected, and not as having left. The other players are told so.</summary>
    public bool IsMissed { get; set; }

    /// <summary>Whether the other players were told that the battle is waiting for this player.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Whether the other players were told that this player has left during the game.</summary>
    public bool IsOutside { get; set; }

    /// <summary>Whether the player was reminded of the start.</summary>
    public bool IsCalled { get; set; }

    /// <summary>Damage dealt by the player, and HP that the player has healed.</summary>
    public long Damage { get; set; }
    public long Healing { get; set; }

    /// <summary>Number of opponents that the player has defeated, and number of times that the player was defeated.</summary>
    public int Kills { get; set; }
    public int Deaths { get; set; }
    public int MonsterKills { get; set; }

    /// <summary>Score of the player. Its meaning depends on the kind of room.</summary>
    public int Score { get; set; }

    /// <summary>Points earned for the weekly ranking.</summary>
    public int Points { get; set; }
}
