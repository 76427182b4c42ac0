using System.Buffers.Binary;
using System.Runtime.CompilerServices;

// Each method is named after the data type in the message. The variable can have any integer, flag, enumeration or ID type.
public partial class Codec
{
    public void U8<T>(ref T value) where T : unmanaged
    {
        if (Reading)
            value = Whole<T>(Take(1)[0]);
        else
            Room(1)[0] = (byte)Whole(value);
    }

    public void I8<T>(ref T value) where T : unmanaged
    {
        if (Reading)
            value = Whole<T>((sbyte)Take(1)[0]);
        else
            Room(1)[0] = (byte)Whole(value);
    }

    public void U16<T>(ref T value) where T : unmanaged
    {
        if (Reading)
            value = Whole<T>(BinaryPrimitives.ReadUInt16BigEndian(Take(2)));
        else
            BinaryPrimitives.WriteUInt16BigEndian(Room(2), (ushort)Whole(value));
    }

    public void I16<T>(ref T value) where T : unmanaged
    {
        if (Reading)
            value = Whole<T>(BinaryPrimitives.ReadInt16BigEndian(Take(2)));
        else
            BinaryPrimitives.WriteInt16BigEndian(Room(2), (short)Whole(value));
    }

    public void I32<T>(ref T value) where T : unmanaged
    {
        if (Reading)
            value = Whole<T>(BinaryPrimitives.ReadInt32BigEndian(Take(4)));
        else
            BinaryPrimitives.WriteInt32BigEndian(Room(4), (int)Whole(value));
    }

    public void I64<T>(ref T value) where T : unmanaged
    {
        if (Reading)
            value = Whole<T>(BinaryPrimitives.ReadInt64BigEndian(Take(8)));
        else
            BinaryPrimitives.WriteInt64BigEndian(Room(8), Whole(value));
    }

    public void F32(ref float value)
    {
        if (Reading)
            value = BinaryPrimitives.ReadSingleBigEndian(Take(4));
        else
            BinaryPrimitives.WriteSingleBigEndian(Room(4), value);
    }

    public void F64(ref double value)
    {
        if (Reading)
            value = BinaryPrimitives.ReadDoubleBigEndian(Take(8));
        else
            BinaryPrimitives.WriteDoubleBigEndian(Room(8), value);
    }

    public void Bool(ref bool value)
    {
        if (Reading)
            value = Take(1)[0] != 0;
        else
            Room(1)[0] = value ? (byte)1 : (byte)0;
    }

    /// <summary>A time in milliseconds since 1970, in UTC. Numbers outside the range of dates are read as "no time".</summary>
    public void UnixMs(ref DateTime value)
    {
        var ms = value == default ? 0 : (long)(value.ToUniversalTime() - DateTime.UnixEpoch).TotalMilliseconds;
        I64(ref ms);
        if (Reading)
            value = ms is > 0 and < 253402300800000 ? DateTime.UnixEpoch.AddMilliseconds(ms) : default;
    }

    /// <summary>A time in milliseconds since 1970, converted to the device's time zone.</summary>
    public void LocalUnixMs(ref DateTime value)
    {
        UnixMs(ref value);
        if (Reading && value != default)
            value = value.ToLocalTime();
    }

    /// <summary>A time in seconds since 1970, converted to the device's time zone.</summary>
    public void UnixSeconds(ref DateTime value)
    {
        var seconds = value == default ? 0 : (long)(value.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds;
        I64(ref seconds);
        if (Reading)
            value = seconds is > 0 and < 253402300800 ? DateTime.UnixEpoch.AddSeconds(seconds).ToLocalTime() : default;
    }

    // For each type, the compiler removes the branches for other types, so this is as fast as a simple copy.
    static T Whole<T>(long number) where T : unmanaged
    {
        Unsafe.SkipInit(out T value);
        if (typeof(T) == typeof(float) || typeof(T) == typeof(double))
            throw new ArgumentException("A fraction stands as F32 or F64 in a message.");
        if (typeof(T) == typeof(bool))
            Unsafe.As<T, bool>(ref value) = number != 0;
        else if (Unsafe.SizeOf<T>() == 1)
            Unsafe.As<T, byte>(ref value) = (byte)number;
        else if (Unsafe.SizeOf<T>() == 2)
            Unsafe.As<T, short>(ref value) = (short)number;
        else if (Unsafe.SizeOf<T>() == 4)
            Unsafe.As<T, int>(ref value) = (int)number;
        else
            Unsafe.As<T, long>(ref value) = number;
        return value;
    }

    static long Whole<T>(T value) where T : unmanaged
    {
        if (typeof(T) == typeof(sbyte))
            return Unsafe.As<T, sbyte>(ref value);
        if (typeof(T) == typeof(ushort))
            return Unsafe.As<T, ushort>(ref value);
        if (typeof(T) == typeof(uint))
            return Unsafe.As<T, uint>(ref value);
        return Unsafe.SizeOf<T>() switch
        {
            1 => Unsafe.As<T, byte>(ref value),
            2 => Unsafe.As<T, short>(ref value),
            4 => Unsafe.As<T, int>(ref value),
            _ => Unsafe.As<T, long>(ref value),
        };
    }
}
