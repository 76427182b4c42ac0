using System.Runtime.CompilerServices;

namespace Engine;

public sealed partial class Animator
{
    /// <summary>An object that animations move, with its position, rotation and scale at rest.</summary>
    [Bound]
    record struct Slot(
        [field: Bound] string Bone, [field: Bound] Transform? Target, [field: Bound] Vector3 Position, [field: Bound] Quaternion Rotation, [field: Bound] Vector3 Scale);

    struct Part
    {
        public Quaternion Turn;
        public Vector3 Move, Scale;
        public float Weight;
    }

    static Part[] _parts = new Part[64];

    // The poses at rest are stored with the object, so that a copy made in the middle of an animation returns to the same pose as the
    // original.
    [Bound] Slot[] _slots = [];

    /// <summary>Moves the objects to their poses for the current time at once, instead of in the next frame.</summary>
    public void Sample()
    {
        var total = 0f;
        foreach (var state in _states)
        {
            if (!state.IsPlaying)
                continue;
            state.Slots ??= Bind(state.Clip);
            total += state.Weight;
        }
        if (total <= 0)
            return;
        if (_parts.Length < _slots.Length)
            _parts = new Part[_slots.Length * 2];
        var parts = _parts.AsSpan(0, _slots.Length);
        parts.Clear();
        foreach (var state in _states)
        {
            if (state.IsPlaying && state.Weight > 0)
                Add(parts, state, state.Weight / total);
        }
        for (var i = 0; i < parts.Length; i++)
        {
            ref readonly var slot = ref _slots[i];
            if (slot.Target is not { Object.IsDestroyed: false } target)
                continue;
            ref var part = ref parts[i];
            if (part.Weight < 0.999f)
                Add(ref part, 1 - part.Weight, slot.Rotation, Vector3.Zero, Vector3.One);
            target.Place(slot.Position + part.Move, Quaternion.Normalize(part.Turn), slot.Scale * part.Scale);
        }
    }

    static void Add(Span<Part> parts, MotionState state, float weight)
    {
        var clip = state.Clip;
        var at = state.Phase * (clip.Samples - 1);
        var first = Math.Min((int)at, Math.Max(clip.Samples - 2, 0));
        var between = at - first;
        for (var i = 0; i < clip.Tracks.Length; i++)
        {
            var track = clip.Tracks[i];
            ref var part = ref parts[state.Slots![i]];
            var turn = track.Turns.Length switch
            {
                0 => Quaternion.Identity,
                1 => track.Turns[0],
                _ => Mix(track.Turns[first], track.Turns[first + 1], between),
            };
            Add(ref part, weight, turn, Value(track.Moves, first, between, Vector3.Zero), Value(track.Scales, first, between, Vector3.One));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static void Add(ref Part part, float weight, Quaternion turn, Vector3 move, Vector3 scale)
    {
        // A quaternion and its negative are the same rotation. Without this change of sign, blending would take the longer way round.
        if (Quaternion.Dot(part.Turn, turn) < 0)
            turn = -turn;
        part.Turn += turn * weight;
        part.Move += move * weight;
        part.Scale += scale * weight;
        part.Weight += weight;
    }

    static Quaternion Mix(Quaternion a, Quaternion b, float t) => a * (1 - t) + (Quaternion.Dot(a, b) < 0 ? -b : b) * t;

    static Vector3 Value(Vector3[] values, int first, float between, Vector3 rest) => values.Length switch
    {
        0 => rest,
        1 => values[0],
        _ => Vector3.Lerp(values[first], values[first + 1], between),
    };

    int[] Bind(MotionClip clip)
    {
        var numbers = new int[clip.Tracks.Length];
        for (var i = 0; i < numbers.Length; i++)
        {
            var name = clip.Tracks[i].Bone;
            numbers[i] = Array.FindIndex(_slots, s => s.Bone == name);
            if (numbers[i] >= 0)
                continue;
            numbers[i] = _slots.Length;
            var target = Object.FindDeep(name)?.Transform;
            _slots = [.. _slots, new(name, target, target?.LocalPosition ?? default, target?.LocalRotation ?? Quaternion.Identity, target?.LocalScale ?? Vector3.One)];
        }
        return numbers;
    }
}
