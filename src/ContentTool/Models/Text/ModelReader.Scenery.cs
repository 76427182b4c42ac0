using ContentTool.Build;

namespace ContentTool.Models;

public sealed partial class ModelReader
{
    /// <summary>Reads the properties that affect the map on which the model stands: obstacles, lamps and movement.</summary>
    bool ReadScenery(string word, SourceLine line)
    {
        var scenery = _plan.Scenery;
        switch (word)
        {
            case "post":
                scenery.Posts.Add((line.Vector("The foot"), line.Positive("The radius"), line.Positive("The height"), line.Has("lid")));
                return true;
            case "block":
                scenery.Blocks.Add((line.Vector("The foot"), line.Positive("Half the width"), line.Positive("Half the depth"),
                    line.Positive("The height"), line.HasNumber ? line.Float("") : 0));
                return true;
            case "seat":
                scenery.Seats.Add((line.Vector("The seat"), line.HasNumber ? line.Float("") : 0));
                return true;
            case "spot":
                scenery.Spots.Add((line.Vector("The spot"), line.HasNumber ? line.Float("") : 0));
                return true;
            case "jump":
                scenery.CanBeJumped = true;
                return true;
            case "solid":
                _plan.Shader = "Solid";
                return true;
            case "light":
                scenery.Lights.Add((line.Vector("The lamp"), Color(line).Color, line.Positive("The reach")));
                return true;
            case "effect":
                scenery.Effects.Add((line.Word("The path of the effect"), line.Vector("Its place")));
                return true;
            case "spin":
                scenery.Spin = line.Vector("Degrees a second");
                return true;
            case "cloth":
                ReadCloth(line);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Reads a hanging cloth: "cloth x y z" for the middle of its upper edge, then width, length, rotation, sway and the colours of its
    /// stripes. Its lower end is pointed like a kite.
    /// </summary>
    void ReadCloth(SourceLine line)
    {
        var top = line.Vector("The upper edge");
        var width = line.Positive("The width");
        var length = line.Positive("The length");
        var turn = line.Float("The turn");
        var sway = line.Float("The sway");
        var colors = new List<Vector3>();
        while (!line.IsEnd)
            colors.Add(Color(line).Color);
        if (colors.Count == 0)
            throw line.Fault("A cloth needs a colour.");
        _plan.Pieces.Add((sketch, _) =>
        {
            var rotation = SourceLine.Euler(0, turn, 0);
            var normal = Vector3.Transform(Vector3.UnitZ, rotation);
            for (var band = 0; band < colors.Count; band++)
            {
                var from = band / (float)colors.Count;
                var to = (band + 1f) / colors.Count;
                // Bends the stripes in the middle, as if they were woven, so that the last one ends in a point.
                for (var side = -1; side <= 1; side += 2)
                {
                    var first = sketch.Vertices.Count;
                    Corner(0, from);
                    Corner(side, from);
                    Corner(side, to);
                    Corner(0, to);
                    sketch.Outward(first, first + 1, first + 2, first + 3);

                    void Corner(int across, float down)
                    {
                        var drop = down * length + (across == 0 && down > 0 ? width * 0.32f : 0);
                        var place = top + Vector3.Transform(new(across * width / 2, -drop, 0.05f * MathF.Sin(down * 5)), rotation);
                        sketch.Add(place, normal, colors[band] * (across == 0 ? 1 : 0.94f), 1, sway * down * down);
                    }
                }
            }
        });
    }
}
