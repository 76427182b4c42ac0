/// <summary>
/// A server process that belongs to a server group. Logins first connect to one of the processes marked as title servers.
/// </summary>
public record struct ServerMappingInfo(int serverGroupNo, string connect_url, int connection_port, bool is_title_server)
{
    public int serverGroupNo = serverGroupNo;
    public string connect_url = connect_url;
    public int connection_port = connection_port;
    public bool is_title_server = is_title_server;

    public readonly HostAndPort Host => new(connect_url, connection_port);
}
