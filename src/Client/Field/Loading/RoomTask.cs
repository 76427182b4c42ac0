using System.Collections;

/// <summary>
/// Steps that a feature, such as dungeons, runs while the player enters one of its rooms (separate maps for a group of players). Features
/// register their rooms in a module initializer.
/// </summary>
public abstract class RoomTask
{
    static readonly List<(Predicate<int> isRoom, Func<RoomTask> create)> Rooms = [];

    /// <param name="isRoom">Returns whether the map with this ID is currently such a room.</param>
    /// <param name="create">Creates the steps for one visit.</param>
    public static void Add(Predicate<int> isRoom, Func<RoomTask> create) => Rooms.Add((isRoom, create));

    public static bool IsRoom(int fieldNo) => Rooms.Exists(room => room.isRoom(fieldNo));

    /// <summary>Creates the steps of all features whose room the player enters.</summary>
    public static RoomTask[] Of(int fieldNo) => [.. Rooms.Where(room => room.isRoom(fieldNo)).Select(room => room.create())];

    /// <summary>Runs before the map is loaded.</summary>
    public virtual IEnumerator Init()
    {
        yield break;
    }

    /// <summary>Paths of resources that are loaded with the map. If one of them is missing, the player cannot enter.</summary>
    public virtual string[] GetLoadResourcePaths() => [];

    /// <summary>Runs once the map and its resources are loaded, before any character is placed on the map.</summary>
    public virtual IEnumerator Execute()
    {
        yield break;
    }
}
