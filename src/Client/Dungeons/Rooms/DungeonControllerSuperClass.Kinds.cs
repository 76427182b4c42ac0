using System.Collections;

// Registers which controller class runs which type of room.
public abstract partial class DungeonControllerSuperClass
{
    static readonly Dictionary<PvpRoomMode, Func<DungeonControllerSuperClass>> kinds = [];

    /// <summary>Registers a controller class for all rooms of the given modes.</summary>
    public static void AddKind<T>(params PvpRoomMode[] modes) where T : DungeonControllerSuperClass, new()
    {
        foreach (var mode in modes)
            kinds.Add(mode, () => new SceneObject(typeof(T).Name).Add<T>());
    }

    /// <summary>Creates the controller for the room in which the player has arrived.</summary>
    public static IEnumerator Create(PvpRoomDetailInfo detail)
    {
        if (!kinds.TryGetValue(detail.roomMode, out var create))
            NotOpenYet.Tell($"rooms of the kind {detail.roomMode}");
        // The floor with the rewards has no controller, because there is no fight.
        else if (GameSystem.inst.dungeonController is null && detail.floor_id != ChallengeDungeonFloorData.REWARD_FLOOR_NO)
            yield return create().Init(AfterLoading(detail));
    }

    // Subtracts the time that loading the map has taken from the room's remaining time. Does not change whether the fight has begun,
    // because only the server knows that.
    static PvpRoomDetailInfo AfterLoading(PvpRoomDetailInfo detail)
    {
        if (detail.finished)
            return detail;
        var rest = Math.Max(detail.waitTime_sec + detail.duration_sec - (int)Math.Round(Clock.Real - detail.initTime), 1);
        // In most battles between players, the duration stays the same after the start, and the waiting time becomes negative.
        if (detail.waitTime_sec < 0)
        {
            detail.waitTime_sec = rest - detail.duration_sec;
            return detail;
        }
        if (detail.waitTime_sec >= 1)
            detail.waitTime_sec = Math.Max(rest - detail.duration_sec, 1);
        detail.duration_sec = Math.Min(detail.duration_sec, rest);
        return detail;
    }

    /// <summary>Controller of the dungeon, skill battle or defence battle that the player is in; null if there is none.</summary>
    public static DungeonControllerSuperClass? AnyDungeoncontroller() =>
        Live<DungeonControllerSuperClass>() is { } room and (CDgnController or TechBattleRoomController or DefenseController) ? room : null;

    /// <summary>Returns the controller of the current room if it has the type <typeparamref name="T"/>; otherwise null.</summary>
    protected static T? Live<T>() where T : DungeonControllerSuperClass => GameSystem.inst.Exists() ? GameSystem.inst.dungeonController as T : null;
}
