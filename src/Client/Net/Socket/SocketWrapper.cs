/// <summary>The client's end of a connection to a game server.</summary>
public abstract class SocketWrapper
{
    /// <summary>Starts to connect and returns at once.</summary>
    public abstract bool setupSocket(string connect_url, int Port);
    public abstract void closeSocket();
    public abstract void sendPacket(RequestPacket requestPaket, bool flush);
    public abstract void updateRecieveBuf();
    public abstract ResponsePacket? popPacketTry(out int dst_type);
    public abstract bool Connected { get; }
}
