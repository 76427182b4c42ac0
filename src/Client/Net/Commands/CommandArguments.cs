using System.Globalization;

/// <summary>
/// Reads the arguments of a text command from the server. A missing or invalid argument ends the command with an error; for optional ones
/// there is <see cref="TryInt"/>.
/// </summary>
public static class CommandArguments
{
    /// <summary>Joins arguments to a text, separated by blanks. Enumeration values are written as numbers, flags as 1 and 0.</summary>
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

    /// <summary>Reads the result code of an operation.</summary>
    public static ServerApiResult Result(this string[] args, int index = 0) => (ServerApiResult)args.Int(index);

    /// <summary>Reads a time in seconds since 1970, and converts it to the device's time zone.</summary>
    public static DateTime UnixTime(this string[] args, int index) => CommonUtilBase.UnixTimeStampToDateTime(args.Long(index));

    public static int? TryInt(this string[] args, int index) =>
        index < args.Length && int.TryParse(args[index], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    static T Number<T>(this string[] args, int index, NumberStyles style) where T : INumberBase<T> =>
        T.TryParse(args.Text(index), style, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"Argument {index} of '{string.Join(' ', args)}' is no {typeof(T).Name}.");
}
