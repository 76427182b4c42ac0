namespace Morvik.AutoGuide;

// Chooses random positions to which auto-play walks.
public static partial class AutoGuideUtils
{
    const int PlaceTries = 5;
    const float Slope = 3, ChestHeight = 0.9f, BodyRadius = 0.5f;

    static readonly int WallMask = Layers.Mask("Ground", "MoveFloor", "Background");

    /// <summary>Returns a random position without obstacles in the area where a monster appears; null if all attempts failed.</summary>
    public static Vector3? AnywhereIn(FieldMonsterElement area)
    {
        var from = area.respawn_begin;
        var to = area.respawn_end;
        for (var i = 0; i < PlaceTries; i++)
        {
            var place = from + (to - from) * new Vector3(GameRandom.Value, 0.5f, GameRandom.Value);
            if (CanStand(ref place, MathF.Abs(to.Y - from.Y) + Slope))
                return place;
        }
        return null;
    }

    /// <summary>
    /// Returns a random position at a given distance from another one. It is free of obstacles, unless all attempts failed.
    /// </summary>
    public static Vector3 AnywhereAround(Vector3 middle, float nearest, float farthest)
    {
        var place = middle;
        for (var i = 0; i < PlaceTries; i++)
        {
            place = middle + Vector3.Transform(Vector3.UnitZ, Angles.Yaw(GameRandom.Range(0f, 360f))) * GameRandom.Range(nearest, farthest);
            if (CanStand(ref place, Slope))
                break;
        }
        return place;
    }

    static bool CanStand(ref Vector3 place, float reach) =>
        CommonUtilBase.AdjustHeight(ref place, reach) && !Physics.Touches(place + new Vector3(0, ChestHeight, 0), BodyRadius, WallMask);
}
