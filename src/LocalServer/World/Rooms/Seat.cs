namespace LocalServer;

/// <summary>A place in a room, with what its owner has done there. It stays his while he is away for a moment.</summary>
public sealed class Seat(Character character, GameConstants.TeamType side)
{
    public Character Character => character;
    public GameConstants.TeamType Side { get; set; } = side;

    /// <summary>The floor on which he is, or was last.</summary>
    public Copy? Floor { get; set; }

    /// <summary>What he paid; nothing yet when there is none.</summary>
    public RoomPrice? Paid { get; set; }

    /// <summary>Who took it: the player in his field, who has left once he goes elsewhere or his line breaks.</summary>
    public Player? Taker { get; init; }

    /// <summary>When he was inside last.</summary>
    public double Seen { get; set; }

    public bool HasArrived { get; set; }

    /// <summary>Whether the others were told that his line is broken.</summary>
    public bool IsMissed { get; set; }

    /// <summary>Whether the others were told that the end of the fight waits for its owner.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>Whether the others were told that he has gone out of a fight.</summary>
    public bool IsOutside { get; set; }

    /// <summary>Whether he was told that it begins soon.</summary>
    public bool IsCalled { get; set; }

    /// <summary>How many hit points he took, and how many he gave.</summary>
    public long Damage { get; set; }
    public long Healing { get; set; }

    /// <summary>Players whom he felled, and how often he fell himself.</summary>
    public int Kills { get; set; }
    public int Deaths { get; set; }
    public int MonsterKills { get; set; }

    /// <summary>What the kind of room counts.</summary>
    public int Score { get; set; }

    /// <summary>What that was worth for the week; -1 where nothing is.</summary>
    public int Points { get; set; } = -1;
}
