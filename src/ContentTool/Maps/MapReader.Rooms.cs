using ContentTool.Models;

namespace ContentTool.Maps;

public sealed partial class MapReader
{
    static readonly Vector3 Timber = Land.Rgb(0x8a5f40), Planks = Land.Rgb(0xa9764a), Stone = Land.Rgb(0xb9a08c), Mat = Land.Rgb(0x8a3a34);

    /// <summary>
    /// Closes off the room in the middle of the map: players cannot leave it, and no plants grow in it. Its owner chooses floor and walls.
    /// </summary>
    void CloseChamber()
    {
        if (_land.Chamber is not { } size)
            return;
        const float reach = 0.15f;
        var x = size.X / 2 - reach;
        var z = size.Y / 2 - reach;
        _map.AddBorder([new(x, -z), new(x, z), new(-x, z), new(-x, -z)]);
        for (var i = -x; i <= x; i++)
        {
            for (var j = -z - Land.Porch; j <= z; j++)
                _map.Keep(new(i, 0, j), 1.2f);
        }
        _map.Raised = (x, z) => _land.ToChamber(x, z) <= 0 ? Land.FloorHeight : 0;
        _map.Place(Base(size / 2), "base of the room", "Solid", default, 0, castsShadow: false);
    }

    /// <summary>The beams below the walls, and the planks in front of the door with a step and a mat.</summary>
    static Sketch Base(Vector2 half)
    {
        const float thick = 0.11f, top = 0.02f, depth = 0.16f, porch = Land.Porch, plank = 0.3f;
        var sketch = new Sketch();
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            sketch.Box(new(side * (half.X + thick), top - depth, 0), new(thick, depth, half.Y + thick * 2), 0.02f, Timber);
            sketch.Box(new(0, top - depth, side * (half.Y + thick)), new(half.X + thick * 2, depth, thick), 0.02f, Timber);
        }
        var boards = new Sketch { IsCoarse = true };
        var from = -half.Y - thick * 2;
        var wide = half.X + thick * 2;
        for (var i = 0; i < porch / plank; i++)
            boards.Box(new(0, top - 0.06f, from - (i + 0.5f) * plank), new(wide, 0.04f, plank / 2 - 0.008f), 0, Planks * (0.92f + 0.16f * Noise.Chance(i, 4, 9)));
        boards.Box(new(0, top - 0.12f, from - porch / 2), new(wide - 0.05f, 0.06f, porch / 2 - 0.05f), 0, Timber * 0.6f);
        boards.Box(new(0, top - 0.01f, from - 0.6f), new(0.75f, 0.012f, 0.42f), 0, Mat);
        boards.Box(new(0, top, from - 0.6f), new(0.62f, 0.01f, 0.3f), 0, Mat * 1.15f);
        sketch.Append(boards);
        sketch.Box(new(0, -0.16f, from - porch - 0.35f), new(1.1f, 0.1f, 0.34f), 0.03f, Stone);
        return sketch;
    }
}
