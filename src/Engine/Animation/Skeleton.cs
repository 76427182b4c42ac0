namespace Engine;

/// <summary>
/// One bone: its name, the index of its parent (-1 for none), and its position in the model at rest. At rest, all bones point along z.
/// </summary>
public readonly record struct Bone(string Name, int Parent, Vector3 Position);

/// <summary>Bones to which meshes are bound. Parents come before their children.</summary>
public sealed class Skeleton
{
    /// <summary>Name of the bone that records how far an animation travels. The body does not move with this bone.</summary>
    public const string Master = "master";

    const uint Mark = 0x314E4B53;
    const int MostBones = 256;

    readonly Bone[] _bones;

    /// <summary>Creates a skeleton; each bone must come after its parent.</summary>
    public Skeleton(params ReadOnlySpan<Bone> bones)
    {
        _bones = bones.ToArray();
        if (_bones.Length > MostBones)
            throw new ArgumentException($"A skeleton has at most {MostBones} bones, not {_bones.Length}.");
        for (var i = 0; i < _bones.Length; i++)
        {
            if (_bones[i].Parent >= i || _bones[i].Parent < -1)
                throw new ArgumentException($"Bone '{_bones[i].Name}' comes before its parent.");
        }
    }

    public ReadOnlySpan<Bone> Bones => _bones;

    /// <summary>Index of the bone with this name; -1 if there is none.</summary>
    public int Find(string name) => Array.FindIndex(_bones, b => b.Name == name);

    /// <summary>Writes the skeleton in the format that <see cref="Read"/> expects.</summary>
    public void Write(BinaryWriter to)
    {
        to.Write(Mark);
        to.Write((ushort)_bones.Length);
        foreach (var bone in _bones)
        {
            to.Write(bone.Name);
            to.Write((short)bone.Parent);
            to.Write(bone.Position.X);
            to.Write(bone.Position.Y);
            to.Write(bone.Position.Z);
        }
    }

    /// <summary>Reads a skeleton that the content tool has built; throws for other versions of the format.</summary>
    public static Skeleton Read(BinaryReader from)
    {
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no skeleton, or one of another version. Building the content again mends it.");
        var bones = new Bone[from.ReadUInt16()];
        for (var i = 0; i < bones.Length; i++)
            bones[i] = new(from.ReadString(), from.ReadInt16(), new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle()));
        return new(bones);
    }
}
