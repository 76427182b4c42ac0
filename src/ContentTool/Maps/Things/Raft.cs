/*
 * Builds the mesh of a raft in a fixed order: planks, then a barrel and a rail on each side, then
 * the lantern on its post. The random numbers come from a fixed seed, so each call gives the same
 * raft, and an added draw would shift the offsets and colours of the planks after it.
 */
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>A raft on barrels, with a lantern. Its origin is the middle of its planks.</summary>
public static class Raft
{
    public const float HalfLength = 1.5f, HalfWidth = 1.15f;

    /// <summary>Height of the planks above the water.</summary>
    public const float Draught = 0.44f;

    public static Sketch Build()
    {
        var sketch = new Sketch();
        var random = new Random(4);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        const int planks = 8;
        // The planks share the length evenly, with middles from x = -1.3125 to 1.3125. Taking
        // 0.015 off each half width leaves gaps of 0.03.
        for (var i = 0; i < planks; i++)
            sketch.Box(new(HalfLength * ((i + 0.5f) * 2 / planks - 1), -0.05f, Any(-0.03f, 0.03f)), new(HalfLength / planks - 0.015f, 0.05f, HalfWidth), 0.02f,
                Land.Mix(Land.Rgb(0xb98455), Land.Rgb(0xd6a878), random.NextSingle()));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // At z = 0.87 and with a radius of up to 0.26, a barrel ends at 1.13, just inside the
            // planks' edge.
            var z = side * (HalfWidth - 0.28f);
            sketch.Tube([new(-HalfLength + 0.1f, -0.34f, z), new(-0.4f, -0.34f, z), new(0.4f, -0.34f, z), new(HalfLength - 0.1f, -0.34f, z)],
                [0.2f, 0.26f, 0.26f, 0.2f], 10, Land.Rgb(0x8a5a3a), Land.Rgb(0xa87248));
            sketch.Tube([new(-HalfLength, 0.03f, side * HalfWidth), new(HalfLength, 0.03f, side * HalfWidth)], [0.05f, 0.05f], 6, Land.Rgb(0x7a4f3c), Land.Rgb(0x7a4f3c));
        }
        var post = new Vector3(0, 0, HalfWidth - 0.06f);
        sketch.Tube([post - new Vector3(0, 0.3f, 0), post + new Vector3(0, 1.7f, 0)], [0.06f, 0.045f], 8, Land.Rgb(0x6d4636), Land.Rgb(0x7a4f3c));
        sketch.Lathe(post + new Vector3(0, 1.62f, 0), [new(0.02f, 0.36f), new(0.17f, 0.2f), new(0.13f, 0.17f)], 10, _ => Land.Rgb(0x4f9a94));
        sketch.Lathe(post + new Vector3(0, 1.62f, 0), [new(0, -0.06f), new(0.09f, -0.04f), new(0.12f, 0.17f)], 10, _ => Land.Rgb(0xffd98a), 0.8f);
        return sketch;
    }
}
