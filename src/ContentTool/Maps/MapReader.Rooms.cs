using ContentTool.Models;

namespace ContentTool.Maps;

public sealed partial class MapReader
{
    static readonly Vector3 Timber = Land.Rgb(0x8a5f40), Stone = Land.Rgb(0xb9aab5);

    /// <summary>Nobody leaves the room in the middle of the map, and nothing grows there. What covers it comes from its owner.</summary>
    void CloseChamber()
    {
        if (_land.Chamber is not { } size)
            return;
        const float reach = 0.15f;
        var (x, z) = (size.X / 2 - reach, size.Y / 2 - reach);
        _map.AddBorder([new(x, -z), new(x, z), new(-x, z), new(-x, -z)]);
        for (var i = -x; i <= x; i++)
        {
            for (var j = -z; j <= z; j++)
                _map.Keep(new(i, 0, j), 1.2f);
        }
        _map.Raised = (x, z) => _land.ToChamber(x, z) <= 0 ? Land.FloorHeight : 0;
        _map.Place(Base(size / 2), "base of the room", "Solid", default, 0, castsShadow: false);
    }

    /// <summary>The beams on which the walls stand, and the step before the door.</summary>
    static Sketch Base(Vector2 half)
    {
        const float thick = 0.11f, top = 0.02f, depth = 0.16f;
        var sketch = new Sketch();
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            sketch.Box(new(side * (half.X + thick), top - depth, 0), new(thick, depth, half.Y + thick * 2), 0.02f, Timber);
            sketch.Box(new(0, top - depth, side * (half.Y + thick)), new(half.X + thick * 2, depth, thick), 0.02f, Timber);
        }
        sketch.Box(new(0, -0.12f, -half.Y - 0.75f), new(0.95f, 0.1f, 0.5f), 0.03f, Stone);
        return sketch;
    }
}
