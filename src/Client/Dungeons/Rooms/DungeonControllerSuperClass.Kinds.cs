using System.Collections;

// Each kind of room registers beside its feature.
public abstract partial class DungeonControllerSuperClass
{
    static readonly Dictionary<PvpRoomMode, Func<DungeonControllerSuperClass>> kinds = [];

    /// <summary>Lets a class run all rooms of some modes.</summary>
    public static void AddKind<T>(params PvpRoomMode[] modes) where T : DungeonControllerSuperClass, new()
    {
        foreach (var mode in modes)
            kinds.Add(mode, () => new SceneObject(typeof(T).Name).Add<T>());
    }

    /// <summary>Runs the room in which the player has just arrived.</summary>
    public static IEnumerator Create(PvpRoomDetailInfo detail)
    {
        if (!kinds.TryGetValue(detail.roomMode, out var create))
            NotOpenYet.Tell($"rooms of the kind {detail.roomMode}");
        // Where rewards lie, nothing is played any more.
        else if (GameSystem.inst.dungeonController is null && detail.floor_id != ChallengeDungeonFloorData.REWARD_FLOOR_NO)
            yield return create().Init(AfterLoading(detail));
    }

    // Loading takes its time, and the clocks of the room have gone on. That it has begun meanwhile only the server tells.
    static PvpRoomDetailInfo AfterLoading(PvpRoomDetailInfo detail)
    {
        if (detail.finished)
            return detail;
        var rest = detail.waitTime_sec + detail.duration_sec - (int)Math.Round(Clock.Real - detail.initTime);
        if (detail.waitTime_sec >= 1)
            detail.waitTime_sec = Math.Max(rest - detail.duration_sec, 1);
        detail.duration_sec = Math.Min(detail.duration_sec, Math.Max(rest, 1));
        return detail;
    }

    /// <summary>The dungeon in which the player is: one with floors, a battle of skill or a defence.</summary>
    public static DungeonControllerSuperClass? AnyDungeoncontroller() =>
        Live<DungeonControllerSuperClass>() is { } room and (CDgnController or TechBattleRoomController or DefenseController) ? room : null;

    /// <summary>The room in which the player is, if it is of that class.</summary>
    protected static T? Live<T>() where T : DungeonControllerSuperClass => GameSystem.inst.Exists() ? GameSystem.inst.dungeonController as T : null;
}
