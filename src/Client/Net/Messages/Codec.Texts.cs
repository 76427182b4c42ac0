using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.Unicode;

public partial class Codec
{
    const int MostBytesALetter = 3, LongestSurelyFitting = byte.MaxValue / MostBytesALetter;

    /// <summary>A text whose length is stored in one byte.</summary>
    public void Str8([NotNull] ref string? text)
    {
        if (Reading)
        {
            text = ReadText(Take(1)[0]);
            return;
        }
        text ??= "";
        if (text.Length <= LongestSurelyFitting)
        {
            // Reserves the greatest possible size without counting the bytes first, because most texts are short.
            var room = Room(1 + text.Length * MostBytesALetter);
            var written = Encoding.UTF8.GetBytes(text, room[1..]);
            room[0] = (byte)written;
            position -= room.Length - 1 - written;
            return;
        }
        var bytes = Fit(text, byte.MaxValue, out var length);
        Room(1)[0] = (byte)bytes;
        Encoding.UTF8.GetBytes(text.AsSpan(0, length), Room(bytes));
    }

    /// <summary>A text whose length is stored in two bytes.</summary>
    public void Str16([NotNull] ref string? text)
    {
        var bytes = 0;
        if (Reading)
        {
            U16(ref bytes);
            text = ReadText(bytes);
            return;
        }
        text ??= "";
        bytes = Fit(text, ushort.MaxValue, out var length);
        U16(ref bytes);
        Encoding.UTF8.GetBytes(text.AsSpan(0, length), Room(bytes));
    }

    // A text that is cut off at the end of the message is read as empty, and the rest of the message is skipped.
    string ReadText(int bytes)
    {
        if (bytes > longestText)
            throw Damaged($"a text of {bytes} bytes is longer than {longestText}");
        if (bytes > Left)
        {
            position = end;
            return "";
        }
        var start = position;
        position += bytes;
        return Encoding.UTF8.GetString(data.AsSpan(start, bytes));
    }

    // If a text is too long, cuts it off after the last character that fits completely.
    static int Fit(string text, int most, out int length)
    {
        length = text.Length;
        var bytes = Encoding.UTF8.GetByteCount(text);
        if (bytes > most)
            Utf8.FromUtf16(text, new byte[most], out length, out bytes);
        return bytes;
    }
}
