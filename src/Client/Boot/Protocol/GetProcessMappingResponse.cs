/// <summary>Server processes of the requested server group, and optionally of a second group.</summary>
public sealed class GetProcessMappingResponse : ResponsePacket
{
    public Block first;
    public Block second;

    public ServerMappingInfo[] infoS => [.. first.infoS ?? [], .. second.infoS ?? []];

    /// <summary>Whether the list is complete. If a list was cut off, its last entries contain only zeros.</summary>
    public bool isWhole => infoS is { Length: > 0 } processes && Array.TrueForAll(processes, process => process is { connect_url.Length: > 0, connection_port: > 0 });

    public override void Body(Codec c)
    {
        first.Fields(c);
        second.Fields(c);
    }

    public record struct Block
    {
        public int serverGroupNo;
        public ServerMappingInfo[]? infoS;

        public void Fields(Codec c)
        {
            c.I32(ref serverGroupNo);
            var group = serverGroupNo;
            c.List8(ref infoS, (c, ref info) =>
            {
                info.serverGroupNo = group;
                c.Str8(ref info.connect_url!);
                c.U16(ref info.connection_port);
                c.Bool(ref info.is_title_server);
            });
        }
    }
}
