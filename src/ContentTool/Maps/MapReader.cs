/*
 * Turns the text of a map into a MapScene. Build makes one reader for each map and joins its lines
 * with those of the texts it uses. A first pass offers each line to ReadLand, which fills _land
 * and the fields; lines that it does not know wait for ReadThing, which runs when the land is
 * complete. Finish then adds the border and the ground and gathers the result. Reading goes on
 * after a fault, so that one run can report several, but any fault makes Build return null.
 */
using ContentTool.Build;
using ContentTool.Models;
using ContentTool.Sounds;
using Engine;

namespace ContentTool.Maps;

/// <summary>
/// Builds a map from its text. Positions are given as x and z in the game's coordinates. The land is read before all objects on it.
/// </summary>
public sealed partial class MapReader
{
    public const string Ending = ".map";

    /// <summary>Distance in metres from an island's edge that players keep.</summary>
    const float ShoreWidth = 0.5f;

    readonly SceneryModels _models;
    readonly Action<TextFault> _report;
    readonly Land _land = new();
    readonly MapBuilder _map;
    readonly List<MapPlace> _places = [];
    /// <summary>
    /// Both have the negated x that At returns, while _bounds and _view keep the game's x.
    /// </summary>
    readonly List<(Vector2 From, Vector2 To)> _roads = [], _piers = [];
    (Vector2 Low, Vector2 High)? _bounds, _view;
    string _music = "", _time = "";
    (Color, float, float)? _fog;

    MapReader(SceneryModels models, Action<TextFault> report)
    {
        _models = models;
        _report = report;
        // The land is still empty here. The first pass fills this same object later.
        _map = new(_land);
    }

    public static string FileOf(string path) => $"maps/{path}{Ending}";

    /// <summary>Builds the map at a path; null if its text has faults.</summary>
    public static MapScene? Build(SceneryModels models, string path, Action<TextFault> report)
    {
        var isSound = true;
        // Wraps the caller's report, so that a fault from any step also clears isSound.
        var reader = new MapReader(models, fault =>
        {
            isSound = false;
            report(fault);
        });
        var lines = reader.Lines(path, 0).ToList();
        // ToList makes the land pass run to its end now. A lazy filter would read the land only
        // during the loop over things, after the check of the bounds.
        var things = lines.Where(line => !reader.Try(line, reader.ReadLand)).ToList();
        if (reader._bounds is null)
            reader._report(new(FileOf(path), 0, "'bounds' is missing: where can one walk?"));
        if (!isSound)
            return null;
        // Roads are set only after the whole first pass, because each road line adds its pieces to
        // the same list.
        reader._land.Roads = reader._roads.Count > 0 ? new(reader._roads) : null;
        reader.CloseChamber();
        reader.BuildPiers();
        foreach (var line in things)
            reader.Try(line, reader.ReadThing);
        // Reading things can report faults too, so isSound is checked again. The name is the last
        // part of the path: "north/wood" gives "wood", and a path without a slash stays whole,
        // because -1 + 1 is 0.
        return isSound ? reader.Finish(path[(path.LastIndexOf('/') + 1)..]) : null;
    }

    IEnumerable<SourceLine> Lines(string path, int depth)
    {
        foreach (var line in SourceLine.Read(_models.Content, FileOf(path)))
        {
            if (!line.Has("use"))
            {
                yield return line;
                continue;
            }
            var other = line.IsEnd ? "" : line.Word("");
            // The map itself has depth 0, so texts can be nested five deep. This also ends the
            // recursion, with a fault, if a text uses itself.
            if (depth > 4 || !File.Exists(Path.Combine(_models.Content, FileOf(other))))
            {
                _report(line.Fault($"There is no map {FileOf(other)} to use here."));
                continue;
            }
            // The used lines take the place of the "use" line, so the order of the text is kept.
            foreach (var used in Lines(other, depth + 1))
                yield return used;
        }
    }

    /// <summary>Whether a line was recognised. Returns true for a line with a fault as well, because the fault has been reported.</summary>
    bool Try(SourceLine line, Func<SourceLine, bool> read)
    {
        try
        {
            if (!read(line))
                return false;
            // Words left over are a fault. The line has already taken effect by then, which does
            // not matter because Build returns null after a fault.
            if (!line.IsEnd)
                throw line.Fault($"'{line.Word("")}' is too much here.");
        }
        catch (TextFault fault)
        {
            _report(fault);
        }
        return true;
    }

    bool ReadLand(SourceLine line)
    {
        // The order in which the arguments are evaluated, left to right, is the order of the
        // values in the text, so swapping them changes the format. A repeated line replaces the
        // earlier value, except that knolls, roads and piers add up.
        if (line.Has("bounds"))
            _bounds = Area(line);
        else if (line.Has("view"))
            _view = Area(line);
        else if (line.Has("hills"))
            _land.Hills = line.Positive("The height of the hills");
        else if (line.Has("isle"))
            _land.Isle = new(Way(line));
        else if (line.Has("knoll"))
            _land.Knolls.Add(new(At(line), line.Float("Where its top ends"), line.Positive("Where it ends"), line.Float("Its height")));
        else if (line.Has("walls"))
            _land.Walls = (line.Positive("Their distance from the ways"), line.Positive("Their height"));
        else if (line.Has("grass"))
            _land.Greens = [Rgb(line, "The shade"), Rgb(line, "The grass"), Rgb(line, "The light"), Rgb(line, "The straw")];
        else if (line.Has("soil"))
            _land.Soil = Rgbs(line, "The soil");
        else if (line.Has("square"))
        {
            var middle = At(line);
            var inner = line.Positive("Where it ends");
            var outer = line.Positive("Where the hills begin");
            _land.Square = inner < outer ? (middle, inner, outer) : throw line.Fault("The hills have to begin farther away than the square ends.");
        }
        else if (line.Has("pond"))
            _land.Pond = (At(line), line.Positive("The size"));
        else if (line.Has("chamber"))
            _land.Chamber = new(line.Positive("The width"), line.Positive("The depth"));
        else if (line.Has("road"))
            _roads.AddRange(Course.Through(Way(line)));
        else if (line.Has("pier"))
            _piers.Add((At(line), At(line)));
        else if (line.Has("music"))
            _music = Existing(line, line.Word("The path of the music"), ScoreReader.FileOf);
        else if (line.Has("light"))
        {
            _time = line.Word("The time of day");
            if (_time is not ("day" or "dusk" or "night" or "cave"))
                throw line.Fault("The light is day, dusk, night or cave.");
        }
        else if (line.Has("fog"))
            _fog = (Color(line, "The colour"), line.Float("Where it begins"), line.Positive("Where it hides everything"));
        else
            return false;
        return true;
    }

    MapScene Finish(string name)
    {
        // Build has returned before this point if the bounds are missing.
        var (low, high) = _bounds!.Value;
        // On an island the border is the outline moved inwards, and each pier in turn opens the
        // border that the one before it left. Otherwise it is the rectangle of the bounds with x
        // negated: from -10 to 30 in the game becomes 10 to -30 here.
        _map.AddBorder(_land.Isle is { } isle
            ? _land.Piers.Aggregate(isle.Outline.Select((p, i) => p - isle.Outward(i) * ShoreWidth).ToList(), (border, pier) => [.. pier.Open(border)])
            : [new(-low.X, low.Y), new(-low.X, high.Y), new(-high.X, high.Y), new(-high.X, low.Y)]);
        Underside.Build(_map);
        // Without a "view" line, the visible land reaches 60 farther than the bounds on each side.
        var (nearView, farView) = _view ?? (low - new Vector2(60), high + new Vector2(60));
        foreach (var (mesh, middle) in LandMesher.Build(_land, nearView, farView))
            _map.Things.Add(new(_map.Add(mesh), "Ground", middle, 0, 1, 0, false));
        // Needs all things to be in place, because paving raises the heights.
        var heights = Heights(low, high);
        return new(new() { Name = name, Music = _music, Heights = heights, Things = [.. _map.Surfaces], Places = [.. _places] })
        {
            Time = _time, Fog = _fog, Meshes = [.. _map.Meshes], Things = [.. _map.Things], Patches = [.. _map.Patches], Lamps = [.. _map.Lamps],
            Picture = MapPicture.Draw(_map, heights.Corner, high),
        };
    }

    /// <summary>Heights at the corners of the visible ground's grid cells, so that characters stand exactly on the ground.</summary>
    MapHeights Heights(Vector2 low, Vector2 high)
    {
        const float pair = LandMesher.Step * 2;
        // Starts at an even column at or below the bounds. Floor also rounds negative values down:
        // if low.X is -5.5 steps, -2.75 becomes -3 and the column -6. If high.X is 4.2 steps,
        // there are 5 + 6 + 1 = 12 columns, from -6 to 5.
        var column = (int)MathF.Floor(low.X / pair) * 2;
        var row = (int)MathF.Floor(low.Y / pair) * 2;
        var columns = (int)MathF.Ceiling(high.X / LandMesher.Step) - column + 1;
        var rows = (int)MathF.Ceiling(high.Y / LandMesher.Step) - row + 1;
        var values = new float[columns * rows];
        var floors = new byte[columns * rows];
        // Each index writes only its own elements, so the arrays need no lock. Raised, Floor and
        // Height are called from several threads at once and must not change anything shared.
        System.Threading.Tasks.Parallel.For(0, values.Length, i =>
        {
            // The values lie row by row: with 12 columns, index 25 is column 1 of row 2. The sign
            // of x is turned for the land, while the grid itself keeps the game's coordinates.
            var x = -(column + i % columns) * LandMesher.Step;
            var z = (row + i / columns) * LandMesher.Step;
            var paving = _map.Raised(x, z);
            var floor = _land.Floor(x, z);
            values[i] = _land.Height(x, z) + paving;
            // Paved ground counts as stone, whatever the land says, unless it is planks.
            floors[i] = (byte)(paving > 0 && floor != MapFloor.Planks ? MapFloor.Stone : floor);
        });
        return new(new Vector2(column, row) * LandMesher.Step, LandMesher.Step, columns, values) { Floors = floors };
    }

    /// <summary>
    /// Negates x, which turns the game's coordinates into those of the content files. Area does not
    /// do this.
    /// </summary>
    static Vector2 At(SourceLine line) => new(-line.Float("x"), line.Float("z"));

    /// <summary>Reads a position on the land, in the coordinates of the content files.</summary>
    Vector3 Spot(SourceLine line, float above = 0)
    {
        var at = At(line);
        return _land.Place(at.X, at.Y, above);
    }

    static List<Vector2> Way(SourceLine line)
    {
        var way = new List<Vector2>();
        while (line.HasNumber)
            way.Add(At(line));
        return way.Count > 1 ? way : throw line.Fault("A way needs two places at least.");
    }

    /// <summary>Reads an area in the game's coordinates.</summary>
    static (Vector2 Low, Vector2 High) Area(SourceLine line)
    {
        var a = line.Pair("One corner");
        var b = line.Pair("The other corner");
        // The corners may come in any order, because Min and Max sort each coordinate.
        return a == b ? throw line.Fault("The area is empty.") : (Vector2.Min(a, b), Vector2.Max(a, b));
    }

    static Vector3 Rgb(SourceLine line, string what) => Rgbs(line, what).From;

    static (Vector3 From, Vector3 To) Rgbs(SourceLine line, string what)
    {
        // A single colour without ".." is both the first and the last part, so both ends are
        // equal.
        var ends = line.Word(what).Split("..");
        return (Parse(line, ends[0]), Parse(line, ends[^1]));
    }

    static Vector3 Parse(SourceLine line, string text) =>
        Paint.TryParse(text, out var paint) ? paint.Color : throw line.Fault($"'{text}' is no colour of the form RRGGBB.");

    static Color Color(SourceLine line, string what) => (Color)new Vector4(Rgb(line, what), 1);
}
