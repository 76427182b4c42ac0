namespace LocalServer;

/// <summary>A character's place in a room, with the results so far. It is kept while the player is away for a moment.</summary>
public sealed class Seat(Character character, GameConstants.TeamType side)
{
    public Character Character => character;
    public GameConstants.TeamType Side { get; set; } = side;

    /// <summary>Current or last floor of the player.</summary>
    public Copy? Floor { get; set; }

    /// <summary>Price that the player has paid; null if nothing was paid yet.</summary>
    public RoomPrice? Paid { get; set; }

    /// <summary>
    /// The player at the time of taking the place. It has left once the character changes fields or loses its connection.
    /// </summary>
    public Player? Taker { get; init; }

    /// <summary>Last moment at which the player was inside.</summary>
    public double Seen { get; set; }

    public bool HasArrived { get; set; }

    /// <summary>Whether the others were told that the player has lost the connection.</summary>
    public bool IsMissed { get; set; }

    /// <summary>Whether the others were told that the battle is waiting for this player.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Whether the others were told that the player has left during the game.</summary>
    public bool IsOutside { get; set; }

    /// <summary>Whether the player was reminded of the start.</summary>
    public bool IsCalled { get; set; }

    /// <summary>Damage and healing by the player.</summary>
    public long Damage { get; set; }
    public long Healing { get; set; }

    /// <summary>Number of opponents defeated by the player, and of the player's own defeats.</summary>
    public int Kills { get; set; }
    public int Deaths { get; set; }
    public int MonsterKills { get; set; }

    /// <summary>Score, whose meaning depends on the kind of room.</summary>
    public int Score { get; set; }

    /// <summary>Points earned for the weekly ranking; -1 if the room has none.</summary>
    public int Points { get; set; } = -1;
}
