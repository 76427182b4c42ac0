/*
 * Builds a square platform, centred on the origin with its stairs running down along positive z,
 * as one sketch for the wood and another for the flags. Build draws its random variation from a
 * generator with a fixed seed, which it also hands to AddBase, so the result is the same on every
 * call. The pieces fit because they are computed from the same constants and from Step; Flags
 * repeats the post heights of AddBase and has to change with them.
 */
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>A wooden viewing platform with stairs up to its front.</summary>
public static class Lookout
{
    /// <summary>
    /// Half and StairHalf are half widths. RailHeight is measured from the platform, while Height
    /// is measured from the ground.
    /// </summary>
    public const float Height = 2.6f, Half = 1.7f, StairHalf = 0.8f, Tread = 0.34f, Rise = 0.2f, RailHeight = 1.05f;
    /// <summary>
    /// Measured from the ground, so the masts rise 2.3 above the platform.
    /// </summary>
    const float MastHeight = Height + 2.3f;

    /// <summary>Number of steps. The lowest ones may be below the ground; they are needed where the ground slopes down.</summary>
    public const int Steps = 17;

    static readonly Vector3 Wood = Land.Rgb(0x9a6c4a), Plank = Land.Rgb(0xc08a5a), Dark = Land.Rgb(0x6d4636), Board = Land.Rgb(0xa9744c);

    /// <summary>Middle of a step's upper side. The first step is level with the platform.</summary>
    public static Vector3 Step(int number) => new(0, Height - Rise * number, Half + Tread * (number + 0.5f));

    public static Sketch Build()
    {
        var sketch = new Sketch();
        var random = new Random(11);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        AddBase(sketch, Any);
        // Planks are spaced 0.378 apart and lose 0.012 on each side, which leaves gaps of 0.024.
        // Their ends stick out by 0.02 to 0.09.
        const int planks = 9;
        for (var i = 0; i < planks; i++)
            sketch.Box(new(Half * ((i + 0.5f) * 2 / planks - 1), Height - 0.05f, 0),
                new(Half / planks - 0.012f, 0.05f, Half + Any(0.02f, 0.09f)), 0.018f, Plank * Any(0.88f, 1.08f));
        // Step 13 is level with the ground at height 0, as 13 * 0.2 = 2.6; the last step, 16, lies
        // at -0.6.
        for (var i = 0; i < Steps; i++)
            sketch.Box(Step(i) - new Vector3(0, 0.05f, 0), new(StairHalf + 0.04f, 0.05f, Tread / 2 + 0.02f), 0.018f, Plank * Any(0.86f, 1.04f));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // Moved back by one tread, so that the beam begins under the platform's edge.
            var top = Step(0) + new Vector3(side * (StairHalf + 0.08f), -0.12f, -Tread);
            var foot = Step(Steps - 1) + new Vector3(side * (StairHalf + 0.08f), -0.12f, 0);
            sketch.Tube([top, foot], [0.09f, 0.09f], 6, Wood, Dark);
        }
        AddRails(sketch);
        return sketch;
    }

    /// <summary>Draws the flags between the posts. They are a separate mesh, because cloth needs another shader than wood.</summary>
    public static Sketch Flags()
    {
        var sketch = new Sketch();
        var left = new Vector3(-Half, MastHeight, -Half);
        var right = new Vector3(Half, MastHeight, -Half);
        Street.AddBunting(sketch, left, right);
        // Leads from each mast at the back down to the top of the front post on the same side, at
        // 3.75.
        foreach (var mast in (ReadOnlySpan<Vector3>)[left, right])
            Street.AddBunting(sketch, mast, mast with { Y = Height + RailHeight + 0.1f, Z = Half });
        return sketch;
    }

    // Closes the space below the platform with boards, so that no character gets stuck there.
    static void AddBase(Sketch sketch, Func<float, float, float> any)
    {
        const int boards = 11;
        // Each pair names one wall by its direction; the coordinate that is 0 is the one along
        // which its boards are spread.
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(1, 0), (-1, 0), (0, 1), (0, -1)])
        {
            for (var i = 0; i < boards; i++)
            {
                var along = (Half - 0.1f) * ((i + 0.5f) * 2 / boards - 1);
                var half = new Vector3(x == 0 ? Half / boards - 0.012f : 0.04f, Height / 2 + 0.3f, z == 0 ? Half / boards - 0.012f : 0.04f);
                // The boards reach from -0.72 to 2.48: below the ground, so that a slope leaves no
                // opening, and up to just under the planks.
                sketch.Box(new(x == 0 ? along : x * (Half - 0.08f), Height / 2 - 0.42f, z == 0 ? along : z * (Half - 0.08f)), half, 0.014f, Board * any(0.85f, 1.1f));
            }
        }
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, 1), (-1, -1)])
        {
            // The two back posts serve as masts for the flags; the front ones end 0.1 above the
            // upper rail. The formulas below put the foot of each post at -0.8, whatever its top.
            var top = z < 0 ? MastHeight : Height + RailHeight + 0.1f;
            sketch.Box(new(x * Half, (top - 0.8f) / 2, z * Half), new(0.11f, (top + 0.8f) / 2, 0.11f), 0.035f, Wood);
        }
    }

    static void AddRails(Sketch sketch)
    {
        foreach (var height in (ReadOnlySpan<float>)[0.45f, RailHeight])
        {
            var left = new Vector3(-Half, Height + height, Half);
            var right = new Vector3(Half, Height + height, Half);
            ReadOnlySpan<float> thickness = [0.05f, 0.05f];
            sketch.Tube([left, left with { Z = -Half }], thickness, 6, Wood, Wood);
            sketch.Tube([left with { Z = -Half }, right with { Z = -Half }], thickness, 6, Wood, Wood);
            sketch.Tube([right with { Z = -Half }, right], thickness, 6, Wood, Wood);
            // The front rails stop 0.1 beside the stairs, which leaves an opening from -0.9 to
            // 0.9.
            sketch.Tube([left, left with { X = -StairHalf - 0.1f }], thickness, 6, Wood, Wood);
            sketch.Tube([right with { X = StairHalf + 0.1f }, right], thickness, 6, Wood, Wood);
        }
    }
}
