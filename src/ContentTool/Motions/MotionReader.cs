/*
 * Turns a motion text into clips, line by line, where each line works on what earlier ones left
 * behind: the current bones, the followers and the open motion that takes the keys. A motion stays
 * open until the next "motion" line or the end of the text, and only then gets its mirrored,
 * borrowed and followed keyframes. A fault ends its own line and is reported, and reading goes on
 * with the next.
 */
using ContentTool.Build;
using System.Globalization;
using ContentTool.Models;
using Engine;

namespace ContentTool.Motions;

/// <summary>Reads the animations in a text file.</summary>
public sealed class MotionReader
{
    public const string Ending = ".motion";

    readonly string _content;
    readonly Action<TextFault> _report;
    /// <summary>
    /// Only _motions become clips; _others merely serve as sources for "like".
    /// </summary>
    readonly List<MotionText> _motions = [], _others = [];
    /// <summary>
    /// Applied when a motion closes, so a "follow" line also affects the motion still open above
    /// it.
    /// </summary>
    readonly List<(int Bone, int Leader)> _followers = [];
    Bones _bones = new();
    MotionText? _motion, _model;

    MotionReader(string content, Action<TextFault> report) => (_content, _report) = (content, report);

    public static string FileOf(string path) => $"motions/{path}{Ending}";

    /// <summary>Reads all animations of the file that the game loads from this path.</summary>
    public static MotionClip[] Read(string content, string path, Action<TextFault> report) =>
        [.. new MotionReader(content, report).Read(path).Select(m => m.ToClip())];

    List<MotionText> Read(string path)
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
        // No further "motion" line comes to close the last motion.
        Finish();
        return _motions;
    }

    void Read(SourceLine line)
    {
        var word = line.Word("");
        if (word == "bones")
        {
            var path = line.Word("The path of the model");
            if (!File.Exists(Path.Combine(_content, ModelReader.FileOf(path))))
                throw line.Fault($"There is no model {ModelReader.FileOf(path)}.");
            // An open motion keeps the bones it was created with, while keys look up their indices
            // here, so this line belongs above the motions that use it.
            _bones = ModelReader.Read(_content, path, _ => { }).Bones;
        }
        else if (word == "motions")
        {
            var path = line.Word("The path of the other motions");
            if (!File.Exists(Path.Combine(_content, FileOf(path))))
                throw line.Fault($"There are no motions {FileOf(path)}.");
            _others.AddRange(new MotionReader(_content, _ => { }).Read(path));
        }
        else if (word == "follow")
            _followers.Add((_bones.Find(line.Word("The bone"), line), _bones.Find(line.Word("The leader"), line)));
        else if (word == "motion")
            ReadMotion(line);
        else if (word.EndsWith(':') && float.TryParse(word[..^1], NumberStyles.Float, CultureInfo.InvariantCulture, out var time))
            ReadKey(line, time);
        else
            throw line.Fault($"Nobody understands '{word}'.");
    }

    /// <summary>Reads the first line of an animation: "motion NAME SECONDS [loop] [mirror] [stand|fall] [like OTHER]".</summary>
    void ReadMotion(SourceLine line)
    {
        // Closes the previous motion first, so that the name check and "like" can find it. If this
        // line then fails, no motion is open and the keys below it are reported too.
        Finish();
        var name = line.Word("The motion's name");
        var length = line.Positive("The length");
        var isLoop = line.Has("loop");
        var isMirrored = line.Has("mirror");
        var footing = line.Has("stand") ? Footing.Stands : line.Has("fall") ? Footing.Falls : Footing.Free;
        if (_motions.Exists(m => m.Name == name))
            throw line.Fault($"There is a motion '{name}' already.");
        var model = line.Has("like") ? line.Word("The other motion") : null;
        if (!line.IsEnd)
            throw line.Fault($"A motion has no '{line.Word("")}'.");
        // Soles.PutDown later uses the indices of these bones without checking them.
        if (footing != Footing.Free && !Soles.Has(_bones))
            throw line.Fault("Only bodies with hips and two feet can stand or fall.");
        // This file's own motions win over others of the same name.
        if (model is not null)
            _model = _motions.Concat(_others).FirstOrDefault(m => m.Name == model) ?? throw line.Fault($"There is no motion '{model}' above.");
        _motion = new(name, length, isLoop, isMirrored, footing, _bones);
    }

    /// <summary>
    /// Reads keyframes at a time: "SECONDS: BONE x y z" is a rotation in degrees, "BONE @ x y z" a translation, and "BONE * x y z" a scale.
    /// </summary>
    void ReadKey(SourceLine line, float time)
    {
        var motion = _motion ?? throw line.Fault("A key needs a motion above it.");
        if (time < 0 || time > motion.Length + 1e-4f)
            throw line.Fault($"{time} lies outside the {motion.Length} seconds of '{motion.Name}'.");
        while (!line.IsEnd)
        {
            var bone = _bones.Find(line.Word("The bone"), line);
            var channel = line.Has("@") ? MotionText.Channel.Move : line.Has("*") ? MotionText.Channel.Size : MotionText.Channel.Turn;
            var track = motion.At(bone, channel);
            // Times must rise only within one bone and channel; another bone may start again at 0.
            if (track.Count > 0 && track.Keys[^1].Time >= time)
                throw line.Fault($"The keys of '{_bones.All[bone].Name}' do not follow each other in time.");
            track.Add(time, new(line.Float("The first number"), line.Float("The second number"), line.Float("The third number")));
        }
    }

    void Finish()
    {
        if (_motion is null)
            return;
        // The order matters. Mirroring comes first, so its keyframes count as the motion's own: in
        // a mirrored second, a key at 0.2 returns on the other side at 0.7. The model then fills
        // only tracks that are still missing, with times scaled to this length. Followers come
        // last, so they can take rotations that the leader got from the model.
        _motion.Finish();
        if (_model is not null)
            _motion.Complete(_model);
        foreach (var (bone, leader) in _followers)
            _motion.Follow(bone, leader);
        _motions.Add(_motion);
        _motion = null;
        // Otherwise the next motion without "like" would inherit this model.
        _model = null;
    }
}
