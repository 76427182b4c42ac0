using System.Globalization;

/// <summary>
/// Reads the arguments of a text command. One that is missing or makes no sense ends the command; what the reader only
/// wants if it is there, it asks for by <see cref="TryInt"/> or the number of arguments.
/// </summary>
public static class CommandArguments
{
    /// <summary>Codes travel as their numbers, flags as 1 and 0.</summary>
    public static string Join(object?[] args) => string.Join(' ', args.Select(arg => arg switch
    {
        Enum code => code.ToString("D"),
        bool flag => flag ? "1" : "0",
        _ => Convert.ToString(arg, CultureInfo.InvariantCulture),
    }));

    public static string Text(this string[] args, int index) =>
        index < args.Length ? args[index] : throw new FormatException($"Argument {index} is missing in '{string.Join(' ', args)}'.");

    public static int Int(this string[] args, int index) => args.Number<int>(index, NumberStyles.Integer);

    public static long Long(this string[] args, int index) => args.Number<long>(index, NumberStyles.Integer);

    public static float Float(this string[] args, int index) => args.Number<float>(index, NumberStyles.Float);

    public static bool Bool(this string[] args, int index) => args.Int(index) != 0;

    public static SeatNo Seat(this string[] args, int index) => args.Int(index);

    public static Vector3 Vector(this string[] args, int index) => new(args.Float(index), args.Float(index + 1), args.Float(index + 2));

    /// <summary>The code with which an operation ended.</summary>
    public static ServerApiResult Result(this string[] args, int index = 0) => (ServerApiResult)args.Int(index);

    /// <summary>A moment given in seconds since 1970, in the device's time.</summary>
    public static DateTime UnixTime(this string[] args, int index) => CommonUtilBase.UnixTimeStampToDateTime(args.Long(index));

    public static int? TryInt(this string[] args, int index) =>
        index < args.Length && int.TryParse(args[index], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    static T Number<T>(this string[] args, int index, NumberStyles style) where T : INumberBase<T> =>
        T.TryParse(args.Text(index), style, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"Argument {index} of '{string.Join(' ', args)}' is no {typeof(T).Name}.");
}
