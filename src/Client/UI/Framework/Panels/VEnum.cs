/// <summary>
/// Holds a value of any enumeration, so that identifiers from different enumerations can be stored and compared in the same way.
/// </summary>
public readonly struct VEnum(int value) : IComparable
{
    /// <summary>
    /// Only the number is kept, not the enumeration it came from, so members of two enumerations
    /// with the same number are equal here.
    /// </summary>
    public readonly int value = value;

    public static implicit operator VEnum(int value) => new(value);
    /// <summary>
    /// Convert.ToInt32 throws an OverflowException if the member's value does not fit into an int.
    /// </summary>
    public static implicit operator VEnum(Enum value) => new(Convert.ToInt32(value));
    public static implicit operator int(VEnum value) => value.value;

    public static bool operator ==(VEnum a, VEnum b) => a.Equals(b);
    public static bool operator !=(VEnum a, VEnum b) => !a.Equals(b);
    public static bool operator <(VEnum a, VEnum b) => a.CompareTo(b) < 0;
    public static bool operator <=(VEnum a, VEnum b) => a.CompareTo(b) <= 0;
    public static bool operator >(VEnum a, VEnum b) => b.CompareTo(a) < 0;
    public static bool operator >=(VEnum a, VEnum b) => b.CompareTo(a) <= 0;

    /// <summary>
    /// A boxed int or enumeration member is not equal, even with the same number; it must be
    /// converted to a VEnum first.
    /// </summary>
    public override bool Equals(object? obj) => obj is VEnum other && value == other.value;

    public override int GetHashCode() => value.GetHashCode();

    /// <summary>
    /// Null sorts before every value, as is usual for IComparable.
    /// </summary>
    public int CompareTo(object? other) => other switch
    {
        null => 1,
        VEnum number => value.CompareTo(number.value),
        _ => throw new ArgumentException($"A VEnum cannot be compared with a {other.GetType().Name}.", nameof(other)),
    };

    public override string ToString() => $"{value}";
}
