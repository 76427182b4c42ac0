/*
 * Checks that Afar.Extend adds much smaller levels to a mesh without changing how it looks from a
 * distance. The model is a shed of boards with a box hidden inside and a thin pole beside it.
 */
using ContentTool.Maps;
using ContentTool.Models;

namespace ContentTool.Tests.Maps;

public sealed class AfarTests
{
    [Fact]
    public void SimplifiedDistantMeshKeepsOutlineColoursAndThinPoles()
    {
        Vector3 wood = new(0.6f, 0.4f, 0.2f), hidden = new(1, 0, 1);
        var shed = new Sketch();
        // Twenty boards, 0.1 apart and slightly overlapping, make closed walls up to a height of
        // about 2.
        for (var i = 0; i < 20; i++)
            shed.Box(new(0, 0.05f + i * 0.1f, 0), new(1, 0.051f, 1), 0.01f, wood);
        shed.Box(new(0, 1, 0), new(0.5f), 0.05f, hidden);
        shed.Tube([new(3, 0, 0), new(3, 2, 0), new(3, 4, 0)], [0.03f, 0.03f, 0.03f], 8, wood, wood);
        var mesh = Sketch.ToMesh("shed", null, (shed, 0));
        Strings.Mark(mesh);
        var far = Afar.Extend(mesh);

        Assert.True(far.Levels.ToArray().Min(level => level.IndexCount) < mesh.IndexCount / 4);
        // Level 0 is the full mesh, so only the added levels are checked.
        foreach (var level in far.Levels[1..])
        {
            var corners = far.Indices.AsSpan(level.FirstIndex, level.IndexCount).ToArray().Select(i => far.Vertices[i]).ToList();
            Assert.DoesNotContain(corners, c => c.Color == MeshVertex.Pack(hidden));
            // The pole was drawn at X = 3, but ToMesh mirrors X, so its corners are near -3.
            var pole = corners.FindAll(c => c.Position.X < -2);
            var walls = corners.FindAll(c => c.Position.X > -2);
            Assert.Equal(4, pole.Max(c => c.Position.Y), 0.1f);
            // The pole is 0.06 thick. It must keep more than half of that in both directions and
            // not become a flat strip.
            Assert.True(pole.Max(c => c.Position.X) - pole.Min(c => c.Position.X) > 0.03f && pole.Max(c => c.Position.Z) - pole.Min(c => c.Position.Z) > 0.03f);
            Assert.Equal((1f, 1f, 2f), (walls.Max(c => c.Position.X), -walls.Min(c => c.Position.Z), MathF.Round(walls.Max(c => c.Position.Y), 2)), (a, b) =>
                MathF.Abs(a.Item1 - b.Item1) < 0.1f && MathF.Abs(a.Item2 - b.Item2) < 0.1f && MathF.Abs(a.Item3 - b.Item3) < 0.1f);
        }
    }
}
