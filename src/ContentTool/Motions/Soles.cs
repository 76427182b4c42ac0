using ContentTool.Models;

namespace ContentTool.Motions;

/// <summary>
/// How an animation treats the ground. Free: not at all. Falls: the lower foot never sinks into the ground. Stands: the lower foot always
/// touches it.
/// </summary>
public enum Footing { Free, Falls, Stands }

/// <summary>Keeps feet on the ground, whatever the legs do.</summary>
static class Soles
{
    public const string Hips = "Hips";

    /// <summary>Distances in metres from the ankle to the back end of the sole (negative) and to its front end.</summary>
    const float Heel = -0.06f, Toe = 0.15f;

    static readonly string[] Feet = ["LeftFoot", "RightFoot"];

    public static bool Has(Bones bones) => bones.Find(Hips) >= 0 && Array.TrueForAll(Feet, foot => bones.Find(foot) >= 0);

    /// <summary>
    /// Translations of the hips that bring the lower foot to the ground. If the hips of a standing character rise, that is a jump and is
    /// kept.
    /// </summary>
    public static Vector3[] PutDown(Bones bones, Quaternion[][] turns, Vector3[] hips, Footing footing)
    {
        var moves = new Vector3[turns[0].Length];
        for (var i = 0; i < moves.Length; i++)
        {
            var move = i < hips.Length ? hips[i] : default;
            var ground = -Feet.Min(foot => LowestOf(bones, turns, bones.Find(foot), i));
            moves[i] = move with { Y = footing == Footing.Stands ? ground + MathF.Max(move.Y, 0) : MathF.Max(ground, move.Y) };
        }
        return moves;
    }

    static float LowestOf(Bones bones, Quaternion[][] turns, int foot, int sample)
    {
        var (place, turn) = PlaceOf(bones, turns, foot, sample);
        var height = bones.All[foot].Place.Y;
        return place.Y + MathF.Min(Vector3.Transform(new(0, -height, Heel), turn).Y, Vector3.Transform(new(0, -height, Toe), turn).Y);
    }

    static (Vector3 Place, Quaternion Turn) PlaceOf(Bones bones, Quaternion[][] turns, int bone, int sample)
    {
        var (_, parent, place, _) = bones.All[bone];
        if (parent < 0)
            return (place, turns[bone][sample]);
        var (from, turn) = PlaceOf(bones, turns, parent, sample);
        return (from + Vector3.Transform(place - bones.All[parent].Place, turn), turn * turns[bone][sample]);
    }
}
