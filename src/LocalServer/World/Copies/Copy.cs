namespace LocalServer;

public enum OwnerKind { Character = 0, Guild = 1, Room = 2, Fort = 3 }

/// <summary>The owner of a private copy, such as a character, a guild or a room.</summary>
public readonly record struct Owner(OwnerKind Kind, long No);

/// <summary>A private copy of a map, which only admitted players can enter.</summary>
public sealed class Copy(int no, Owner owner, Field place)
{
    /// <summary>ID of the copy, which clients send when they want to enter.</summary>
    public int No => no;

    public Owner Owner => owner;
    public Field Field => place;

    /// <summary>Decides whether a character may enter. Called on each entry, even after a lost connection.</summary>
    public required Predicate<Character> Admits { get; init; }

    /// <summary>Takes the price for entering. Returns false if the player cannot pay it.</summary>
    public required Predicate<Player> Charge { get; init; }

    /// <summary>ID of the floor, if the copy belongs to a room with several floors.</summary>
    public int FloorId { get; set; }

    /// <summary>Returns the entrance at which a character arrives.</summary>
    public Func<Character, int> Entrance { get; set; } = _ => 0;

    /// <summary>
    /// Whether players who log in again return to their position before the copy, instead of into the copy. Set for copies whose owner the
    /// client would not know after a login.
    /// </summary>
    public bool IsLeftAtLogin { get; set; }

    /// <summary>Raised ten times a second, even if nobody is inside this copy of the map.</summary>
    public event Action? Ticked;

    /// <summary>Time at which the copy closes, in seconds since the server started.</summary>
    public double End { get; set; } = double.PositiveInfinity;

    public void Tick() => Ticked?.Invoke();

    /// <summary>Places a character at an entrance. Without a given entrance, <see cref="Entrance"/> chooses it.</summary>
    public void Put(Character character, int? entrance = null)
    {
        Places.At(place.Server, place.No, entrance ?? Entrance(character)).Put(character);
        character.Copy = owner;
    }
}
