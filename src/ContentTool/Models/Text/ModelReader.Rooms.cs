/*
 * Builds up a room line by line. 'chamber' creates it in the plan, the lines for openings,
 * hearths, aisle and beams change it, and 'walls', 'floor' and 'ceiling' add functions that draw
 * it later. Room hands the current chamber to these lines and throws if there is none yet.
 * ReadPattern turns a name, a size and colours into grid positions and a colour function for the
 * surfaces.
 */
using ContentTool.Build;
using Pattern = ContentTool.Models.Chamber.Pattern;

namespace ContentTool.Models;

public sealed partial class ModelReader
{
    /// <summary>Largest allowed distance in metres between a room's wall and its middle.</summary>
    const float FarthestWall = 20;

    static readonly Vector3 Firelight = Paint.Rgb(0xff9a4e).Color;

    /// <summary>Reads the walls, floor and ceiling of a room. The lines for its size and its holes come first.</summary>
    bool ReadRoom(string word, SourceLine line)
    {
        switch (word)
        {
            case "chamber":
                _plan.Chamber = new(line.Positive("The width"), line.Positive("The depth"), line.Positive("The height of the walls"), line.Positive("The height of the ridge"), line.HasNumber ? line.Positive("") : 1);
                // A 'solid' line writes the same property, so whichever of the two comes last
                // decides.
                _plan.Shader = "Room";
                return true;
            case "opening":
                Room(line).Add(new(ReadSide(line), line.Float("Where its middle is"), line.Positive("The width"), line.Float("The lower edge"), line.Positive("The upper edge")));
                return true;
            case "hearth":
                // Takes the same values as an opening, but its width of 1.3, lower edge of 0 and
                // upper edge of 0.95 are fixed.
                Room(line).Add(new(ReadSide(line), line.Float("Where its middle is"), 1.3f, 0, 0.95f, IsHearth: true));
                return true;
            case "aisle":
                Room(line).Aisle = line.Positive("The width") / 2;
                return true;
            case "beams":
                while (!line.IsEnd)
                    Room(line).AddBeam(line.Float("Where a beam lies"));
                return true;
            case "walls":
                var chamber = Room(line);
                var upper = ReadPattern(line);
                var (height, panel) = line.Has("panel") ? (line.Positive("The height of the panels"), ReadPattern(line)) : (0, upper);
                var trim = Color(line).Color;
                var curtain = Color(line).Color;
                _plan.Pieces.Add((sketch, pixel) => chamber.DrawWalls(sketch, upper, panel, height, trim, curtain, isShade: pixel > 0));
                // Unlike the walls, the lights are added while the line is read, and only for the
                // fires known by now. A hearth therefore has to come before 'walls' to give light.
                // The reach is 6, as the third value of a 'light' line.
                _plan.Scenery.Lights.AddRange(chamber.Fires.Select(place => (place, Firelight, 6f)));
                return true;
            case "floor" or "ceiling":
                var room = Room(line);
                var pattern = ReadPattern(line);
                _plan.Pieces.Add((sketch, pixel) =>
                {
                    if (word == "floor")
                        room.DrawFloor(sketch, pattern, isShade: pixel > 0);
                    else
                        room.DrawCeiling(sketch, pattern, isShade: pixel > 0);
                });
                return true;
            default:
                return false;
        }
    }

    static Chamber.Side ReadSide(SourceLine line) =>
        Enum.TryParse<Chamber.Side>(line.Word("The wall"), ignoreCase: true, out var wall) ? wall : throw line.Fault("The wall is back, left, right or front, seen from the door.");

    Chamber Room(SourceLine line) => _plan.Chamber ?? throw line.Fault("A line 'chamber' has to say before how large the room is.");

    /// <summary>Reads a pattern: "plain COLOR", or stripes, boards, planks, tiles, bricks or diamonds with "SIZE COLOR..COLOR".</summary>
    Pattern ReadPattern(SourceLine line)
    {
        var kind = line.Word("The pattern");
        // A plain pattern has no size in the text, so no number may be read for it; the next word
        // is already its colour.
        var size = kind == "plain" ? 1 : line.Positive("The size of the pattern") * Room(line).Grain;
        var (dark, light) = Colors(line);
        Vector3 Mix(float t) => Paint.Between(dark, light, t).Color;
        // The two lists hold grid positions along u and v, and the function gives the colour at a
        // place. Bricks are two cells long and half a cell high: with odd rows moved by one cell,
        // cells 0 and 1 form a brick in row 0, but 1 and 2 in row 1. The shift by one bit also
        // rounds down for negative cells.
        return kind switch
        {
            "plain" => new([], [], (_, _) => dark.Color),
            "stripes" => new(Every(size), [], (u, _) => Mix(Cell(u, size) & 1)),
            "boards" => new(Every(size), [], (u, _) => Mix(Noise.Chance(Cell(u, size), 2, 7))),
            // Planks are six times as long as they are wide. In neighbouring rows they begin at different positions.
            "planks" => new(Every(size * 2), Every(size), (u, v) => Mix(Noise.Chance(Cell(v, size), (int)MathF.Floor((Cell(u, size * 2) + Cell(v, size) * 2 % 3) / 3f), 7))),
            "tiles" => new(Every(size), Every(size), (u, v) => Mix((Cell(u, size) + Cell(v, size)) & 1)),
            "bricks" => new(Every(size), Every(size / 2), (u, v) => Mix(Noise.Chance(Cell(v, size / 2), (Cell(u, size) + (Cell(v, size / 2) & 1)) >> 1, 7))),
            "diamonds" => new(Every(size / 4), Every(size / 4), (u, v) => Mix(MathF.Abs(Part(u)) + MathF.Abs(Part(v)) < 0.3f ? 1 : 0)),
            _ => throw line.Fault($"There is no pattern '{kind}'."),
        };

        float Part(float at) => at / size - MathF.Round(at / size);
        // Rounds down instead of towards zero; otherwise the cells on both sides of zero would
        // share number 0 and make one of double width.
        static int Cell(float at, float size) => (int)MathF.Floor(at / size);
        // Counts from the middle so that zero is on the grid for any step. A step of 3 gives 13
        // positions from -18 to 18, and a step of 1 gives 40, from -20 to 19.
        static IEnumerable<float> Every(float step) => Enumerable.Range(0, (int)(2 * FarthestWall / step)).Select(i => (i - (int)(FarthestWall / step)) * step);
    }
}
