using System.Reflection;

/// <summary>
/// Every registered message can be written and read, and damaged messages do no harm. New messages are tested automatically.
/// </summary>
public class AllPacketsTests
{
    static readonly (int id, Func<Packet> make)[] All =
    [
        .. PacketRegistry.Requests.Keys.Select(id => (id, (Func<Packet>)(() => PacketRegistry.CreateRequest(id)))),
        .. ResponsePacket.ResponsPacketMap.Keys.Select(id => (id, (Func<Packet>)(() => ResponsePacket.CreatePacket(id)))),
    ];

    [Fact]
    public void RequestIsRegisteredUnderItsOwnId() =>
        Assert.All(PacketRegistry.Requests.Keys, id => Assert.Equal(id, PacketRegistry.CreateRequest(id).packetId));

    [Fact]
    public void ResponseIsSentUnderIdOfItsClass() => Assert.All(ResponsePacket.ResponsPacketMap.Keys, id =>
    {
        var reply = ResponsePacket.CreatePacket(id);
        Assert.IsType(reply.GetType(), ResponsePacket.CreatePacket(PacketRegistry.IdOf(reply)));
    });

    // The server creates request objects without calling a constructor. Their lists and texts must not be null, because the request
    // handlers do not check for null.
    [Fact]
    public void EmptyRequestHasNoNullFields()
    {
        var nullability = new NullabilityInfoContext();
        Assert.All(PacketRegistry.Requests.Keys, id =>
        {
            var request = PacketRegistry.CreateRequest(id, Codec.Reader([]));
            var fields = request.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance);
            Assert.DoesNotContain(fields, field => field.GetValue(request) is null && nullability.Create(field).ReadState == NullabilityState.NotNull);
        });
    }

    [Fact]
    public void EveryMessageIsUnchangedAfterWritingAndReading() => Assert.All(All, entry =>
    {
        foreach (var body in Samples(entry.make))
        {
            var codec = Codec.Reader(body);
            var copy = entry.make();
            copy.Body(codec);
            Assert.Equal(0, codec.Left);
            Assert.Equal(body, Write(copy));
        }
    });

    [Fact]
    public void DamagedMessagesNeverCrashOrUseMuchMemory() => Assert.All(All, entry =>
    {
        var random = new Random(entry.id);
        foreach (var body in Samples(entry.make))
        {
            for (var length = 0; length < body.Length; length++)
                Read(entry.make(), body[..length]);
            for (var n = 0; n < 50 && body.Length > 0; n++)
            {
                var damaged = body.ToArray();
                random.NextBytes(damaged.AsSpan(random.Next(damaged.Length)));
                Read(entry.make(), damaged);
            }
        }
    });

    // Returns an empty message, and some messages read from random bytes. Most of the bytes are small, so that they result in lists of a
    // realistic length.
    static IEnumerable<byte[]> Samples(Func<Packet> make)
    {
        yield return Write(make());
        var random = new Random(1);
        for (int found = 0, tries = 0; found < 10 && tries < 1000; tries++)
        {
            var bytes = new byte[random.Next(400)];
            foreach (ref var b in bytes.AsSpan())
                b = (byte)(random.Next(4) switch { 0 => random.Next(1, 4), 1 => random.Next(256), _ => 0 });
            var packet = make();
            if (!Read(packet, bytes))
                continue;
            found++;
            yield return Write(packet);
        }
    }

    static byte[] Write(Packet packet)
    {
        var codec = Codec.Writer();
        packet.Body(codec);
        return codec.Written.ToArray();
    }

    static bool Read(Packet packet, byte[] body)
    {
        var codec = Codec.Reader(body);
        var before = GC.GetAllocatedBytesForCurrentThread();
        try
        {
            packet.Body(codec);
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
        finally
        {
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000 + 1000 * body.Length);
        }
    }
}
