/// <summary>The sum by which a zip archive knows its files. The base library reads them without looking at it.</summary>
static class ZipChecksum
{
    const uint Polynomial = 0xEDB88320;

    static readonly uint[] Steps = [.. Enumerable.Range(0, 256).Select(value =>
    {
        var step = (uint)value;
        for (var bit = 0; bit < 8; bit++)
            step = (step & 1) != 0 ? Polynomial ^ step >> 1 : step >> 1;
        return step;
    })];

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = ~0u;
        foreach (var value in bytes)
            sum = Steps[(byte)sum ^ value] ^ sum >> 8;
        return ~sum;
    }
}
