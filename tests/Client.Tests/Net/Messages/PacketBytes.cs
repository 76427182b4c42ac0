/// <summary>Converts messages to hexadecimal digits and back. The digits may have spaces between them.</summary>
static class PacketBytes
{
    public static T Read<T>(string bytes) where T : Packet, new()
    {
        var packet = new T();
        packet.Body(Codec.Reader(Convert.FromHexString(bytes.Replace(" ", ""))));
        return packet;
    }

    /// <summary>Reads a request, as the server does.</summary>
    public static T Read<T>(PacketType id, string bytes) where T : RequestPacket =>
        (T)PacketRegistry.CreateRequest((int)id, Codec.Reader(Convert.FromHexString(bytes.Replace(" ", ""))));

    public static string Write(Packet packet)
    {
        var codec = Codec.Writer();
        packet.Body(codec);
        return Convert.ToHexString(codec.Written);
    }
}
