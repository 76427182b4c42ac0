// Operations by which client and server exchange technical information, such as versions and log lines.
public partial class CommonApi
{
    const float KpiTimeOut = 5;
    const float VersionTimeOut = 10;

    /// <summary>Gets the version of the server.</summary>
    public static TaskHandle GetServerVersionInfo(Action<string> dst) =>
        NetManager.inst.ExchangePacket<ServerDebugResponsePacket>(reply => dst(reply.serverVersion!), new ServerDebugRequestPacket(), VersionTimeOut);

    /// <summary>Reports which step of the game's start the player has reached.</summary>
    public static TaskHandle KpiCallTaskNoAuth(KpiEventRequest.KpiType kpi_type) =>
        NetManager.inst.ExchangePacket<KpiEventRespons>(null, new KpiEventRequest(kpi_type), KpiTimeOut);

    /// <summary>Reports that the player has agreed to the terms.</summary>
    public static TaskHandle TermsAgreeReportStart(Action<TosAgreeResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new TosAgreeRequestPacket());

    /// <summary>Writes a line into the server's log.</summary>
    public static void SendClientLog(string text) => GameCommandApi.RequestCommand("clientlog", text);
    public static void SendClientLog2(string text) => GameCommandApi.RequestCommand("clientlog2", text);

    /// <summary>
    /// Sets the seconds for which the server waits for a message from this client before it disconnects; 0 restores the usual time.
    /// </summary>
    public static void SetServerSessionTimeOut(int time) => GameCommandApi.RequestCommand("SetSesTimeout", time);
}
