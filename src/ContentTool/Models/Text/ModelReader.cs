using ContentTool.Build;

namespace ContentTool.Models;

/// <summary>Reads the text of a model, and the texts that it uses, into one description.</summary>
public sealed partial class ModelReader
{
    public const string Ending = ".clay";

    readonly string _content;
    readonly ModelPlan _plan;
    readonly List<ClayPart> _target;
    readonly Action<TextFault> _report;
    readonly int _depth;

    /// <summary>Colours that the file which uses this one has chosen for it.</summary>
    readonly Dictionary<string, Paint> _given;
    readonly Dictionary<string, Paint> _colors;
    readonly Dictionary<string, ClayPart> _parts = [];
    ClayPart? _part;
    SourceLine? _partLine;

    ModelReader(string content, ModelPlan plan, List<ClayPart> target, Dictionary<string, Paint> given, Action<TextFault> report, int depth)
    {
        _content = content;
        _plan = plan;
        _target = target;
        _given = given;
        _report = report;
        _depth = depth;
        _colors = new(given);
    }

    /// <summary>Reads the model that the game loads from this path, and reports its faults.</summary>
    public static ModelPlan Read(string content, string path, Action<TextFault> report)
    {
        var plan = new ModelPlan(path);
        new ModelReader(content, plan, plan.Parts, [], report, 0).Read(path);
        return plan;
    }

    public static string FileOf(string path) => $"models/{path}{Ending}";

    void Read(string path)
    {
        foreach (var line in SourceLine.Read(_content, FileOf(path)))
        {
            try
            {
                Read(line);
            }
            catch (TextFault fault)
            {
                _report(fault);
            }
        }
        FinishPart();
    }

    void Read(SourceLine line)
    {
        var word = line.Word("");
        switch (word)
        {
            case "bones":
                ReadBones(line);
                break;
            case "bone":
                _plan.Bones.Read(line);
                break;
            case "color":
                ReadColor(line);
                break;
            case "tint":
                ReadTint(line);
                break;
            case "use":
                ReadOther(line, _target, _colors);
                break;
            case "beside":
                if (_depth == 0)
                    ReadOther(line, _plan.Neighbours, []);
                return;
            case "motions":
                ReadMotions(line);
                return;
            case "skirt":
                _plan.Skirt = new(Bone(line), Bone(line), Bone(line), Bone(line), Bone(line), line.Float("The upper end"), line.Float("The lower end"));
                break;
            case "hatted":
                _plan.HasHat = true;
                break;
            case "hold":
                ReadHold(line);
                break;
            case "size":
                var size = line.Positive("The size");
                // Only the file that uses the others sets the size, which applies to all of them.
                if (_depth == 0)
                    _plan.Size = size;
                break;
            case "part":
                ReadPart(line);
                break;
            case "trim":
                ReadTrim(line);
                break;
            default:
                if (!ReadFinish(word, line) && !ReadMark(word, line) && !ReadPiece(word, line) && !ReadScenery(word, line) && !ReadRoom(word, line))
                    ReadShape(word, line);
                break;
        }
        if (!line.IsEnd)
            throw line.Fault($"'{line.Word("")}' means nothing after '{word}'.");
    }

    /// <summary>Reads "bones PATH", which takes over the bones of another model.</summary>
    void ReadBones(SourceLine line)
    {
        var other = Other(line);
        // The model already has bones, so the other file must use the same ones.
        if (_plan.Bones.All.Count > 0)
            return;
        var plan = Read(_content, other, _report);
        _plan.Bones = plan.Bones;
        _plan.Skirt = plan.Skirt;
    }

    /// <summary>Reads a colour: "color NAME RRGGBB" or "color NAME OTHER [STIRRED SHARE]".</summary>
    void ReadColor(SourceLine line)
    {
        var name = line.Word("The colour's name");
        var color = Color(line);
        if (!line.IsEnd)
            color = color.With(Color(line), line.Float("The share"));
        _colors[name] = _given.GetValueOrDefault(name, color);
    }

    /// <summary>
    /// Reads "tint skin" or "tint hair", a colour that the player chooses, unless the file that uses this one has set it.
    /// </summary>
    void ReadTint(SourceLine line)
    {
        var name = line.Word("The tint");
        var tint = name switch { "skin" => Tint.Skin, "hair" => Tint.Hair, _ => throw line.Fault($"'{name}' is neither skin nor hair.") };
        _colors[name] = _given.GetValueOrDefault(name, Paint.Open(tint));
    }

    void ReadOther(SourceLine line, List<ClayPart> target, Dictionary<string, Paint> given)
    {
        var other = Other(line);
        if (_depth > 4)
            throw line.Fault($"'{other}' uses itself.");
        FinishPart();
        var reader = new ModelReader(_content, target == _target ? _plan : new(other) { Bones = _plan.Bones }, target, given, _report, _depth + 1);
        reader.Read(other);
        if (target != _target)
            return;
        // Makes the colours and parts of the used file available in the file that uses it.
        foreach (var (name, color) in reader._colors)
            _colors.TryAdd(name, color);
        foreach (var (name, part) in reader._parts)
            _parts.TryAdd(name, part);
    }

    /// <summary>Reads the model's animation files: "motions PATH [NAME ...]". Without names, all animations of the file are used.</summary>
    void ReadMotions(SourceLine line)
    {
        var path = line.Word("The path of the motions");
        var names = new List<string>();
        while (!line.IsEnd)
            names.Add(line.Word(""));
        if (!File.Exists(Path.Combine(_content, Motions.MotionReader.FileOf(path))))
            throw line.Fault($"There are no motions {Motions.MotionReader.FileOf(path)}.");
        if (_depth == 0)
            _plan.Motions.Add((path, [.. names]));
    }

    /// <summary>Reads "hold PATH BONE": this model is described as it hangs from the given bone of another model.</summary>
    void ReadHold(SourceLine line)
    {
        var body = Read(_content, Other(line), _report);
        _plan.Turn = Quaternion.Inverse(body.Bones.All[body.Bones.Find(line.Word("The bone"), line)].Hang);
    }

    /// <summary>
    /// Reads a part: "part NAME [cell m] [soft m] [close m] [hidden m] [shade m] [fit SCALE x y z] [plain] [hat presses|hides|shows]".
    /// </summary>
    void ReadPart(SourceLine line)
    {
        FinishPart();
        var part = new ClayPart(line.Word("The part's name"));
        while (!line.IsEnd)
        {
            switch (line.Word(""))
            {
                case "cell": part.Cell = line.Positive("The cell"); break;
                case "soft": part.Softness = line.Positive("The softness"); break;
                case "close": part.Tolerance = line.Positive("The closeness"); break;
                case "hidden": part.HiddenDepth = line.Positive("The hidden depth"); break;
                case "shade": part.ShadeReach = line.Positive("The reach of the shade"); break;
                case "fit": (part.Scale, part.Shift) = (line.Positive("The scale"), line.Vector("The shift")); break;
                case "plain": part.HasOutline = false; break;
                case "hat": part.Hat = HatEffectOf(line); break;
                case var other: throw line.Fault($"A part has no '{other}'.");
            }
        }
        _part = part;
        _partLine = line;
        _plan.IsHair |= _depth == 0 && part.Hat != HatEffect.None;
    }

    static HatEffect HatEffectOf(SourceLine line) => line.Word("What a hat does") switch
    {
        "presses" => HatEffect.Presses,
        "hides" => HatEffect.Hides,
        "shows" => HatEffect.Shows,
        var other => throw line.Fault($"A hat presses, hides or shows a part; nobody understands '{other}'."),
    };

    /// <summary>Reads a border around a part: "trim PART GROWTH COLOR x y z", and half the size of the box that cuts it out.</summary>
    void ReadTrim(SourceLine line)
    {
        FinishPart();
        var part = Part(line);
        _target.Add(part.Trim(part.Name + " trim", line.Positive("The growth"), Color(line), line.Vector("The box's place"), line.Vector("The box's size")));
    }

    void FinishPart()
    {
        var part = _part;
        _part = null;
        if (part is not { Shapes.Count: > 0 })
            return;
        if (!part.Shapes.Exists(shape => shape.Use == ShapeUse.Add))
        {
            _report(_partLine!.Fault($"The part '{part.Name}' has no body, only what is cut from one or painted on it."));
            return;
        }
        _target.Add(part.Ready());
        _parts[part.Name] = part;
    }

    ClayPart Part(SourceLine line)
    {
        FinishPart();
        var name = line.Word("The part's name");
        return _parts.GetValueOrDefault(name) ?? throw line.Fault($"There is no part '{name}' above.");
    }

    int Bone(SourceLine line) => _plan.Bones.Find(line.Word("The bone"), line);

    string Other(SourceLine line)
    {
        var path = line.Word("The path of the other model");
        return File.Exists(Path.Combine(_content, FileOf(path))) ? path : throw line.Fault($"There is no model {FileOf(path)}.");
    }

    Paint Color(SourceLine line) => Color(line.Word("The colour"), line);

    Paint Color(string text, SourceLine line) =>
        _colors.TryGetValue(text, out var color) || Paint.TryParse(text, out color)
            ? color
            : throw line.Fault($"'{text}' is neither a colour above nor of the form RRGGBB.");

    /// <summary>Reads a colour, or two colours with ".." between them for a gradient.</summary>
    (Paint From, Paint To) Colors(SourceLine line)
    {
        var ends = line.Word("The colour").Split("..");
        return (Color(ends[0], line), Color(ends[^1], line));
    }
}
