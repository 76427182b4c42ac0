using System.Globalization;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

/// <summary>A subtractive random number generator whose state can be saved as XML, so that a sequence continues after loading.</summary>
public class SerializableRandom : IXmlSerializable
{
    const int MBIG = int.MaxValue;
    const int MSEED = 161803398;
    const int MZ = 0;

    int inext;
    int inextp;
    readonly int[] SeedArray = new int[56];

    public SerializableRandom() : this((int)Clock.LocalTime.ToUnixTimeMilliseconds())
    {
    }

    public SerializableRandom(int Seed)
    {
        // Avoids the smallest integer, because it has no positive counterpart and Math.Abs would fail.
        var mj = MSEED - Math.Abs(Math.Max(Seed, -MBIG));
        var mk = 1;
        SeedArray[55] = mj;
        for (var i = 1; i < 55; i++)
        {
            var ii = 21 * i % 55;
            SeedArray[ii] = mk;
            mk = Wrap(mj - mk);
            mj = SeedArray[ii];
        }
        for (var round = 0; round < 4; round++)
        {
            for (var k = 1; k < 56; k++)
                SeedArray[k] = Wrap(SeedArray[k] - SeedArray[1 + (k + 30) % 55]);
        }
        inextp = 21;
    }

    public virtual XmlSchema? GetSchema() => null;

    public virtual void ReadXml(XmlReader reader)
    {
        var next = Position(reader, nameof(inext));
        var nextp = Position(reader, nameof(inextp));
        var seeds = Array.ConvertAll((reader.GetAttribute(nameof(SeedArray)) ?? "").Split(','), Number);
        if (seeds.Length > SeedArray.Length)
            throw new FormatException($"{nameof(SeedArray)} holds {seeds.Length} values; there is room for {SeedArray.Length}.");

        inext = next;
        inextp = nextp;
        seeds.CopyTo(SeedArray, 0);
        reader.Skip();
    }

    public virtual void WriteXml(XmlWriter writer)
    {
        writer.WriteAttributeString(nameof(inext), inext.ToString(CultureInfo.InvariantCulture));
        writer.WriteAttributeString(nameof(inextp), inextp.ToString(CultureInfo.InvariantCulture));
        writer.WriteAttributeString(
            nameof(SeedArray), string.Join(',', SeedArray.Select(seed => seed.ToString(CultureInfo.InvariantCulture))));
    }

    protected virtual double Sample() => InternalSample() * (1.0 / MBIG);

    public virtual int Next() => InternalSample();

    public virtual int Next(int minValue, int maxValue)
    {
        if (minValue > maxValue)
            throw new ArgumentOutOfRangeException(
                nameof(minValue), string.Format("Argument_MinMaxValue:{0},{1}", nameof(minValue), nameof(maxValue)));

        var range = (long)maxValue - minValue;
        return (int)((long)((range <= MBIG ? Sample() : LargeRangeSample()) * range) + minValue);
    }

    public virtual int Next(int maxValue)
    {
        if (maxValue < 0)
            throw new ArgumentOutOfRangeException(
                nameof(maxValue), string.Format("ArgumentOutOfRange_MustBePositive:{0}", nameof(maxValue)));
        return (int)(Sample() * maxValue);
    }

    public virtual double NextDouble() => Sample();

    public virtual void NextBytes(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        for (var i = 0; i < buffer.Length; i++)
            buffer[i] = (byte)InternalSample();
    }

    int InternalSample()
    {
        inext = inext < 55 ? inext + 1 : 1;
        inextp = inextp < 55 ? inextp + 1 : 1;
        return SeedArray[inext] = Wrap(SeedArray[inext] - SeedArray[inextp]);
    }

    double LargeRangeSample()
    {
        var sample = InternalSample();
        if (InternalSample() % 2 == 0)
            sample = -sample;
        return (sample + (double)(MBIG - 1)) / (2 * (uint)MBIG - 1);
    }

    static int Wrap(int value) => value < MZ ? value + MBIG : value;

    static int Position(XmlReader reader, string name)
    {
        var position = Number(reader.GetAttribute(name) ?? "");
        return position is >= 0 and <= 55 ? position : throw new FormatException($"{name} must lie between 0 and 55, not {position}.");
    }

    static int Number(string text) => int.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture);
}
