namespace Morvik.AutoGuide;

// Where to go.
public static partial class AutoGuideUtils
{
    const int PlaceTries = 5;
    const float Slope = 3, ChestHeight = 0.9f, BodyRadius = 0.5f;

    static readonly int wallMask = Layers.Mask("Ground", "MoveFloor", "Background");

    /// <summary>A place in the area of a monster on which somebody can stand; none where only rocks were found.</summary>
    public static Vector3? AnywhereIn(FieldMonsterElement area)
    {
        var from = area.respawn_begin;
        var to = area.respawn_end;
        for (var i = 0; i < PlaceTries; i++)
        {
            var place = from + (to - from) * new Vector3(GameRandom.Value, 0.5f, GameRandom.Value);
            if (CommonUtilBase.AdjustHeight(ref place, MathF.Abs(to.Y - from.Y) + Slope)
                && !Physics.Touches(place + new Vector3(0, ChestHeight, 0), BodyRadius, wallMask))
                return place;
        }
        return null;
    }
}
