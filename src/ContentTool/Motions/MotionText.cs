using ContentTool.Build;
using ContentTool.Models;
using Engine;

namespace ContentTool.Motions;

/// <summary>An animation as described in its text file: rotation, translation and scale keyframes for each bone.</summary>
public sealed class MotionText(string name, float length, bool isLoop, bool isMirrored, Footing footing, Bones bones)
{
    const int SamplesPerSecond = 30;

    readonly Track?[] _turns = new Track?[bones.All.Count], _moves = new Track?[bones.All.Count], _sizes = new Track?[bones.All.Count];

    public string Name => name;
    public float Length => length;

    public enum Channel { Turn, Move, Size }

    public Track At(int bone, Channel channel) => Tracks(channel)[bone] ??= new();

    /// <summary>Copies the keyframes of all bones that have none from another animation, adjusted to the length of this one.</summary>
    public void Complete(MotionText other)
    {
        // Compares only the shared bones, because a model that uses another one may have additional bones after them.
        var shared = Math.Min(_turns.Length, other._turns.Length);
        foreach (var channel in Enum.GetValues<Channel>())
        {
            for (var bone = 0; bone < shared; bone++)
            {
                if (other.Tracks(channel)[bone] is not { } track || Tracks(channel)[bone] is not null)
                    continue;
                foreach (var (time, value) in track.Keys)
                    At(bone, channel).Add(time * length / other.Length, value);
            }
        }
    }

    /// <summary>Gives a bone the keyframes of another one.</summary>
    public void Follow(int bone, int leader)
    {
        _turns[bone] ??= _turns[leader];
    }

    /// <summary>
    /// Adds the second half of a mirrored animation, in which each side of the body repeats what the other side did in the first half.
    /// </summary>
    public void Finish()
    {
        if (!isMirrored)
            return;
        foreach (var channel in Enum.GetValues<Channel>())
        {
            var firstHalves = Tracks(channel).Select(t => t?.Keys.Where(k => k.Time < length / 2 - 1e-4f).ToArray() ?? []).ToArray();
            for (var bone = 0; bone < firstHalves.Length; bone++)
            {
                var other = Math.Max(bones.Find(Bones.OtherSide(bones.All[bone].Name)), 0);
                foreach (var (time, value) in firstHalves[bone])
                    At(other, channel).Add(time + length / 2, channel switch
                    {
                        Channel.Turn => new(value.X, -value.Y, -value.Z),
                        Channel.Move => Sketch.Mirror(value),
                        _ => value,
                    });
            }
        }
    }

    public MotionClip ToClip()
    {
        var samples = (int)MathF.Ceiling(length * SamplesPerSecond) + 1;
        var allTurns = Enumerable.Range(0, bones.All.Count).Select(bone => Turns(bone, samples)).ToArray();
        var tracks = new List<MotionTrack>();
        for (var bone = 0; bone < bones.All.Count; bone++)
        {
            var turns = allTurns[bone];
            var moves = _moves[bone] is { } move ? Sample(move, samples, default, v => v) : [];
            if (footing != Footing.Free && bone == bones.Find(Soles.Hips))
                moves = Soles.PutDown(bones, allTurns, moves, footing);
            moves = Array.ConvertAll(moves, Sketch.Mirror);
            turns = Array.ConvertAll(turns, q => new Quaternion(q.X, -q.Y, -q.Z, q.W));
            if (Array.TrueForAll(turns, q => q == turns[0]))
                turns = turns[0] == Quaternion.Identity ? [] : [turns[0]];
            var sizes = _sizes[bone] is { } size ? Sample(size, samples, default, v => v) : [];
            if (turns.Length + moves.Length + sizes.Length > 0)
                tracks.Add(new(bones.All[bone].Name) { Turns = turns, Moves = moves, Scales = sizes });
        }
        return new(name, length, isLoop ? WrapMode.Loop : WrapMode.Clamp, [.. tracks]);
    }

    Quaternion[] Turns(int bone, int samples)
    {
        var (_, parent, _, hang) = bones.All[bone];
        // Converts the rotations, because keyframes are written as if every limb hung straight down.
        var toParent = parent < 0 ? Quaternion.Identity : Quaternion.Inverse(bones.All[parent].Hang);
        return Sample(_turns[bone], samples, Vector3.Zero, key => toParent * SourceLine.Euler(key.X, key.Y, key.Z) * hang);
    }

    T[] Sample<T>(Track? track, int samples, Vector3 rest, Func<Vector3, T> make)
    {
        var values = new T[samples];
        for (var i = 0; i < samples; i++)
        {
            // The last sample of a loop equals the first one.
            var time = isLoop && i == samples - 1 ? 0 : length * i / (samples - 1);
            values[i] = make(track is { Count: > 0 } ? track.At(time, length, isLoop) : rest);
        }
        return values;
    }

    Track?[] Tracks(Channel channel) => channel switch { Channel.Turn => _turns, Channel.Move => _moves, _ => _sizes };
}
