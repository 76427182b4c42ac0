using System.Runtime.CompilerServices;

/// <summary>Request for a list of numbers that is sent in pages. Its message ID is not used by the game.</summary>
public sealed class TestPageRequest(int page) : RequestPacket
{
    public const int Id = 65_000;

    public int page = page;

    public override void Body(Codec c) => c.I32(ref page);

    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<TestPageRequest, TestPage>((PacketType)Id);
}

public sealed class TestPage : PageResponsePacket<int>
{
    public override void Body(Codec c)
    {
        c.I32(ref capacity);
        c.I32(ref splitIdx);
        c.I32(ref maxSplit);
        c.List32(ref dataS!, static (c, ref number) => c.I32(ref number));
    }
}
