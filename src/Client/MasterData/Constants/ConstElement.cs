/*
 * Holds one table row as text and converts a column only when a caller asks for a type. The codec
 * fills the name and columns through Fields; the GetValue overloads then all end in GetValueTry,
 * whose null for an empty column becomes the default.
 */
using System.Globalization;

/// <summary>A named constant with up to three values, stored as text.</summary>
public sealed class ConstElement : ITableRecord
{
    public string const_name = "";
    public readonly string?[] value = new string?[3];

    public void Fields(RecordCodec c)
    {
        c.Str8(ref const_name);
        c.Str16(ref value[0]!);
        c.Str16(ref value[1]!);
        c.Str16(ref value[2]!);
    }

    public T GetValue<T>() where T : struct, ISpanParsable<T> => GetValue(index: 0, default(T));
    public T GetValue<T>(T defaultValue) where T : struct, ISpanParsable<T> => GetValue(index: 0, defaultValue);
    public T GetValue<T>(byte index) where T : struct, ISpanParsable<T> => GetValue(index, default(T));

    public T GetValue<T>(byte index, T defaultValue) where T : struct, ISpanParsable<T> =>
        GetValueTry<T>(index) ?? defaultValue;

    T? GetValueTry<T>(byte index) where T : struct, ISpanParsable<T>
    {
        if (index >= value.Length || string.IsNullOrEmpty(value[index]))
            return null;
        try
        {
            // The invariant culture makes "0.5" read the same on devices that use a decimal comma.
            return T.Parse(value[index], CultureInfo.InvariantCulture);
        }
        catch (FormatException e)
        {
            // Keeps the exception type, so handlers still match, but adds the constant's name,
            // column and text.
            throw new FormatException(Fault<T>(index), e);
        }
        catch (OverflowException e)
        {
            throw new OverflowException(Fault<T>(index), e);
        }
    }

    string Fault<T>(byte index) => $"Column {index} of the constant {const_name} holds \"{value[index]}\", which is no {typeof(T).Name}.";
}
