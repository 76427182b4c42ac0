using System.Diagnostics.CodeAnalysis;

// Places characters on the ground of the map, instead of at the heights that the server sends.
public partial class CommonUtilBase
{
    /// <summary>Distance between the ground and a standing character, in metres.</summary>
    public const float GroundGap = 0.1f;

    const float FootRadius = 0.45f;
    const float RingStep = 0.5f;
    const int Rings = 200, Directions = 8;

    static readonly int GroundMask = Layers.Mask("Ground", "MoveFloor");

    /// <summary>Height at which a character stands at this position; null if there is no ground nearby.</summary>
    public static float? GetGroundHeight(Vector3 pos, float baseRange)
    {
        var length = baseRange + 5;
        return GroundBelow(pos, 1, length) ?? (length == 0 ? null : GroundBelow(pos, 5, length));
    }

    /// <summary>Moves a position vertically to the ground nearby. Without ground, it stays unchanged and the result is false.</summary>
    public static bool AdjustHeight(ref Vector3 pos, float range) => Take(ref pos, GetGroundHeight(pos, range));

    public static bool AdjustHeightTop(ref Vector3 pos, float topRange, float btmRange) =>
        Take(ref pos, GroundBelow(pos, topRange, topRange + btmRange));

    public static bool IsGrounded(Vector3 pos, float range) => range > 0 && GroundBelow(pos, range, 2 * range) is not null;

    public static bool testFooting(Vector3 pos) => Physics.Touches(pos, FootRadius, GroundMask);

    /// <summary>Moves a position to the nearest spot with ground, also sideways.</summary>
    public static bool GetNearGroundPosition(ref Vector3 pos) => GetNearGroundPosition(ref pos, 5, 2000) || GetNearGroundPosition(ref pos, 2000, 2000);

    public static bool GetNearGroundPosition(ref Vector3 pos, float topRange, float btmRange)
    {
        if (Math.Abs(pos.Y) > topRange + btmRange)
            return false;
        if (AdjustHeightTop(ref pos, topRange, btmRange))
            return true;
        for (var ring = 1; ring <= Rings; ring++)
        {
            for (var side = 0; side < Directions; side++)
            {
                // Checks that there is also ground one step further in the same direction, so that the character does not stand on an edge.
                var (x, z) = MathF.SinCos(MathF.Tau * side / Directions);
                var outward = new Vector3(x, 0, z) * RingStep;
                var edge = pos + outward * ring;
                if (!AdjustHeightTop(ref edge, topRange, btmRange))
                    continue;
                var inside = pos + outward * (ring + 1) + new Vector3(0, edge.Y, 0);
                if (!AdjustHeightTop(ref inside, topRange, btmRange))
                    continue;
                pos = inside;
                return true;
            }
        }
        return false;
    }

    static float? GroundBelow(Vector3 pos, float above, float length) =>
        Physics.Ray(pos + new Vector3(0, above, 0), -Vector3.UnitY, length, GroundMask)?.Point.Y + GroundGap;

    static bool Take(ref Vector3 pos, [NotNullWhen(true)] float? height)
    {
        pos.Y = height ?? pos.Y;
        return height is not null;
    }
}
