/*
 * Applies a comparison chosen at run time to two integers, with value on the left: LessThan holds
 * for 3 and 5, not for 5 and 3.
 */
namespace Morvik.AutoGuide.ActionNode;

public enum ComparisonType { LessThan, LessOrEqual, Equal, GreaterOrEqual, GreaterThan }

public static class Comparisons
{
    /// <summary>
    /// An undefined enum value never holds.
    /// </summary>
    public static bool Holds(this ComparisonType comparison, int value, int other) => comparison switch
    {
        ComparisonType.LessThan => value < other,
        ComparisonType.LessOrEqual => value <= other,
        ComparisonType.Equal => value == other,
        ComparisonType.GreaterOrEqual => value >= other,
        ComparisonType.GreaterThan => value > other,
        _ => false,
    };
}
