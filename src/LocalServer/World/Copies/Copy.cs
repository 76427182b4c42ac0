namespace LocalServer;

public enum OwnerKind { Character = 0, Guild = 1, Room = 2, Fort = 3 }

/// <summary>Whose copy of a field something is.</summary>
public readonly record struct Owner(OwnerKind Kind, long No);

/// <summary>A copy of a field for those alone who may be there.</summary>
public sealed class Copy(int no, Owner owner, Field place)
{
    /// <summary>By it clients ask to come in.</summary>
    public int No => no;

    public Owner Owner => owner;
    public Field Field => place;

    /// <summary>Asked whenever somebody comes in, also after a lost connection.</summary>
    public required Predicate<Character> Admits { get; init; }

    /// <summary>Takes the price for going in, and answers false if it cannot be paid.</summary>
    public required Predicate<Player> Charge { get; init; }

    /// <summary>The number by which clients know it as a floor of a room.</summary>
    public int FloorId { get; set; }

    /// <summary>At which entrance somebody arrives.</summary>
    public Func<Character, int> Entrance { get; set; } = _ => 0;

    /// <summary>After a new login the player comes back to where it was before, since its client cannot know whose copy this is.</summary>
    public bool IsLeftAtLogin { get; set; }

    /// <summary>Runs ten times a second, whether somebody is inside or not.</summary>
    public event Action? Ticked;

    /// <summary>When it closes, by the seconds that the server has run.</summary>
    public double End { get; set; } = double.PositiveInfinity;

    public void Tick() => Ticked?.Invoke();

    /// <summary>Puts a character at an entrance; without a number at its own.</summary>
    public void Put(Character character, int? entrance = null)
    {
        Places.At(place.Server, place.No, entrance ?? Entrance(character)).Put(character);
        character.Copy = owner;
    }
}
