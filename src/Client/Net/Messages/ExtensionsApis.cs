/// <summary>Reads and writes data types that many messages share.</summary>
public static class ExtensionsApis
{
    public const byte PACKET_TYPE_2BYTE = 1;

    public static void Vector3(this Codec c, ref Vector3 v)
    {
        c.F32(ref v.X);
        c.F32(ref v.Y);
        c.F32(ref v.Z);
    }

    /// <summary>A number with one decimal place, from -3276.8 to 3276.7.</summary>
    public static void Tenths(this Codec c, ref float value)
    {
        var tenths = (short)Math.Clamp(MathF.Round(value * 10), short.MinValue, short.MaxValue);
        c.I16(ref tenths);
        if (c.Reading)
            value = tenths / 10f;
    }

    public static void Tenths(this Codec c, ref Vector3 v)
    {
        c.Tenths(ref v.X);
        c.Tenths(ref v.Y);
        c.Tenths(ref v.Z);
    }

    /// <summary>Colour as one number with alpha in the highest byte.</summary>
    public static int toArgb(this Color32 color) => color.a << 24 | color.r << 16 | color.g << 8 | color.b;

    /// <summary>
    /// ID of a message. It takes one byte, or a marker byte followed by two bytes. An ID that equals the marker byte always takes the
    /// longer form.
    /// </summary>
    public static void PacketId(this Codec c, ref int id, bool wide = false)
    {
        wide |= id is < 0 or > 255 or PACKET_TYPE_2BYTE;
        var first = wide ? PACKET_TYPE_2BYTE : (byte)id;
        c.U8(ref first);
        if (first == PACKET_TYPE_2BYTE)
            c.U16(ref id);
        else if (c.Reading)
            id = first;
    }

    /// <summary>Whether a received message is long enough to contain its ID.</summary>
    public static bool HoldsId(this Codec c) => c.Left > 2 || c.Left > 0 && c.Peek() != PACKET_TYPE_2BYTE;

    public static void SeatNoWord(this Codec c, ref SeatNo seat) => c.U16(ref seat.seatNo);

    /// <summary>Lower byte of a character's network ID, whose higher byte follows later in the message.</summary>
    public static void SeatNoLo(this Codec c, ref SeatNo seat) => c.U8(ref seat.seatNo);

    public static void SeatNoHi(this Codec c, ref SeatNo seat)
    {
        var high = seat.seatNo >> 8;
        c.U8(ref high);
        if (c.Reading)
            seat.seatNo = high << 8 | seat.seatNo & 0xFF;
    }
}
