using ContentTool.Build;
using Engine;

namespace ContentTool.Models;

/// <summary>
/// A bone as described in a model's text. Its hang is the rotation from the limb's position in the model to hanging straight down, which is
/// the initial pose for animations.
/// </summary>
public readonly record struct BoneText(string Name, int Parent, Vector3 Place, Quaternion Hang);

/// <summary>Bones of a model in their order.</summary>
public sealed class Bones
{
    readonly List<BoneText> _bones = [];

    public IReadOnlyList<BoneText> All => _bones;
    public int[] Parents => [.. _bones.Select(b => b.Parent)];

    public int Find(string name) => _bones.FindIndex(b => b.Name == name);

    public int Find(string name, SourceLine line) => Find(name) is var i and >= 0 ? i : throw line.Fault($"There is no bone '{name}'.");

    /// <summary>Name of the same bone on the other side of the body.</summary>
    public static string OtherSide(string name) =>
        name.StartsWith("Left", StringComparison.Ordinal) ? "Right" + name[4..] : name.StartsWith("Right", StringComparison.Ordinal) ? "Left" + name[5..] : name;

    /// <summary>Reads a bone: "bone NAME PARENT x y z [hang DEGREES] [mirror]".</summary>
    public void Read(SourceLine line)
    {
        var name = line.Word("The bone's name");
        var parent = line.Word("The parent's name");
        var place = line.Vector("The bone's place");
        var hang = line.Has("hang") ? line.Float("The hang") : 0;
        Add(name, parent, place, hang);
        if (line.Has("mirror"))
            Add(OtherSide(name), OtherSide(parent), Sketch.Mirror(place), -hang);
        if (!line.IsEnd)
            throw line.Fault($"Nobody understands '{line.Word("")}' here.");

        void Add(string name, string parent, Vector3 place, float hang)
        {
            if (Find(name) >= 0)
                throw line.Fault($"Bone '{name}' is there already.");
            _bones.Add(new(name, parent == "-" ? -1 : Find(parent, line), place, SourceLine.Euler(0, 0, hang)));
        }
    }

    public Skeleton ToSkeleton(float size) => new([.. _bones.Select(b => new Bone(b.Name, b.Parent, Sketch.Mirror(b.Place) * size))]);
}
