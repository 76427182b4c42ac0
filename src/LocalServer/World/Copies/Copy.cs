namespace LocalServer;

public enum OwnerKind { Character = 0, Guild = 1, Room = 2, Fort = 3 }

/// <summary>The owner of a private copy, such as a character, a guild or a room.</summary>
public readonly record struct Owner(OwnerKind Kind, long No);

/// <summary>A private copy of a field, which only admitted players may enter.</summary>
public sealed class Copy(int no, Owner owner, Field place)
{
    /// <summary>Number of the copy, with which clients ask to enter.</summary>
    public int No => no;

    public Owner Owner => owner;
    public Field Field => place;

    /// <summary>Decides whether a character may enter. It is asked each time, also after a lost connection.</summary>
    public required Predicate<Character> Admits { get; init; }

    /// <summary>Takes the price for entering, and returns false if the player cannot pay it.</summary>
    public required Predicate<Player> Charge { get; init; }

    /// <summary>Number of the floor, if the copy belongs to a room with several floors.</summary>
    public int FloorId { get; set; }

    /// <summary>Returns the entrance at which a character arrives.</summary>
    public Func<Character, int> Entrance { get; set; } = _ => 0;

    /// <summary>
    /// Whether players who log in again return to where they were before, instead of into the copy. It is set if their clients could not
    /// know whose copy it is.
    /// </summary>
    public bool IsLeftAtLogin { get; set; }

    /// <summary>Raised ten times a second, even if nobody is inside.</summary>
    public event Action? Ticked;

    /// <summary>Moment at which the copy closes, in seconds since the server started.</summary>
    public double End { get; set; } = double.PositiveInfinity;

    public void Tick() => Ticked?.Invoke();

    /// <summary>Places a character at an entrance; by default at the one of <see cref="Entrance"/>.</summary>
    public void Put(Character character, int? entrance = null)
    {
        Places.At(place.Server, place.No, entrance ?? Entrance(character)).Put(character);
        character.Copy = owner;
    }
}
