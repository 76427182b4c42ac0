// What the client and the server tell each other about themselves.
public partial class CommonApi
{
    const float KpiTimeOut = 5;
    const float VersionTimeOut = 10;

    /// <summary>The version that the server calls itself.</summary>
    public static TaskHandle GetServerVersionInfo(Action<string> dst) =>
        NetManager.inst.ExchangePacket<ServerDebugResponsePacket>(reply => dst(reply.serverVersion!), new ServerDebugRequestPacket(), VersionTimeOut);

    /// <summary>Reports how far the start-up has come.</summary>
    public static TaskHandle KpiCallTaskNoAuth(KpiEventRequest.KpiType kpi_type) =>
        NetManager.inst.ExchangePacket<KpiEventRespons>(null, new KpiEventRequest(kpi_type), KpiTimeOut);

    /// <summary>Reports that the player has agreed to the terms.</summary>
    public static TaskHandle TermsAgreeReportStart(Action<TosAgreeResponsePacket> dst) =>
        NetManager.inst.ExchangePacket(dst, new TosAgreeRequestPacket());

    /// <summary>Leaves a line in the server's log.</summary>
    public static void SendClientLog(string text) => GameCommandApi.RequestCommand("clientlog", text);
    public static void SendClientLog2(string text) => GameCommandApi.RequestCommand("clientlog2", text);

    /// <summary>How long the server waits for a sign of life; 0 for as long as usual.</summary>
    public static void SetServerSessionTimeOut(int time) => GameCommandApi.RequestCommand("SetSesTimeout", time);
}
