namespace Engine;

/// <summary>
/// Movement of one bone. Each list has one value for each point in time (sample), a single value for the whole animation, or none if the
/// bone stays at rest.
/// </summary>
public sealed record MotionTrack(string Bone)
{
    /// <summary>Rotations of the bone relative to its parent.</summary>
    public Quaternion[] Turns { get; init; } = [];

    /// <summary>Offsets of the bone from its position at rest.</summary>
    public Vector3[] Moves { get; init; } = [];

    public Vector3[] Scales { get; init; } = [];
}

/// <summary>
/// An animation: the movement of named bones, sampled at equal intervals. The last sample lies at the end of the animation.
/// </summary>
public sealed class MotionClip : EngineObject
{
    const uint Mark = 0x314E544D;

    public MotionClip(string name, float length, WrapMode wrap, params ReadOnlySpan<MotionTrack> tracks)
    {
        Name = name;
        Length = Math.Max(length, 0.001f);
        Wrap = wrap;
        Tracks = [.. tracks];
        foreach (var track in Tracks)
            Samples = Math.Max(Samples, Math.Max(track.Turns.Length, Math.Max(track.Moves.Length, track.Scales.Length)));
        foreach (var track in Tracks)
        {
            if (!Fits(track.Turns.Length) || !Fits(track.Moves.Length) || !Fits(track.Scales.Length))
                throw new ArgumentException($"Motion '{name}' has {Samples} samples, but bone '{track.Bone}' has another number.");
        }
    }

    /// <summary>Duration in seconds at normal speed.</summary>
    public float Length { get; }

    /// <summary>Behaviour at the end of the animation, unless the state that plays it overrides it.</summary>
    public WrapMode Wrap { get; }

    /// <summary>One track for each bone that moves.</summary>
    public MotionTrack[] Tracks { get; }

    /// <summary>Number of samples in the whole animation.</summary>
    public int Samples { get; } = 1;

    /// <summary>Writes the animation in the format that <see cref="Read"/> expects.</summary>
    public void Write(BinaryWriter to)
    {
        to.Write(Mark);
        to.Write(Name);
        to.Write(Length);
        to.Write((byte)Wrap);
        to.Write((ushort)Tracks.Length);
        foreach (var track in Tracks)
        {
            to.Write(track.Bone);
            WriteBlock(to, track.Turns);
            WriteBlock(to, track.Moves);
            WriteBlock(to, track.Scales);
        }
    }

    /// <summary>Reads an animation that the content tool has built; throws for other versions of the format.</summary>
    public static MotionClip Read(BinaryReader from)
    {
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no motion, or one of another version. Building the content again mends it.");
        var name = from.ReadString();
        var length = from.ReadSingle();
        var wrap = (WrapMode)from.ReadByte();
        var tracks = new MotionTrack[from.ReadUInt16()];
        for (var i = 0; i < tracks.Length; i++)
        {
            tracks[i] = new(from.ReadString())
            {
                Turns = MeshFile.ReadBlock<Quaternion>(from, name),
                Moves = MeshFile.ReadBlock<Vector3>(from, name),
                Scales = MeshFile.ReadBlock<Vector3>(from, name),
            };
        }
        return new(name, length, wrap, tracks);
    }

    bool Fits(int count) => count <= 1 || count == Samples;

    static void WriteBlock<T>(BinaryWriter to, T[] block) where T : unmanaged
    {
        to.Write(block.Length);
        to.Write(System.Runtime.InteropServices.MemoryMarshal.AsBytes(block.AsSpan()));
    }
}
