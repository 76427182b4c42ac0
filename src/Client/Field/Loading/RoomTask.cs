using System.Collections;

/// <summary>Work of a feature while the player enters one of its rooms. Features register their rooms in a module initializer.</summary>
public abstract class RoomTask
{
    static readonly List<(Predicate<int> isRoom, Func<RoomTask> create)> Rooms = [];

    /// <param name="isRoom">Whether the field with this number is such a room right now.</param>
    /// <param name="create">Makes the task for one visit.</param>
    public static void Add(Predicate<int> isRoom, Func<RoomTask> create) => Rooms.Add((isRoom, create));

    public static bool IsRoom(int fieldNo) => Rooms.Exists(room => room.isRoom(fieldNo));

    /// <summary>Creates the tasks for a field that the player enters.</summary>
    public static RoomTask[] Of(int fieldNo) => [.. Rooms.Where(room => room.isRoom(fieldNo)).Select(room => room.create())];

    /// <summary>Runs before the map is loaded.</summary>
    public virtual IEnumerator Init()
    {
        yield break;
    }

    /// <summary>Paths of resources that are loaded with the map. If one is missing, nobody can enter.</summary>
    public virtual string[] GetLoadResourcePaths() => [];

    /// <summary>Runs once the map and its resources are loaded, before any character stands on it.</summary>
    public virtual IEnumerator Execute()
    {
        yield break;
    }
}
