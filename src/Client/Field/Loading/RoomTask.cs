using System.Collections;

/// <summary>What a room wants done while the player enters it. A feature registers its rooms in a module initializer.</summary>
public abstract class RoomTask
{
    static readonly List<(Predicate<int> isRoom, Func<RoomTask> create)> Rooms = [];

    /// <param name="isRoom">Whether a field, by its number, is one of these rooms right now.</param>
    /// <param name="create">Makes the task of one visit.</param>
    public static void Add(Predicate<int> isRoom, Func<RoomTask> create) => Rooms.Add((isRoom, create));

    public static bool IsRoom(int fieldNo) => Rooms.Exists(room => room.isRoom(fieldNo));

    /// <summary>The tasks of a field that is being entered.</summary>
    public static RoomTask[] Of(int fieldNo) => [.. Rooms.Where(room => room.isRoom(fieldNo)).Select(room => room.create())];

    /// <summary>Runs before the map loads.</summary>
    public virtual IEnumerator Init()
    {
        yield break;
    }

    /// <summary>What has to be loaded with the map. Without it nobody can enter.</summary>
    public virtual string[] GetLoadResourcePaths() => [];

    /// <summary>Runs once the map and its resources are there, before anybody stands on it.</summary>
    public virtual IEnumerator Execute()
    {
        yield break;
    }
}
